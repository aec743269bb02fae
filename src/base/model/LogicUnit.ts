// Rules of one building: when it can be built, upgraded or repaired, the costs and the time. `NewUnitMgr` saves it.
import { ItemId, UnitState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { LogicTimer } from '../../core/LogicTimer';
import { Utils } from '../../core/Utils';
import { parseItems } from '../../data/cells';
import { getElapsed } from '../../data/getElapsed';
import type { Callbacks } from '../../items/types';
import type { BuildingLevelRow } from '../../tables/base/BuildingLevelRow';
import type { MainSceneUnitRow } from '../../tables/base/MainSceneUnitConfig';
import type { RoomUnitRow } from '../../tables/base/RoomUnitRow';
import type { Building } from '../types';
import { getGemPrice } from './getGemPrice';
import type { UnitRecord } from './NewUnitData';
import type { NewUnitMgr } from './NewUnitMgr';

/**
 * Keyed by the saved state, so a state with an entry here is one that runs on a timer. The
 * durations are functions because they depend on the level at the time of asking.
 */
const WORKS = {
  [UnitState.build]: {
    begun: 'UNIT_BUILD_START',
    over: 'UNIT_BUILD_OVER',
    seconds: (unit: LogicUnit) => unit.getBuildTime(),
  },
  [UnitState.upgrade]: {
    begun: 'UNIT_UPGRADE_START',
    over: 'UNIT_UPGRADE_OVER',
    seconds: (unit: LogicUnit) => unit.getUpgradeTime(),
  },
  [UnitState.repair]: {
    begun: 'UNIT_REPAIR_START',
    over: 'UNIT_REPAIR_OVER',
    seconds: (unit: LogicUnit) => unit.getReapirTime(),
  },
} as const;

type Work = keyof typeof WORKS;

/** Goals that lead to the guide steps that unlock places, in order. */
const LESSONS: Record<string, readonly string[]> = {
  new_guide_battle: ['stage_clear_1'],
  hero_upgrade: ['build_hero', 'upgrade_hero_2'],
  battle_again: ['build_hero', 'upgrade_hero_2', 'stage_clear_2'],
};

const isWork = (state: UnitState): state is Work => state in WORKS;

/**
 * Level, state and start time are read from the village's record on each call and changed through
 * `save`. Work runs from a check such as `canBuild` to `begin`, which pays and saves, then to
 * `checkStateTime`, which waits, and to `endWork`.
 */
export class LogicUnit implements Building {
  /**
   * Kept in memory alone; it turns true once and never back.
   */
  private isUnlocked = false;

  constructor(
    private readonly village: NewUnitMgr,
    private readonly index: string,
    private readonly place: RoomUnitRow,
  ) {}

  /**
   * Every place must name a kind that exists in the table, since the result is used without a
   * check.
   */
  private get kind(): MainSceneUnitRow {
    return this.village.ConfigMgr.getBuildUnitConfigById(this.place.unitId)!;
  }

  getIndex(): string {
    return this.index;
  }

  getUnitId(): string {
    return this.place.unitId;
  }

  getUnitClass(): string {
    return this.kind.unitClass;
  }

  getUnitName(): string {
    return this.kind.name;
  }

  getUnitType(): MainSceneUnitRow['unitType'] {
    return this.kind.unitType;
  }

  getLevelConfig(): readonly BuildingLevelRow[] {
    return this.village.ConfigMgr.getBuildUnitLevelConfig(this.place.unitId) ?? [];
  }

  getMaxLevel(): number {
    return this.getLevelConfig().length;
  }

  /**
   * 0 means that nothing has been built here, as the village has no record of the place yet.
   */
  getLevel(): number {
    return this.village.getUnit(this.index)?.getDataValue('level') ?? 0;
  }

  getState(): UnitState {
    return this.village.getUnit(this.index)?.getDataValue('state') ?? UnitState.none;
  }

  getStartTime(): number {
    return this.village.getUnit(this.index)?.getDataValue('start_time') ?? 0;
  }

  /**
   * The kind goes along with every change, because a place has no record before its first work.
   */
  private save(values: Partial<UnitRecord>): void {
    this.village.updateUnit(this.index, { unit_id: this.getUnitId(), ...values });
  }

  getUnitUnlock(): boolean {
    // Once true, the condition isn't checked again, so a place can't lock itself if the condition
    // later fails.
    this.isUnlocked ||= holds(this.place.unlockCondition);
    return this.isUnlocked;
  }

  unlock(): void {
    this.isUnlocked = true;
  }

  /**
   * A condition such as "unitLevel:3-1" is described by the awaited building. Otherwise the part
   * after the colon is looked up in `LESSONS`, or taken as a goal itself, and the first goal not
   * yet reached is named. Goals absent from the table are passed over.
   */
  getLockTip(): string {
    const [type, what = ''] = this.place.unlockCondition?.split(':') ?? [];
    if (type === 'unitLevel') return this.tellAwaited(what);
    const goals = (LESSONS[what] ?? [what]).map((id) => this.village.ConfigMgr.getGrowAimConfig(id));
    const next = goals.find((goal) => goal && !holds(goal.aim));
    return next ? `${next.title}后解锁` : '建筑还未解锁';
  }

  /** `condition`: building index and level, e.g. "3-1". Names the place, because several buildings share a kind. */
  private tellAwaited(condition: string): string {
    const [index = '', level] = condition.split('-');
    const places = this.village.ConfigMgr.getBuildUnitRoomUnlockConfig(String(this.village.getRoomIndex()));
    const { name = '', isRepair } = places?.[index] ?? {};
    // "3-4" asks for level 4 of building 3, while "3-1" just asks for it to stand, so the tip then
    // speaks of building or repairing it.
    if (level !== '1') return `${name}等级${level}级后解锁`;
    return `${isRepair ? '修复' : '建造'}${name}后解锁`;
  }

  // Costs. If both are missing, `build` and `upgrade` report goods before folk; `canBuild` alone reports folk first.

  getNeedItemList(table: object, row: string | number, column: string): ItemRecord[] {
    return parseItems((table as Record<string, Record<string, string | undefined>>)[row]?.[column]);
  }

  /**
   * The column holds running totals, so the need is the difference between two neighbouring rows:
   * totals of 2 and 5 give 3. Without a second row it is 0.
   */
  getNeedPopul(row: number): number {
    const from = Math.max(row - 1, 0);
    const [now, next] = this.getLevelConfig().slice(from, from + 2);
    return next ? Number(next.upgradeUsePopul ?? 0) - Number(now!.upgradeUsePopul ?? 0) : 0;
  }

  /**
   * Level 1 uses row 0, and so does a place not built yet, which keeps the index from becoming
   * negative.
   */
  private get levelIndex(): number {
    return Math.max(this.getLevel() - 1, 0);
  }

  private get levelRow(): BuildingLevelRow | undefined {
    return this.getLevelConfig()[this.levelIndex];
  }

  private getUpgradeCosts(): ItemRecord[] {
    return [...parseItems(this.levelRow?.upgradeUseResource), ...folkOf(this.getNeedPopul(this.levelIndex))];
  }

  /** Coins only. */
  getUpgradePrice(): number {
    return this.getUpgradeCosts().find(({ id }) => id === 'coin')?.quantity ?? 0;
  }

  private getRepairCosts(): ItemRecord[] {
    return parseItems(this.levelRow?.repairUseResource);
  }

  /**
   * The lock is checked before the state, and the costs last. Without an item manager the answer
   * is false.
   */
  canBuild(
    callbacks?: Callbacks,
    costs: readonly ItemRecord[] = [...folkOf(this.place.unlockPopul), ...parseItems(this.place.unlockResoure)],
  ): boolean {
    const state = this.getState();
    if (!this.getUnitUnlock()) return refuse(callbacks, '建筑还未解锁');
    if (state === UnitState.build) return refuse(callbacks, '建筑正在建造');
    if (state !== UnitState.none) return refuse(callbacks, '当前状态不可建筑');
    return Utils.getRootModel('ItemMgr')?.canDeductItems(costs, callbacks) ?? false;
  }

  build(callbacks: Callbacks): boolean {
    // The same list serves the check and the payment, so what was checked is what gets deducted.
    const costs = [...parseItems(this.place.unlockResoure), ...folkOf(this.place.unlockPopul)];
    return this.canBuild(untilPaid(callbacks), costs) && this.begin(UnitState.build, costs, callbacks);
  }

  /** Missing items are only reported to `failGoto`, not to `fail`. */
  canUpgrade(callbacks?: Callbacks, costs: readonly ItemRecord[] = this.getUpgradeCosts()): boolean {
    const state = this.getState();
    if (state === UnitState.upgrade) return refuse(callbacks, '建筑正在升级');
    if (state !== UnitState.idle) return refuse(callbacks, '当前状态不可升级');
    if (this.getLevel() >= this.getMaxLevel()) return refuse(callbacks, '当前建筑已到达最大等级');
    const condition = this.levelRow?.upgradeCondition;
    // Reached only with a condition that failed, so `condition` can be passed on as present.
    if (!holds(condition)) return refuse(callbacks, tellMissing(condition!));
    if (!Utils.getRootModel('ItemMgr')?.canDeductItems(costs, { failGoto: callbacks?.failGoto })) return false;
    // Called here because the item check above was given no `success`.
    callbacks?.success?.();
    return true;
  }

  upgrade(callbacks: Callbacks): boolean {
    // Read once, before the state changes, so that the check and the payment agree.
    const costs = this.getUpgradeCosts();
    return this.canUpgrade(untilPaid(callbacks), costs) && this.begin(UnitState.upgrade, costs, callbacks);
  }

  canRepair(callbacks?: Callbacks, costs: readonly ItemRecord[] = this.getRepairCosts()): boolean {
    const state = this.getState();
    if (!this.getUnitUnlock()) return refuse(callbacks, '建筑还未解锁');
    if (state === UnitState.repair) return refuse(callbacks, '建筑正在修复');
    if (state !== UnitState.worn) return refuse(callbacks, '当前状态不可修复');
    return Utils.getRootModel('ItemMgr')?.canDeductItems(costs, callbacks) ?? false;
  }

  repair(callbacks: Callbacks): boolean {
    const costs = this.getRepairCosts();
    return this.canRepair(untilPaid(callbacks), costs) && this.begin(UnitState.repair, costs, callbacks);
  }

  /**
   * Payment comes first, so a failed one leaves the building untouched. The state must be saved
   * before `checkStateTime`, which reads it back to find the time left.
   */
  private begin(work: Work, costs: readonly ItemRecord[], callbacks: Callbacks): boolean {
    if (!Utils.getRootModel('ItemMgr')!.deductItems(costs, { fail: callbacks.fail })) return false;
    this.save({ state: work, start_time: this.now });
    // Work that takes no time ends before its start event is emitted.
    this.checkStateTime();
    callbacks.success?.();
    GlobalEvent.emit(WORKS[work].begun, this);
    return true;
  }

  /**
   * In milliseconds, unlike the durations, which are in seconds.
   */
  private get now(): number {
    return this.village.PlatformUtils.getServerHighPrecisionTime();
  }

  getBuildTime(): number {
    return this.place.unlockTime;
  }

  /**
   * Taken from the row of the current level, not of the next one. A missing time counts as 0, so
   * the work ends at once.
   */
  getUpgradeTime(): number {
    return Number(this.levelRow?.upgradeUseTime ?? 0);
  }

  getReapirTime(): number {
    return Number(this.levelRow?.repairTime ?? 0);
  }

  getWorkTime(): number {
    const state = this.getState();
    return isWork(state) ? WORKS[state].seconds(this) : 0;
  }

  /**
   * Seconds, zero or negative when the work is due, and undefined if there is none. 60 seconds of
   * work begun 45,000 ms ago leave 15.
   */
  getLeftTime(): number | undefined {
    if (!isWork(this.getState())) return undefined;
    const elapsed = getElapsed(this.village, this.village.getUnit(this.index)!, 'start_time', this.now);
    return this.getWorkTime() - elapsed / 1000;
  }

  /** Ends the current work if it is due, otherwise sets a timer for it. */
  checkStateTime(): void {
    // Keeps at most one timer per building, however often this is called.
    LogicTimer.cancelTimer(this.checkStateTime, this);
    const left = this.getLeftTime();
    if (left === undefined) return;
    // The timer comes back to this method instead of ending the work itself, so one that fires
    // slightly early just sets another.
    if (left > 0) LogicTimer.startTimer(this.checkStateTime, this, left);
    else this.endWork();
  }

  /**
   * Also reached before the time is up, when gems were paid, so a timer may still be waiting and
   * is cancelled.
   */
  private endWork(): void {
    LogicTimer.cancelTimer(this.checkStateTime, this);
    // Read before saving, which replaces the state with `idle`.
    const work = this.getState() as Work;
    // Building goes from level 0 to 1 and an upgrade from 3 to 4, while a repair keeps the level.
    const level = this.getLevel() + (work === UnitState.repair ? 0 : 1);
    // Saved ahead of the events, so listeners already see the new level and state.
    this.save({ state: UnitState.idle, level, start_time: 0 });
    const id = this.getUnitId();
    GlobalEvent.emit('UPDATE_BUILD_LEVEL', this.index, id, level, this.kind);
    if (work === UnitState.build) {
      GlobalEvent.emit('ADD_BUILD_UNIT', id);
      GlobalEvent.emit(`ADD_BUILD_UNIT_${id}`);
    }
    GlobalEvent.emit(WORKS[work].over, this);
  }

  /**
   * -1 tells "no work" apart from a price of 0.
   */
  getAddSpeedGem(): number {
    const left = this.getLeftTime();
    return left === undefined ? -1 : getGemPrice(left);
  }

  canAddSpeedState(callbacks?: Callbacks): boolean {
    const quantity = this.getAddSpeedGem();
    if (quantity < 0) return refuse(callbacks, '当前状态不可加速');
    return Utils.getRootModel('ItemMgr')?.canDeductItems([{ id: ItemId.GEM, quantity }], callbacks) ?? false;
  }

  stateAddSpeed(callbacks: Callbacks): boolean {
    if (!this.canAddSpeedState(untilPaid(callbacks))) return false;
    const price = this.getAddSpeedGem();
    // A price of 0 skips the payment, and the work still ends.
    if (price > 0 && !Utils.getRootModel('ItemMgr')!.deductItem(ItemId.GEM, price)) return false;
    this.endWork();
    callbacks.success?.();
    return true;
  }

  private get collecting() {
    return Utils.getRootModel('UnitCollectMgr');
  }

  getCollectStartTime(): number {
    return this.collecting?.getCollectStartTime(this.index) ?? -1;
  }

  getCollectTotalTime(): number {
    return this.collecting?.getCollectTime(this.getUnitId()) ?? -1;
  }

  canCollect(isNearly?: boolean): boolean {
    return this.collecting?.canCollect(this.index, isNearly) ?? false;
  }

  onCollect(callbacks?: Callbacks<readonly ItemRecord[]>): number {
    // -1 stands for a missing collecting manager; a result of 1 is the one announced as a success.
    const result = this.collecting?.onCollect(this.index, callbacks) ?? -1;
    if (result === 1) GlobalEvent.emit('COLLECT_RESOURCE_SUCCESS');
    return result;
  }
}

/** Without `success`, which is called only after paying. */
const untilPaid = ({ fail, failGoto }: Callbacks): Callbacks => ({ fail, failGoto });

/**
 * An empty list for 0 or less lets callers spread the result without adding an empty cost.
 */
const folkOf = (quantity: number): ItemRecord[] => (quantity > 0 ? [{ id: ItemId.POPULATION, quantity }] : []);

/**
 * Just a result of 0 counts as unmet. Without the condition manager the comparison is with
 * `undefined`, so the condition holds.
 */
const holds = (condition: string | undefined): boolean =>
  Utils.getRootModel('GameConditionMgr')?.checkConditions(condition) !== 0;

/**
 * Returns false so that a check can report its reason and end in one statement.
 */
function refuse(callbacks: Callbacks | undefined, reason: string): false {
  callbacks?.fail?.(reason);
  return false;
}

function tellMissing(condition: string): string {
  // "buildLevel:main-5" gives "5" and names that level of the tree; any other condition gets the
  // general text.
  const [, tree] = /^buildLevel:main-(\d+)/.exec(condition) ?? [];
  return tree ? `大树等级${tree}级后解锁` : '当前条件不满足';
}
