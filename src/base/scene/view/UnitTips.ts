// What floats over a building: what can be done there, how far the work on it is, and what waits to be collected.
import type { Prefab } from '../../../engine/bundles';
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { MainSceneUnitRow } from '../../../tables/base/MainSceneUnitConfig';
import type { Building } from '../../types';
import { UnitPrecccess } from './UnitPrecccess';
import { UnitTipAnimBtn } from './UnitTipAnimBtn';
import { UnitTipBtn } from './UnitTipBtn';

export type TipState = 'build' | 'repair' | 'upgrade' | 'progress';

const PLACES = {
  build: 'buildTipPos',
  repair: 'buildTipPos',
  upgrade: 'upgradeTipPos',
  progress: 'buildingPos',
} as const satisfies Record<TipState, keyof MainSceneUnitRow>;
const SCALE = 0.55;

export class UnitTips extends Component {
  tipPreccess!: Need<Prefab>;
  tipBuild!: Need<Prefab>;
  tipUpgrade!: Need<Prefab>;
  tipCollect!: Need<Prefab>;
  tipState: TipState | undefined;
  private tip: Node | undefined;
  private collectTip: Node | undefined;
  private burstingTip: Node | undefined;

  /** Nothing happens when it is there already. */
  show(state: TipState | undefined, row: MainSceneUnitRow, building: Building, press: () => void): void {
    if (state === this.tipState) return;
    this.tipState = state;
    this.tip?.destroy();
    this.tip = undefined;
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
  }

  /** Out of the way while a panel says the same. */
  hide(isHidden: boolean): void {
    if (this.tip?.valid) this.tip.active = !isHidden;
  }

  showCollect(row: MainSceneUnitRow, press: () => void): void {
    this.collectTip?.destroy();
    this.collectTip = putAt(this.node, this.tipCollect(), row.collectTipPos, SCALE);
    this.collectTip.need(UnitTipAnimBtn).init({ clickCallback: press });
  }

  /** False when there is none. */
  pressCollect(): boolean {
    if (!this.collectTip?.valid) return false;
    this.collectTip.need(UnitTipAnimBtn).onclickBtn();
    return true;
  }

  /** For a moment after it was pressed. */
  get isBursting(): boolean {
    return this.burstingTip?.valid ?? false;
  }

  hideCollect(): void {
    const tip = this.collectTip;
    this.collectTip = undefined;
    if (!tip?.valid) return;
    if (tip.need(UnitTipAnimBtn).isClicked) this.burstingTip = tip;
    else tip.destroy();
  }
}

/** "x|y|scale", from the building's foot. */
export function putAt(parent: Node, node: Node, place: string, usualScale: number): Node {
  const [x = 0, y = 0, scale = usualScale] = place.split('|').map(Number);
  Object.assign(node, { x, y, scale });
  return parent.attach(node);
}
