// View of one building in the village. Has no state of its own: everything it shows comes from `Building`.
import { BaseModule } from '../../../core/BaseModule';
import { Define } from '../../../core/Define';
import { BundleName, UnitClass, UnitState } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import { load, type Prefab } from '../../../engine/bundles';
import type { Need } from '../../../engine/component';
import { log } from '../../../engine/log';
import type { Node } from '../../../engine/node';
import { quadOut, stopTweens, tween } from '../../../engine/tween';
import type { Figure } from '../../../engine/visuals/Figure';
import type { MainSceneUnitRow } from '../../../tables/base/MainSceneUnitConfig';
import { playEffect } from '../../../ui/playEffect';
import { CommonItemFloatAnim } from '../../../ui/rewards/CommonItemFloatAnim';
import { UiMgr } from '../../../ui/UiMgr';
import type { Building } from '../../types';
import { UnitWork } from '../work/UnitWork';
import { AnimState } from './AnimState';
import { playCollectSound } from './collectSound';
import { takeTurn } from './takeTurns';
import type { UnitGrowth } from './UnitGrowth';
import { putAt, type TipState, type UnitTips } from './UnitTips';

/** Scale that the tree gains per level. */
const GROWTH = 0.1;
const NO_ANIM = 'none';
/** Height at which the label with the income ("+16") starts, in units above its place in the table. */
const GAIN_HEIGHT = 60;
const GAIN_COLOR = 0xffe066;
/**
 * States with a running job, for which `getTip` shows progress.
 */
const BUSY: readonly UnitState[] = [UnitState.build, UnitState.repair, UnitState.upgrade];

/**
 * `init` ties the view to a building by its index. The `check...` methods then bring figure,
 * bubbles and size in line with the building and may be called at any time, since they keep what
 * already fits. Taps either collect or open the panel that suits the state.
 */
export class Unit extends BaseModule {
  /** Contains everything visible of the house; bounces when the house changes. */
  body!: Need<Node>;
  /** Scaled by the table's value; the figure inside keeps the size of its pictures. */
  armature!: Need<Node>;
  anim!: Need<Figure>;
  growth!: Need<UnitGrowth>;
  /** Shown while the building has no figure, e.g. the ruin on an empty place. */
  noneNode!: Need<Node>;
  tips!: Need<UnitTips>;
  tipBuildPopulPrefab!: Need<Prefab>;
  upLevelEffectPrefab!: Need<Prefab>;
  idleAnim = 'idle';
  buildAnim = 'build';
  upgradeAnim = 'idle';
  repairAnim = 'build';
  wornAnim = 'worn';
  buildPanel = 'UnitSmallBuildPanel';
  detailPanel = 'UnitSmallDetailsPanel';
  repairPanel = 'UnitSmallRepairPanel';

  private unitIndex = '';
  private work: UnitWork | undefined;
  /**
   * Last state shown, so that a repeated check doesn't restart the motion or the work.
   */
  private animState: AnimState | undefined;
  /** A collect bubble is shown, or auto-collect is about to run. */
  private hasCollectTip = false;
  private builders: Node | undefined;
  /** Panels of this building that are open or about to open. */
  private panels = 0;

  /**
   * The index must be set first, because all lookups below depend on it. `onDestroy` undoes the
   * registration made at the end.
   */
  init(index: string): void {
    this.unitIndex = index;
    if (!this.getLogicUnit()) log.error('找不到建筑,', index);
    this.work = this.node.get(UnitWork);
    this.work?.init(this);
    // Buildings with a smaller `y` get a larger z-order.
    this.node.zIndex = -this.node.y;
    this.checkAllState();
    this.collecting?.addActionCollect(index);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.collecting?.delActionCollect(this.unitIndex);
  }

  private get village() {
    return Utils.getRootModel('NewUnitMgr');
  }

  private get collecting() {
    return Utils.getRootModel('UnitCollectMgr');
  }

  getUnitIndex(): string {
    return this.unitIndex;
  }

  /**
   * Looked up on each call instead of being kept, so the view can't hold on to an outdated
   * building.
   */
  getLogicUnit(): Building | undefined {
    return this.village?.getLogicUnit(this.unitIndex) ?? undefined;
  }

