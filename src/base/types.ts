// Interface of a building, for panels and views. `NewUnitMgr` finds the building.
import type { UnitState } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import type { Callbacks } from '../items/types';
import type { BuildingLevelRow } from '../tables/base/BuildingLevelRow';

/** One building, implemented by `LogicUnit`. Actions return whether they succeeded; callbacks receive the reason. */
export interface Building {
  getIndex(): string;
  getUnitId(): string;
  getUnitClass(): string;
  getUnitName(): string;
  getUnitType(): 'none' | 'collect' | 'make';
  /** 0 before it is built. */
  getLevel(): number;
  getMaxLevel(): number;
  getLevelConfig(): readonly BuildingLevelRow[];
  getState(): UnitState;
  /** Start of the current work, server time in milliseconds; 0 if there is none. */
  getStartTime(): number;
  /** Once true, it stays true until the game ends. */
  getUnitUnlock(): boolean;
  getLockTip(): string;

  canBuild(callbacks?: Callbacks, costs?: readonly ItemRecord[]): boolean;
  build(callbacks: Callbacks): boolean;
  canUpgrade(callbacks?: Callbacks, costs?: readonly ItemRecord[]): boolean;
  upgrade(callbacks: Callbacks): boolean;
  canRepair(callbacks?: Callbacks, costs?: readonly ItemRecord[]): boolean;
  repair(callbacks: Callbacks): boolean;
  canAddSpeedState(callbacks?: Callbacks): boolean;
  /** Finishes the current work for gems. */
  stateAddSpeed(callbacks: Callbacks): boolean;
  /** -1 if no work is in progress. */
  getAddSpeedGem(): number;

  /** Seconds. */
  getBuildTime(): number;
  getUpgradeTime(): number;
  getReapirTime(): number;
  /** Duration of the current work in seconds; 0 if there is none. */
  getWorkTime(): number;
  /** Remaining seconds of the current work; undefined if there is none. */
  getLeftTime(): number | undefined;
  /** Parses one table cell as a list of costs. */
  getNeedItemList(table: object, row: string | number, column: string): ItemRecord[];
  /** Folk needed for the upgrade from this row to the next. */
  getNeedPopul(row: number): number;

  /** Server time in seconds; -1 if the building collects nothing. */
  getCollectStartTime(): number;
  getCollectTotalTime(): number;
  /** Whether the round is over. `isNearly` accepts the last second before its end, too. */
  canCollect(isNearly?: boolean): boolean;
  /** Returns 1 if it paid; `success` receives the items. Only then should coins be shown. */
  onCollect(callbacks?: Callbacks<readonly ItemRecord[]>): number;
}
