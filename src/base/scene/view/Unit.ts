// What stands in the village for one building. It owns nothing of it: all that it shows it asks of the building itself.
import { BaseModule } from '../../../core/BaseModule';
import { UnitClass, UnitState } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Figure } from '../../../engine/visuals/Figure';
import type { MainSceneUnitRow } from '../../../tables/base/MainSceneUnitConfig';
import type { Building, Village } from '../../types';
import type { UnitGrowth } from './UnitGrowth';

/** The tree grows by so much a level. */
const GROWTH = 0.1;
const NO_ANIM = 'none';

export const AnimState = { none: 0, idle: 1, build: 2, upgrade: 3, worn: 4, repair: 5, work: 6 } as const;
export type AnimState = (typeof AnimState)[keyof typeof AnimState];

export class Unit extends BaseModule {
  /** What the table's scale applies to; the figure below it has the size of its pictures. */
  armature!: Need<Node>;
  anim!: Need<Figure>;
  growth!: Need<UnitGrowth>;
  /** Stands there while the building has no figure to show: a ruin, as long as nobody has built. */
  noneNode!: Need<Node>;
  idleAnim = 'idle';
  buildAnim = 'build';
  upgradeAnim = 'idle';
  repairAnim = 'build';
  wornAnim = 'worn';

  private unitIndex = '';
  private animState: AnimState | undefined;

  init(index: string): void {
    this.unitIndex = index;
    this.node.zIndex = -this.node.y;
    this.checkAllState();
  }

  getUnitIndex(): string {
    return this.unitIndex;
  }

  private get village(): Partial<Village> | undefined {
    return Utils.findManager<Village>('NewUnitMgr');
  }

  getLogicUnit(): Building | undefined {
    return this.village?.getLogicUnit?.(this.unitIndex) ?? undefined;
  }

  private get row(): MainSceneUnitRow | undefined {
    const id = this.getLogicUnit()?.getUnitId();
    return id ? Utils.getRootModel('ConfigMgr')?.getBuildUnitConfigById(id) : undefined;
  }

  checkAllState(): void {
    this.checkAnimState();
    this.checkScale();
  }

  private checkScale(): void {
    const building = this.getLogicUnit();
    const { row } = this;
    if (!building || !row) return;
    const grown = row.unitClass === UnitClass.MAIN ? GROWTH * (Math.max(building.getLevel(), 1) - 1) : 0;
    this.armature.scale = row.scale + grown;
    this.noneNode.scale = row.scale + grown;
    this.growth.show(building, this.village?.getUnitMaxLevel?.(UnitClass.MAIN) ?? 0);
  }

  // Its figure

  checkAnimState(): void {
    const building = this.getLogicUnit();
    if (!building?.getUnitUnlock()) {
      this.armature.active = false;
      this.noneNode.active = !building || building.getUnitClass() === UnitClass.SYNTHESIS;
      return;
    }
    switch (building.getState()) {
      case UnitState.idle:
        this.show(AnimState.idle, this.idleAnim);
        break;
      case UnitState.build:
        this.show(AnimState.build, this.buildAnim, building.getBuildTime());
        break;
      case UnitState.upgrade:
        this.show(
          AnimState.upgrade,
          this.upgradeAnim,
          this.upgradeAnim === this.idleAnim ? undefined : building.getUpgradeTime(),
        );
        break;
      case UnitState.worn:
        this.show(AnimState.worn, this.wornAnim);
        break;
      case UnitState.repair:
        this.show(AnimState.repair, this.repairAnim, building.getReapirTime());
        break;
      default:
        this.show(AnimState.none, NO_ANIM);
    }
  }

  /** One round of the motion takes so many seconds, if any are given. */
  private show(state: AnimState, motion: string, seconds?: number): void {
    const hasAnim = motion !== NO_ANIM;
    this.armature.active = hasAnim;
    this.noneNode.active = !hasAnim;
    if (hasAnim && state !== this.animState) {
      this.anim.play(motion);
      this.anim.timeScale = seconds ? this.anim.lengthOf(motion) / seconds : 1;
    }
    this.animState = state;
  }
}