  private get row(): MainSceneUnitRow | undefined {
    return Utils.getRootModel('ConfigMgr')?.getBuildUnitConfigById(this.getLogicUnit()?.getUnitId() ?? '');
  }

  getAnimState(): AnimState | undefined {
    return this.animState;
  }

  checkAllState(): void {
    this.checkTipState();
    this.checkAnimState();
    this.checkScale();
  }

  private checkScale(): void {
    const building = this.getLogicUnit();
    const { row } = this;
    if (!building || !row) return;
    // A tree of level 4 with a table scale of 1 gets 1 + 0.1 * 3 = 1.3; other buildings keep the
    // table's scale.
    const scale = row.scale + this.getGrowth(building);
    this.armature.scale = scale;
    this.noneNode.scale = scale;
    // Must run before the next line, which reads the `stage` chosen here.
    this.growth.show(building, this.village?.getUnitMaxLevel(UnitClass.MAIN) ?? 0);
    this.tips.roof = this.growth.stage?.roof;
  }

  private getGrowth(building: Building): number {
    return building.getUnitClass() === UnitClass.MAIN ? GROWTH * Math.max(building.getLevel() - 1, 0) : 0;
  }

  checkAnimState(): void {
    const building = this.getLogicUnit();
    if (!building) return;
    if (!building.getUnitUnlock()) {
      this.armature.active = false;
      // A locked place shows its ruin only for this class; other locked buildings are invisible.
      this.noneNode.active = building.getUnitClass() === UnitClass.SYNTHESIS;
      return;
    }
    const state = building.getState();
    // An upgrade doesn't interrupt the work, so such a building keeps its working figure.
    const isUsable = state === UnitState.idle || state === UnitState.upgrade;
    if (this.work && isUsable && building.getUnitType() !== 'none') {
      this.armature.active = true;
      this.noneNode.active = false;
      // Already at work: calling `onStartWork` at each check would start it anew.
      if (this.animState === AnimState.work) return;
      this.animState = AnimState.work;
      this.work.onStartWork();
    } else if (state === UnitState.idle) this.show(AnimState.idle, this.idleAnim);
    else if (state === UnitState.build) this.show(AnimState.build, this.buildAnim, building.getBuildTime());
    else if (state === UnitState.worn) this.show(AnimState.worn, this.wornAnim);
    else if (state === UnitState.repair) this.show(AnimState.repair, this.repairAnim, building.getReapirTime());
    else if (state === UnitState.upgrade) this.show(AnimState.upgrade, this.upgradeAnim);
    else this.show(AnimState.none, NO_ANIM);
  }

  /** `seconds`: duration of one loop; by default it plays at normal speed. */
  private show(state: AnimState, motion: string, seconds?: number): void {
    const hasAnim = motion !== NO_ANIM;
    this.armature.active = hasAnim;
    this.noneNode.active = !hasAnim;
    // The motion and its speed are set only when the state changes, so repeated checks don't make
    // it jump back to its first frame.
    if (hasAnim && state !== this.animState) {
      this.anim.play(motion);
      // A motion of 2 seconds stretched to 10 runs at 0.2. Without a duration, or with 0, it runs
      // at 1.
      this.anim.timeScale = seconds ? this.anim.lengthOf(motion) / seconds : 1;
    }
    this.animState = state;
  }

  /**
   * Squashes the house, lets it overshoot and settles at 1. With `from` 0.6 it starts 1.4 wide and
   * 0.6 high. A bounce still running is stopped first, as both would set the same scale.
   */
  private jump(from: number): void {
    const { body } = this;
    stopTweens(body);
    Object.assign(body, { scaleX: 2 - from, scaleY: from });
    tween(body).to(0.2, { scaleX: 0.95, scaleY: 1.08 }, quadOut).to(0.15, { scaleX: 1, scaleY: 1 }, quadOut).start();
  }

  checkTipState(): void {
    const building = this.getLogicUnit();
    const { row } = this;
    if (!row || !building?.getUnitUnlock()) return;
    this.checkCollectTip(building, row);
    const state = building.getState();
    const isSite = state === UnitState.build || state === UnitState.repair;
    // Builders are present during construction and repair, not during an upgrade.
    if (!isSite) {
      this.builders?.destroy();
      this.builders = undefined;
    } else if (building.getUnitClass() !== UnitClass.MAIN) {
      // `??=` keeps the builders already there, as this runs at each check. The tree gets none.
      this.builders ??= putAt(this.node, this.tipBuildPopulPrefab(), row.buildPopulPos, 1);
    }
    this.tips.show(this.getTip(building, state), row, building, () => this.onClickUnit());
    // Comes after `show`, so that a check while a panel is open leaves the bubbles hidden.
    this.tips.hide(this.panels > 0);
  }

