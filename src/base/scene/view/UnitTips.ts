// Everything that floats above a building: the available action, the progress bar, and the collect bubble.
import type { Prefab } from '../../../engine/bundles';
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { MainSceneUnitRow } from '../../../tables/base/MainSceneUnitConfig';
import type { Building } from '../../types';
import { UnitPrecccess } from './UnitPrecccess';
import { UnitTipAnimBtn } from './UnitTipAnimBtn';
import { UnitTipBtn } from './UnitTipBtn';
import { BUD_HEIGHT, UpgradeSign } from './UpgradeSign';

export type TipState = 'build' | 'repair' | 'upgrade' | 'progress';

const PLACES = {
  build: 'buildTipPos',
  repair: 'buildTipPos',
  upgrade: 'upgradeTipPos',
  progress: 'buildingPos',
} as const satisfies Record<TipState, keyof MainSceneUnitRow>;
const SCALE = 0.55;
/** x position of a sign on the roof, relative to the building's foot. */
const ON_ROOF = -16;

export class UnitTips extends Component {
  tipPreccess!: Need<Prefab>;
  tipBuild!: Need<Prefab>;
  tipUpgrade!: Need<Prefab>;
  tipCollect!: Need<Prefab>;
  /** Light in the door of a house that can be upgraded. */
  lit!: Need<Node>;
  tipState: TipState | undefined;
  private row: MainSceneUnitRow | undefined;
  private roofHeight: number | undefined;
  private isPointedOut = false;
  private tip: Node | undefined;
  private collectTip: Node | undefined;
  private burstingTip: Node | undefined;

  show(state: TipState | undefined, row: MainSceneUnitRow, building: Building, press: () => void): void {
    if (state === this.tipState) return;
    this.tipState = state;
    this.row = row;
    this.tip?.destroy();
    this.tip = undefined;
    this.placeUpgradeSign();
    if (!state) return;
    const prefab = {
      progress: this.tipPreccess,
      upgrade: this.tipUpgrade,
      build: this.tipBuild,
      repair: this.tipBuild,
    };
    this.tip = putAt(this.node, prefab[state](), row[PLACES[state]], SCALE);
    this.tip.get(UnitTipBtn)?.init({ clickCallback: press });
    this.tip.get(UnitPrecccess)?.init({ lgUnit: building });
    this.tip.get(UpgradeSign)?.breathe(Number(building.getIndex()));
    this.placeUpgradeSign();
  }

  /** Height of the roof. If undefined, the table gives the position of the upgrade sign. */
  set roof(height: number | undefined) {
    this.roofHeight = height;
    this.placeUpgradeSign();
  }

  /** Whether this is the one building recommended for the next upgrade. */
  set isNext(isNext: boolean) {
    this.isPointedOut = isNext;
    this.placeUpgradeSign();
  }

  /** Puts the upgrade sign on the roof, or where the table says while a collect bubble needs the space. */
  private placeUpgradeSign(): void {
    const sign = this.tip?.valid ? this.tip.get(UpgradeSign) : undefined;
    this.lit.active = !!sign && this.roofHeight !== undefined;
    if (!sign) return;
    const { isPointedOut, roofHeight } = this;
    const isOnRoof = roofHeight !== undefined && !this.collectTip?.valid;
    sign.show(isPointedOut, isOnRoof);
    if (!isOnRoof) place(sign.node, this.row!.upgradeTipPos, SCALE);
    else Object.assign(sign.node, { x: ON_ROOF, y: roofHeight + (isPointedOut ? BUD_HEIGHT * SCALE : 0) });
  }

  /** Used while a panel shows the same action. */
  hide(isHidden: boolean): void {
    if (this.tip?.valid) this.tip.active = !isHidden;
  }

  showCollect(row: MainSceneUnitRow, press: () => void): void {
    this.collectTip?.destroy();
    this.collectTip = putAt(this.node, this.tipCollect(), row.collectTipPos, SCALE);
    this.collectTip.need(UnitTipAnimBtn).init({ clickCallback: press });
    this.placeUpgradeSign();
  }

  /** Returns false if there is no bubble. */
  pressCollect(): boolean {
    if (!this.collectTip?.valid) return false;
    this.collectTip.need(UnitTipAnimBtn).onclickBtn();
    return true;
  }

  /** True while a tapped bubble plays its animation. */
  get isBursting(): boolean {
    return this.burstingTip?.valid ?? false;
  }

  hideCollect(): void {
    const tip = this.collectTip;
    this.collectTip = undefined;
    if (!tip?.valid) return;
    if (tip.need(UnitTipAnimBtn).isClicked) this.burstingTip = tip;
    else tip.destroy();
    this.placeUpgradeSign();
  }
}

export function putAt(parent: Node, node: Node, at: string, usualScale: number): Node {
  place(node, at, usualScale);
  return parent.attach(node);
}

/** `at`: "x|y|scale", relative to the building's foot. */
function place(node: Node, at: string, usualScale: number): void {
  const [x = 0, y = 0, scale = usualScale] = at.split('|').map(Number);
  Object.assign(node, { x, y, scale });
}
