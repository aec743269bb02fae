// What panels, views and other folders may ask of the village's managers, which they find by name:
// `Utils.getRootModel('NewUnitMgr')`.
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
  /** Of the work that goes on, and what is left of it; nothing is left while nobody works on it. */
  getWorkTime(): number;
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

/** `NewUnitMgr`. */
export interface Village {
  getRoomIndex(): number;
  getLogicUnit(index: string): Building | null;
  getAllLogicUnit(): readonly Building[];
  getUnitsByClass(unitClass: string): readonly Building[];
  /** 1 when that building works at this level or a higher one. */
  isUnitTargetLevel(index: string, level: number): number;
  /** How many of a class work at this level or a higher one. */
  getUnitNum(unitClass: string, level: number): number;
  getUnitMaxLevel(unitClass: string): number;
  /** Classes of buildings in the order in which lists show them. */
  getUnitClassList(): { id: string; sortWeight: number }[];
  /** "kindWood;<:5" opens the first hut below level 5. */
  onClikUnit(selector: string): void;

  getPopul(): number;
  getMaxPopul(): number;
  addMaxPopul(count: number): boolean;
  canDeductPopul(count: number): boolean;
  /** Puts so many folk to work, or none. */
  dedulPopul(count: number): boolean;

  /** Seconds away that are not paid yet, and how many of them can be paid. */
  getOfflineTime(): number;
  getOfflineMaxTime(): number;
}

/** `UnitCollectMgr`. */
export interface Collecting {
  /** Coins a minute from all huts. */
  getAllUnitCollectVelocity(): number;
  /** Nothing after a moment away, or as long as no hut collects by itself. */
  getOfflineReward(): TimeAway | undefined;
}

/** What the huts have earned while nobody was there; it stays owed until it is paid. */
export interface TimeAway {
  readonly items: readonly ItemRecord[];
  /**
   * Grants it so many times over, less what was granted before, and returns what came now. A panel pays once at its
   * closing, however it closes, and three times after a video, however late that ends.
   */
  pay(times: 1 | 3): ItemRecord[];
}

/** `NewTechnologyMgr`. */
export interface Technology {
  getTechnologyLv(unitClass: string, id: string): number;
  /** The level of research itself, from 1. */
  getTechnologyUnitLevel(): number;
  /** What a class of buildings has learnt under this key; nothing before it has. */
  checkTechnologyPower(unitClass: string, key: string): number | undefined;
}