  private getTip(building: Building, state: UnitState): TipState | undefined {
    // Tested before the guide, because progress doesn't ask for a tap.
    if (BUSY.includes(state)) return 'progress';
    // The guide catches all taps, so no bubble may ask for one.
    if (Utils.getRootModel('GuideMgr')?.catchesAll) return undefined;
    if (state === UnitState.worn) return building.canRepair() ? 'repair' : undefined;
    if (state === UnitState.none) return building.canBuild() ? 'build' : undefined;
    return building.canUpgrade() ? 'upgrade' : undefined;
  }

  /**
   * Keeps `hasCollectTip` in step with the work: cleared when there is nothing to collect, set
   * once when there is.
   */
  private checkCollectTip(building: Building, row: MainSceneUnitRow): void {
    const { work } = this;
    if (!work?.canCollect()) {
      this.hasCollectTip = false;
      this.tips.hideCollect();
      return;
    }
    // Without this test, each check would schedule another auto-collect or show the bubble again.
    if (this.hasCollectTip || building.getLevel() < 1) return;
    this.hasCollectTip = true;
    // Auto-collect shows no bubble and collects after the work's waiting time. Otherwise a tap on
    // the bubble collects, or acts like a tap on the building if its type isn't 'collect'.
    if (this.getAutoMode()) this.scheduleOnce(this.autoTipAnim, work.getWaitTime());
    else this.tips.showCollect(row, () => (row.unitType === 'collect' ? this.collect(true) : this.onClickUnit()));
  }

  /** Whether the building has auto-collect. */
  getAutoMode(): boolean {
    return this.collecting?.getAutoMode(this.unitIndex) ?? false;
  }

  private autoTipAnim(): void {
    this.collect(false);
  }

  onCollect(): void {
    this.collect(true);
  }

  /** Shows and plays coins only if some were granted. */
  private collect(isTapped: boolean): void {
    const building = this.getLogicUnit();
    // Buildings of type 'make' aren't collected from here.
    if (!building || building.getUnitType() === 'make') return;
    building.onCollect({
      // Only the first granted item is shown, even if there are several.
      success: ([first]) => {
        if (!first) return;
        playCollectSound(isTapped);
        this.fly(first.id, first.quantity);
      },
    });
    this.work?.onStartWork();
    // Must be cleared before the check, which would otherwise take the old bubble as still valid
    // and not prepare the next collection.
    this.hasCollectTip = false;
    this.checkTipState();
  }

  private fly(id: string, quantity: number): void {
    load(this, BundleName.UI, 'prefabs/CommonItemFloatAnim', 'prefab', (_, prefab) => {
      if (!prefab || !this.row) return;
      const [x = 0, y = 0] = this.row.colPos.split('|').map(Number);
      const node = this.tips.node.attach(prefab());
      // The label hangs on the tips' node, which doesn't have the figure's scale, so the place is
      // scaled here. `colPos` "10|40" at scale 1.3 gives x 13 and y 52 + 60 = 112.
      Object.assign(node, { x: x * this.armature.scale, y: y * this.armature.scale + GAIN_HEIGHT });
      node.need(CommonItemFloatAnim).init({ id, quantity, isOutline: true, enableBold: true, fontColor: GAIN_COLOR });
    });
  }

  /**
   * Collects at once when a technology of this building's class is upgraded, but only with
   * auto-collect.
   */
  checkTechUpgrade(_id: string, unitClass: string): void {
    if (unitClass === this.getLogicUnit()?.getUnitClass() && this.getAutoMode()) this.collect(false);
  }

  onClickUnit(): void {
    const building = this.getLogicUnit();
    if (building && !building.getUnitUnlock()) {
      Utils.showTip(building.getLockTip());
      return;
    }
    // A double tap on the coins should not open a panel.
    if (!building || this.tips.isBursting) return;
    if (this.hasCollectTip && !this.getAutoMode()) {
      // If the bubble takes the tap, nothing else happens. Otherwise the tap goes on to the panel.
      if (building.getUnitType() === 'collect' && this.tips.pressCollect()) return;
      this.hasCollectTip = false;
    }
    // The tap that closes the panel must not open it again.
    if (this.panels === 0) this.openPanel(building);
    this.lookAt();
  }

