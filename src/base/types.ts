// What panels and views may ask of a building, which `NewUnitMgr` finds for them.
import type { UnitState } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import type { Callbacks } from '../items/types';
import type { BuildingLevelRow } from '../tables/base/BuildingLevelRow';

/** One building of the room: `LogicUnit`. What may be refused answers whether it was done, and says why by its callbacks. */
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
  /** Of the work on it, in the server's milliseconds; 0 when there is none. */
  getStartTime(): number;
  /** Once true it stays so until the game ends. */
  getUnitUnlock(): boolean;
  /** What a locked one waits for, in words. */
  getLockTip(): string;

  canBuild(callbacks?: Callbacks, costs?: readonly ItemRecord[]): boolean;
  build(callbacks: Callbacks): boolean;
  canUpgrade(callbacks?: Callbacks, costs?: readonly ItemRecord[]): boolean;
  upgrade(callbacks: Callbacks): boolean;
  canRepair(callbacks?: Callbacks, costs?: readonly ItemRecord[]): boolean;
  repair(callbacks: Callbacks): boolean;
  canAddSpeedState(callbacks?: Callbacks): boolean;
  /** Ends the work on it for gems. */
  stateAddSpeed(callbacks: Callbacks): boolean;
  /** -1 when nothing is being worked on. */
  getAddSpeedGem(): number;

  /** In seconds. */
  getBuildTime(): number;
  getUpgradeTime(): number;
  getReapirTime(): number;
  /** Of the work that goes on; 0 when there is none. */
  getWorkTime(): number;
  /** What is left of it; undefined when there is none. */
  getLeftTime(): number | undefined;
  /** One cell of a table as a list of costs. */
  getNeedItemList(table: object, row: string | number, column: string): ItemRecord[];
  /** Folk that the upgrade from this row on takes. */
  getNeedPopul(row: number): number;

  /** In the server's seconds; -1 for a building that collects nothing. */
  getCollectStartTime(): number;
  getCollectTotalTime(): number;
  /** When the round is over; nearly: a second before, when it pays already. */
  canCollect(isNearly?: boolean): boolean;
  /** 1 when it has paid, and `success` hears what: only then should coins fly. */
  onCollect(callbacks?: Callbacks<readonly ItemRecord[]>): number;
}