  /** Called when another part of the game opens a building. */
  onListerClickUnit(index: string): void {
    const building = this.getLogicUnit();
    // The index may belong to another building, which this view must ignore.
    if (!building || index !== this.unitIndex) return;
    const state = building.getState();
    // In the states build, repair and worn no panel opens here; the camera still moves there.
    if (state === UnitState.idle || state === UnitState.upgrade || state === UnitState.none) this.openPanel(building);
    // A locked tree is invisible.
    else if (!building.getUnitUnlock()) Utils.showTip(building.getLockTip());
    this.lookAt();
  }

  private openPanel(building: Building): void {
    // Counted before the panel is there, so a second tap during loading doesn't open another.
    this.panels++;
    this.tips.hide(true);
    // Runs on closing and on failure, or the count would stay up and the bubbles hidden.
    // `onListerClickUnit` can open a second panel, so the bubbles return only when the count is
    // back at 0. The building's view may be gone by then, hence `valid`.
    const onClosed = () => {
      this.panels--;
      if (this.valid) this.tips.hide(this.panels > 0);
    };
    UiMgr.openPanel(this.getPanel(building.getState()), {
      unitIndex: this.unitIndex,
      closeCallback: onClosed,
      failCallback: onClosed,
    });
  }

  private getPanel(state: UnitState): string {
    if (state === UnitState.idle || state === UnitState.upgrade) return this.detailPanel;
    return state === UnitState.worn || state === UnitState.repair ? this.repairPanel : this.buildPanel;
  }

  private lookAt(): void {
    // The offset moves the camera's target: "0|80" for a building at 300, 200 looks at 300, 280.
    // Without a row there is no offset.
    const [x = 0, y = 0] = (this.row?.panelAnchorPos ?? '').split('|').map(Number);
    this.emit('MAIN_CAMEA_LOOK', `${this.node.x + x}:${this.node.y + y}:${Define.BUILDING_ZOOM_RATE}:1`);
  }

  onLevelUp(index: string): void {
    const building = this.getLogicUnit();
    const { row } = this;
    if (!building || !row || index !== this.unitIndex) return;
    const level = building.getLevel();
    // The tree may open a panel about its unlocks. For other buildings level 1 means newly built,
    // so the upgrade tip starts at level 2.
    if (building.getUnitClass() === UnitClass.MAIN) this.tellUnlocked(building, level);
    else if (level > 1) Utils.showTip(`${row.name}升级成功`);
    // Figure and size change at once; only the bounce and the effect can be postponed by
    // `takeTurn`.
    this.checkAnimState();
    this.checkScale();
    const wait = takeTurn();
    if (wait === 0 && level === 1) playEffect('upgrade');
    const show = () => {
      // A new building is squashed a little more than an upgraded one, and gets no upgrade effect.
      this.jump(level === 1 ? 0.6 : 0.7);
      if (level > 1) this.showUpLevelEffect(building, row);
    };
    if (wait > 0) this.scheduleOnce(show, wait);
    else show();
  }

  private showUpLevelEffect(building: Building, row: MainSceneUnitRow): void {
    const effect = putAt(this.node, this.upLevelEffectPrefab(), row.upOverEffect, 1);
    // Adds the tree's growth to the effect's own scale, e.g. 0.3 at level 4, so that it fits the
    // larger figure.
    effect.scale += this.getGrowth(building);
  }

  /** Shows what the tree's new level unlocks. */
  private tellUnlocked(building: Building, level: number): void {
    const rows = Utils.getRootModel('ConfigMgr')?.getMainSceneRoomUnlockTipConfig(
      String(this.village?.getRoomIndex() ?? 1),
    );
    // The rows count from 0: level 3 reads row 2 and passes 2 to the panel. Without a row for the
    // level, nothing opens.
    if (building.getState() === UnitState.idle && rows?.[level - 1]) {
      UiMgr.openPanel('UpMainUnlockTipPanel', { isUnasked: true, level: level - 1 });
    }
  }
}
