// Access to all data tables. Most lookups return undefined for a missing row.
import { Define } from '../core/Define';
import { StageType } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import { Component } from '../engine/component';
import { director } from '../engine/director';
import { host } from '../engine/host/host';
import { log } from '../engine/log';
import { namedTables, tables } from '../tables';
import type { ClimbTowerShopRow } from '../tables/activities/ClimbTowerShopConfig';
import type { BuildingLevelRow } from '../tables/base/BuildingLevelRow';
import type { RoomUnitRow } from '../tables/base/RoomUnitRow';
import type { RoomAddtionalRow } from '../tables/base/room_1_addtional_config';
import type { RoomLevelRow } from '../tables/base/room_1_level_config';
import type { RoomUnlockTipRow } from '../tables/base/room_1_main_level_unlock_tip_config';
import type { RoomSpecialEventRow } from '../tables/base/room_1_special_event_config';
import type { RoomUnitUiRow } from '../tables/base/room_1_unit_ui_config';
import type { TechnologyLevelRow } from '../tables/base/technologyLevels';
import type { CharacterRow } from '../tables/battle/CharacterConfig';
import type { SkillRow } from '../tables/battle/SkillConfig';
import type { SkillSeriesRow } from '../tables/battle/SkillSeriesConfig';
import type { SummonEffectRow } from '../tables/battle/SummonEffectConfig';
import type { UltSkillRow } from '../tables/battle/UltSkillConfig';
import type { EquipmentLevelRow } from '../tables/items/equipmentLevels';
import type { HeroDegreeRow } from '../tables/items/hero_1_degree_config';
import type { HeroLevelRow } from '../tables/items/hero_1_level_config';
import type { PlayerLevelRow } from '../tables/items/PlayerLevelConfig';
import type { SpecialEventsRow } from '../tables/stage/SpecialEventsConfig';
import type { StageRow } from '../tables/stage/StageConfig';
import type { TCORow } from '../tables/stage/TCOConfig';
import * as cells from './cells';
import type {
  AttackEffectRow,
  ClimbShopCell,
  DropGroup,
  ShopSlot,
  SweepEntry,
  Table,
  TreasureBox,
  WeightedPoolItem,
} from './preparedTables';
import * as prepared from './preparedTables';
import type { RandomMgr } from './RandomMgr';

/**
 * Columns that getCharacterProperties copies from a character row. The cast hides typing errors: a
 * misspelt name compiles and yields undefined. Names are separated by exactly one space, since a
 * double space would create an empty name.
 */
const PROPERTIES = [
  'name prefab scale type category dropTag walkVelocity standardVelocity runVelocity comeOutAnim maxHp defence attack',
  'repel antiRepel icon strike crit dodge antiStrike downTime pauseTime stiff antiStiff aiInfo hpBarCount skillSerieses',
  'dropMulti coin coinCount',
]
  .join(' ')
  .split(' ') as (keyof CharacterRow)[];

/**
 * A character row whose `skills` and `defaultBuffs` cells are replaced by the parsed lists
 * `skillList` and `buffList`. The index signature lets other code attach further fields.
 */
export interface CharacterProperties extends Omit<CharacterRow, 'skills' | 'defaultBuffs'> {
  roleId: string;
  templateId: string;
  skillList: string[];
  buffList: string[];
  [field: string]: unknown;
}

/**
 * Makes a lookup by id that is bound to one table. The result doesn't use `this`, so it can be
 * passed on as a plain function. It hands out the table's own row, not a copy: a caller that
 * changes it changes it for everyone.
 */
const rowOf =
  <R>(table: Table<R>) =>
  (id: string): R | undefined =>
    table[id];

/**
 * Makes a getter for a whole table. Callers share the same object, so they must copy it before
 * changing it.
 */
const allOf =
  <T>(table: T) =>
  (): T =>
    table;

/** Caches the result of `read` per row. */
function once<R extends object, V>(read: (row: R) => V): (row: R) => V {
  // Keyed by the row object itself. A copy of a row is parsed anew, and a row edited after its
  // first read keeps the old result.
  const known = new WeakMap<R, V>();
  return (row) => {
    // Tests with `has`, not by value, so that a cached undefined, such as a range that can't be
    // parsed, isn't computed again. The cached lists are shared between callers, who must not
    // change them.
    if (!known.has(row)) known.set(row, read(row));
    return known.get(row)!;
  };
}

/**
 * Lookups come in three kinds: direct reads of a table by id, reads of structures that `prepared`
 * builds once when the component is created, and cells parsed on demand, many of them cached per
 * row by `once`. Level tables take two steps: a row names its table, and tableAt finds it. The
 * results are mostly shared objects, to be treated as read-only. Drawing from a pool also needs
 * RandomMgr, which is fetched in `start`.
 */
export class ConfigMgr extends Component {
  readonly StageConfig = prepared.stagesByType();
  readonly AttackEffectConfig = prepared.attackEffects();
  readonly randomRoomConfig = prepared.roomGroups();
  readonly tagGroupConfig = prepared.itemsByTag();
  readonly climbShopConfig = prepared.climbShopCells();
  readonly dropGroupConfig = prepared.dropGroups();
  readonly boxPoolConfig = prepared.boxPools();
  readonly treasureBoxConfig = prepared.treasureBoxes();
  readonly chapterSweepConfig = prepared.sweepRewards();
  readonly ShopItemList = prepared.shopSlots();
  private RandomMgr: RandomMgr | undefined;
  /**
   * Tables still waiting for checksums. addCheckSums takes them from the end, so the named tables
   * come first.
   */
  private readonly withoutSums: object[] = [...Object.values(tables), ...Object.values(namedTables)];

  override onLoad(): void {
    director.persist(this.node);
    this.scheduleOnce(this.addCheckSums);
    prepared.prepareFormulas();
  }

  override start(): void {
    // randomPoolResult relies on this field without checking it, so pools can't be drawn before
    // `start` has run.
    this.RandomMgr = Utils.getRootModel('RandomMgr');
  }

  /** Adds a checksum to every row. One table per frame, because most tables are created by their first access. */
  private addCheckSums(): void {
    // Text counts by its length, other cells by their numeric value, and what isn't a number as 0.
    // A row with 'abc', 10.4 and an undefined cell sums to 13.4, which is stored as 13.
    const size = (cell: unknown) => (typeof cell === 'string' ? cell.length : Number(cell) || 0);
    for (const row of Object.values(this.withoutSums.pop() ?? {}) as { checkSum?: number }[]) {
      // An existing sum is kept. Otherwise a row that is reached twice would include its own
      // checksum in the second sum.
      row.checkSum ??= Math.round(Object.values(row).reduce((sum, cell) => sum + size(cell), 0));
    }
    if (this.withoutSums.length) this.scheduleOnce(this.addCheckSums);
  }

  // Stages

  getStageConfig(index: number, type: string = StageType.MAIN): StageRow | undefined {
    // An unknown type or an index outside the list gives undefined.
    return this.StageConfig[type]?.[index];
  }

  getStageName(index: number, type?: string): string | undefined {
    // Passing on an undefined type is fine, because it triggers the default of getStageConfig, the
    // main stages.
    return this.getStageConfig(index, type)?.name;
  }

  getAllMainStageConfig(): StageRow[] {
    // Returns the shared list when there is one, so sort or cut a copy.
    return this.StageConfig[StageType.MAIN] ?? [];
  }

  getAllTestConfig(): StageRow[] {
    return this.StageConfig[StageType.TEST] ?? [];
  }

  getMaxStageIndex(type: string): number {
    // Five stages give 4. An empty or unknown type gives 0, so a result of 0 doesn't prove that a
    // stage exists.
    return Math.max((this.StageConfig[type]?.length ?? 0) - 1, 0);
  }

  /** Returns a copy that the caller may change. */
  getStageRoomList(index: number, type?: string): string[] {
    const row = this.getStageConfig(index, type);
    // roomList caches its array per row. Without the copy, a caller that removes rooms would
    // shorten the stage for later calls too.
    return row ? [...roomList(row)] : [];
  }

  // Battle

  readonly getRoomConfig = rowOf(tables.RoomConfig);
  readonly getTriggerConfig = rowOf(tables.TriggerConfig);
  readonly getSkillConfig = rowOf(tables.SkillConfig);
  readonly getBattleEffectConfig = rowOf(tables.BattleEffectConfig);
  readonly getRangeTipConfig = rowOf(tables.RangeTipConfig);
  readonly getCharacterConfig = rowOf(tables.CharacterConfig);
  readonly getActiveSkillConfig = rowOf(tables.ActiveSkillConfig);
  readonly getUltSkillConfig = rowOf(tables.UltSkillConfig);
  readonly getBuffConfig = rowOf(tables.BuffConfig);
  readonly getTcoConfig = rowOf(tables.TCOConfig);
  readonly getMagicUnitConfig = rowOf(tables.MagicUnitConfig);
  readonly getSkillSeriesConfig = rowOf(tables.SkillSeriesConfig);
  readonly getBattleBarrierConfig = rowOf(tables.BattleBarrierConfig);
  readonly getEnemyWaveConfig = rowOf(tables.EnemyWaveConfig);
  readonly getBattleBoxConfig = rowOf(tables.BattleBoxConfig);
  /**
   * Gives the table row itself, while getRandomGroup reads the prepared list in
   * `randomRoomConfig`.
   */
  readonly getRandomRoomParam = rowOf(tables.RandomRoomGroupConfig);
  readonly getAllActiveSkillList = allOf(tables.ActiveSkillConfig);
  readonly getAllUltSkillConfig = allOf(tables.UltSkillConfig);
  readonly getAllTcoOptions = allOf(tables.TCOConfig);

  /** No bullet table exists yet. */
  getBulletConfig(_id: string): undefined {
    return undefined;
  }

  /** Also undefined for an event that lends a weapon missing from the equipment table. */
  getSpecialEventsConfig(id: string): SpecialEventsRow | undefined {
    const row = tables.SpecialEventsConfig[id];
    const lends = row?.type === 'experience' || row?.type === 'experienceNew';
    // The weapon id is the part of `option2` before the first colon: '301:2' checks equipment
    // '301'. Events of other types are returned without this check.
    return lends && !this.getEquipmentConfig(row.option2?.split(':')[0] ?? '') ? undefined : row;
  }

  getBuffDesc(id: string): string | undefined {
    return this.getBuffConfig(id)?.desc;
  }

  getAttackEffectConfig(id: string): AttackEffectRow | undefined {
    const row = this.AttackEffectConfig[id];
    // Logging doesn't replace the missing row: the caller still gets undefined and must handle it.
    if (!row) log.error('Attack effect config error', id);
    return row;
  }

  /**
   * The cached parsers here take a row, not an id. Pass the row returned by the lookup, because
   * the cache recognises it by identity.
   */
  readonly getAttackTagList = once((row: AttackEffectRow) => cells.parseNames(row.tags));
  readonly getAttackRangeInfo = once((row: AttackEffectRow) => cells.parseRange(row.range));
  /**
   * A cell may hold several ranges joined by '&'. A part that can't be parsed adds nothing, so the
   * list may be shorter than the number of parts.
   */
  readonly getSummonRangeList = once((row: SummonEffectRow) =>
    row.summonRange.split('&').flatMap((range) => cells.parseRange(range) ?? []),
  );
  readonly getAttackSoundList = once((row: AttackEffectRow) => cells.parseNames(row.soundEffect));

  getSkillRangeInfo(id: string): cells.Range | undefined {
    const row = this.getSkillConfig(id);
    if (!row) log.error('No skill config: ', id);
    return row && skillRange(row);
  }

  readonly getSeriesRangeInfo = once((row: SkillSeriesRow) => cells.parseRange(row.range));
  readonly getSeriesSkillList = once((row: SkillSeriesRow) => cells.parseNames(row.skills));

  /**
   * For text that belongs to no row. Nothing is cached here, so repeated calls parse again.
   */
  parseRangeInfo(text: string): cells.Range | undefined {
    return cells.parseRange(text);
  }

  canChangeCharacterState(now: string, next: string): number | false {
    // The table has a row per current state and a column per next state. The cast allows a column
    // to be read by a name known only at run time.
    const row = tables.CharacterStateConfig[now] as unknown as Table<number> | undefined;
    // False means that there is no such state or cell. A cell of 0 is returned as 0, so compare
    // with `=== false` where the two must be told apart.
    return row?.[next] ?? false;
  }

  getRandomGroup(name: string): string[] | undefined {
    return this.randomRoomConfig[name];
  }

  getChildListFromTag(id: string): string[] | undefined {
    return this.tagGroupConfig[id];
  }

  getCharacterSkillList(id: string): string[] {
    const row = this.getCharacterConfig(id);
    return cells.parseNames(row?.skills);
  }

  getCharacterBuffList(id: string): string[] {
    const row = this.getCharacterConfig(id);
    return cells.parseBuffs(row?.defaultBuffs);
  }

  getCharacterProperties(id: string): CharacterProperties | undefined {
    const row = this.getCharacterConfig(id);
    if (!row) {
      log.error('角色配置错误，无角色id', id);
      return undefined;
    }
    // Built anew on each call, so setting a field on the result leaves the table row unchanged.
    // Both ids start out equal.
    const properties: Record<string, unknown> = { roleId: id, templateId: id };
    for (const name of PROPERTIES) properties[name] = row[name];
    // Fills in missing cells only, so that calculations with these two don't get undefined. Other
    // columns may stay undefined.
    properties.crit ??= 0;
    properties.dodge ??= 0;
    properties.skillList = this.getCharacterSkillList(id);
    properties.buffList = this.getCharacterBuffList(id);
    return properties as CharacterProperties;
  }

  /**
   * Alternative conditions of an upgrade, each a list of required levels. The upgrade is offered if one is met or none
   * exist.
   */
  getTcoConditionList(id: string): cells.LevelCondition[][] | undefined {
    const row = this.getTcoConfig(id);
    // An unknown id gives undefined, while a known upgrade without conditions gives an empty list.
    return row && tcoConditions(row);
  }

  getStageDropList(type: string, index: number): Table<DropGroup> | undefined {
    return this.dropGroupConfig[type]?.[index];
  }

  // Items, hero and equipment

  readonly getItemConfig = rowOf(tables.ItemConfig);
  readonly getEquipmentConfig = rowOf(tables.EquipmentNewConfig);
  readonly getEquipmentGemConfig = rowOf(tables.EquipmentGemConfig);
  readonly getSynthesisFomulaConfig = rowOf(tables.ItemSynthesisConfig);
  readonly getAllItemConfig = allOf(tables.ItemConfig);
  readonly getEquipmentAllConfig = allOf(tables.EquipmentNewConfig);
  readonly getEquipmentGemALLConfig = allOf(tables.EquipmentGemConfig);
  readonly getSynthesisAllFomula = allOf(tables.ItemSynthesisConfig);

  getQualityBg(quality: string): string | undefined {
    return Define.ITEM_QUALITY_BG[quality];
  }

  getHeroCharacterId(id: string): string | undefined {
    // Reads the quality table in Define; an unknown quality gives undefined.
    return tables.HeroConfig[id]?.characterId;
  }

  getHeroALLLevelConfig(id: string): HeroLevelRow[] | undefined {
    // The hero row only names its level table, so undefined can mean an unknown hero or a name
    // that leads to no table.
    return tableAt(tables.HeroConfig[id]?.levelConfigName);
  }

  getHeroLevelConfig(id: string, level: number): HeroLevelRow | undefined {
    // Levels count from 1 and rows from 0: level 1 reads row 0, and level 0 finds nothing.
    return this.getHeroALLLevelConfig(id)?.[level - 1];
  }

  /** 0 above the highest degree. */
  getHeroDegreeConfig(id: string, degree: number): HeroDegreeRow | 0 | undefined {
    const table = tableAt<HeroDegreeRow[]>(tables.HeroConfig[id]?.configName);
    // Undefined means that the hero or its table is missing, 0 that the table has no row for this
    // degree. Both are falsy, so a plain truth test can't tell them apart.
    return table && (table[degree - 1] ?? 0);
  }

  getHeroSkillConfig(id: string): Table<UltSkillRow> {
    // `heroBelong` can list several heroes. Whole ids are compared, so hero '1' doesn't match an
    // entry '10'.
    const isOwn = ([, row]: [string, UltSkillRow]) => cells.parseIds(row.heroBelong).includes(id);
    // The outer object is new on each call, but its rows are those of the table.
    return Object.fromEntries(Object.entries(tables.UltSkillConfig).filter(isOwn));
  }

  getEquipmentLevelConfig(id: string): EquipmentLevelRow[] | undefined {
    const row = this.getEquipmentConfig(id);
    // Undefined stands for unknown equipment. Equipment without a level table gives an empty list,
    // so its length can be read directly.
    return row && (tableAt(row.levelConfigName) ?? []);
  }

  /** Levels above the table use its last row. */
  getPlayerLevelConfig(level: number): PlayerLevelRow | undefined {
    // With three rows, level 2 reads row 1, while level 5 finds no row 4 and falls back to the
    // third. Level 0 gives undefined instead of a row.
    return level ? (tables.PlayerLevelConfig[level - 1] ?? tables.PlayerLevelConfig.at(-1)) : undefined;
  }

  getPlayerLevelReward(row: PlayerLevelRow): ItemRecord[] {
    // Passes ':' explicitly, whereas parseRewardConfig leaves the separator to the default of
    // parseItems.
    return cells.parseItems(row.upgradeReward, ':');
  }

  // Activities and shop

  readonly getGuideConfig = rowOf(tables.GuideConfig);
  readonly getNpcDialogConfig = rowOf(tables.NpcDialogConfig);
  readonly getDailyTaskConfig = rowOf(tables.DailyTaskConfig);
  readonly getGrowAimConfig = rowOf(tables.GrowAimConfig);
  readonly getStoryConfigById = rowOf(tables.StoryConfig);
  readonly getUiUnlockConfigById = rowOf(tables.UiUnlockConfig);
  readonly getSoundConfig = rowOf(tables.SoundConfig);
  readonly getAllDailyTaskConfig = allOf(tables.DailyTaskConfig);
  readonly getShopConfig = allOf(tables.ShopConfig);
  readonly getLanguageConfig = allOf(tables.LanguageConfig);
  readonly getDailySignInList = allOf(tables.DailySignInConfig);

  getManualCollectionConfig(level: number) {
    // The table is looked up by text keys, so the level is converted first: 3 becomes '3'.
    return rowOf(tables.ManualCollectionConfig)(String(level));
  }

  getShopBoxConfig(position: number) {
    return tables.ShopBoxConfig[position];
  }

  getDailySignInConfig(day: number) {
    // Used directly as an array index, so days count from 0 and the last one is
    // getDailySignInLength() - 1.
    return tables.DailySignInConfig[day];
  }

  getDailySignInLength(): number {
    return tables.DailySignInConfig.length;
  }

  getDailySignInRewardConfig(day: number): ItemRecord[] {
    // A day outside the table passes undefined on and gets an empty list.
    return this.getRewardListFromConfig(tables.DailySignInConfig[day]);
  }

  getDailySignInCanDoubleConfig(day: number): number {
    return tables.DailySignInConfig[day]?.canDouble ?? 0;
  }

  getShopItemConfig(): Table<ShopSlot> {
    return this.ShopItemList;
  }

  getClimbTowerShopConfig(): Table<ClimbShopCell> {
    return this.climbShopConfig;
  }

  getClimbTowerShopItemConfig(type: string, param?: string): ClimbTowerShopRow | false {
    // Compares strictly: a call without `param` finds only rows without one. With duplicates the
    // first row wins. A miss gives false, unlike the undefined of most other lookups.
    return tables.ClimbTowerShopConfig.find((row) => row.type === type && row.param === param) ?? false;
  }

  getTreasureBoxConfig(id: string): TreasureBox | undefined {
    const box = this.treasureBoxConfig[id];
    if (!box) log.error('No treasure box config:', id);
    return box;
  }

  // Rewards

  getRewardListFromConfig(row: object | undefined): ItemRecord[] {
    // `map` also passes the index to parseItem, so a second parameter added to that function would
    // receive it.
    return row ? cells.numberedCells(row, 'reward').map(cells.parseItem) : [];
  }

  getRoomFirstPassedRewardConfig(id: string): ItemRecord[] {
    // An unknown room is treated as a row without cells instead of causing an error.
    return cells.numberedCells(this.getRoomConfig(id) ?? {}, 'firstReward').map(cells.parseItem);
  }

  getRoomRepeatRewardConfig(id: string): ItemRecord[] {
    return cells.numberedCells(this.getRoomConfig(id) ?? {}, 'repeatReward').map(cells.parseItem);
  }

  parseRewardConfig(text: string | undefined): ItemRecord[] {
    return cells.parseItems(text);
  }

  /** `today` is a number such as 20210208. The start date is inclusive, the end date exclusive. */
  getSweepRewardList(type: string, index: number, today: number): ItemRecord[] {
    // An entry from 20210208 to 20210210 is open on the 8th and 9th and closed on the 10th. A
    // missing date leaves that side unlimited.
    const isOpen = ({ startDate, endDate }: SweepEntry) =>
      !(startDate && today < startDate) && !(endDate && today >= endDate);
    const entries = this.chapterSweepConfig[type]?.[index] ?? [];
    // Rolls with the device's random numbers, so two calls may differ. Call it once per sweep and
    // keep the result. Entries that yield nothing are left out.
    return entries.filter(isOpen).flatMap(({ reward }) => cells.parseSweepItem(reward, () => host().random()) ?? []);
  }

  /** Pool entries with their own weights, not the cumulative ones. */
  getBoxPoolConfig(id: string): WeightedPoolItem[] | undefined {
    // Reads the table row itself, because the weights in `boxPoolConfig` are prepared for drawing.
    return this.getPoolItems(tables.BoxPoolConfig[id], id);
  }

  getSpecialEventsPoolConfig(id: string): WeightedPoolItem[] | undefined {
    return this.getPoolItems(tables.SpecialEventsPoolConfig[id], id);
  }

  private getPoolItems(row: object | undefined, id: string): WeightedPoolItem[] | undefined {
    if (!row) log.error('No box pool config:', id);
    // The list is cached per row and shared, so callers must not change its entries.
    return row && poolItems(row);
  }

  /**
   * Draws one item of a pool from a saved random stream. The draw starts at 0, which favours the first entry slightly.
   */
  randomPoolResult(id: string, key: string): ItemRecord | undefined {
    const pool = this.boxPoolConfig[id];
    if (!pool) {
      log.error('No box pool config:', id);
      return undefined;
    }
    // Nested pools and the quantity use the same key, so the number and order of draws matter: an
    // additional draw would shift the results that follow in this stream.
    const draw = (least: number, most: number) => this.RandomMgr!.random(key, least, most);
    const drawn = draw(0, pool.maxWeight);
    // Relies on cumulative weights in ascending order. With 10, 30 and 60, a draw of 12 skips the
    // first entry and picks the second.
    const entry = pool.itemWeightList.find(({ weight }) => weight >= drawn);
    if (!entry) return undefined;
    // The entry's id names another pool here, which is drawn from in turn. Pools must not lead
    // back to themselves, or the recursion may not end.
    if (pool.type === 'pool') return this.randomPoolResult(entry.id, key);
    if (pool.type !== 'item') return undefined;
    const { min, max, params } = entry;
    // A `max` of 0 or equal to `min` means a fixed quantity and uses no second draw. With 2 and 5,
    // the quantity is drawn between them.
    return { id: entry.id, quantity: max === 0 || max === min ? min : draw(min, max), params };
  }

  // Village

  readonly getUnitRoomConfig = allOf(tables.MainSceneRoomConfig);
  readonly getBuildRoomConfig = rowOf(tables.MainSceneRoomConfig);
  readonly getUnitConfig = allOf(tables.MainSceneUnitConfig);
  /**
   * Returns the same object as getUnitConfig.
   */
  readonly getBuildUnitConfig = allOf(tables.MainSceneUnitConfig);
  readonly getBuildUnitConfigById = rowOf(tables.MainSceneUnitConfig);
  readonly getUnitTechnologyConfig = allOf(tables.MainSceneUnitPublicConfig);
  readonly getUnitCollectConfig = rowOf(tables.MainSceneUnitCollectConfig);
  readonly getPickaxeConfig = allOf(tables.PickaxeConfig);

  getUnitLevelConfig(id: string): BuildingLevelRow[] | undefined {
    return tableAt(this.getBuildUnitConfigById(id)?.configName);
  }

  getBuildUnitLevelConfig(id: string): BuildingLevelRow[] | undefined {
    const table = this.getUnitLevelConfig(id);
    // Logged for an unknown building as well as for a missing level table; getUnitLevelConfig
    // returns undefined silently in both cases.
    if (!table) log.error('获取建筑', id, '升级配置失败');
    return table;
  }

  getUnitTechnologyLevelConfig(id: string): TechnologyLevelRow[] | undefined {
    return tableAt(tables.MainSceneUnitPublicConfig[id]?.configName);
  }

  getRoomFanRonLevelConfig(id: string): RoomLevelRow[] | undefined {
    return tableAt(this.getBuildRoomConfig(id)?.levelConfigName);
  }

  getUnitRoomUiConfig(id: string): Table<RoomUnitUiRow> | undefined {
    return tableAt(this.getBuildRoomConfig(id)?.uiConfig);
  }

  getBuildUnitRoomUnlockConfig(id: string): Table<RoomUnitRow> | undefined {
    // The type is given explicitly because there is no return type here from which it could be
    // inferred, as in the methods that return tableAt directly.
    const table = tableAt<Table<RoomUnitRow>>(this.getBuildRoomConfig(id)?.unlockConfigName);
    if (!table) log.error('获取建筑', id, '解锁配置失败');
    return table;
  }

  getMainSceneRoomUnlockTipConfig(id: string): RoomUnlockTipRow[] | undefined {
    return tableAt(this.getBuildRoomConfig(id)?.unlockTipConfig);
  }

  getMainSceneRoomAddtionalConfig(id: string): RoomAddtionalRow[] | undefined {
    return tableAt(this.getBuildRoomConfig(id)?.addtionalConfig);
  }

  getMainSceneRoomEventConfig(id: string): Table<RoomSpecialEventRow> | undefined {
    return tableAt(this.getBuildRoomConfig(id)?.eventConfig);
  }
}

/**
 * Finds a table by the path written in a cell. The cast isn't checked: T is what the caller
 * expects, so a cell that names the wrong table compiles and shows up only when its rows are used.
 */
function tableAt<T>(path: string | undefined): T | undefined {
  return (namedTables as Table<unknown>)[cells.parseTablePath(path)] as T | undefined;
}

/**
 * Pairs item cells with weight cells by position: the third item takes `weight3`. This needs
 * numberedCells to return the items in order, starting at 1 and without gaps.
 */
const poolItems = once((row: object) =>
  cells.numberedCells(row, 'item').map((cell, i): WeightedPoolItem => {
    const item = cells.parsePoolItem(cell);
    // A missing or zero `max` or weight becomes 1, so a weight of 0 doesn't exclude an entry from
    // this list.
    return { ...item, max: item.max || 1, weight: (row as Table<number | undefined>)[`weight${i + 1}`] || 1 };
  }),
);

/**
 * Rooms missing from RoomConfig are dropped, which moves later ones forward: without b, the rooms
 * a, b, c become a, c. Because of the cache, the error is logged once per stage row, not on each
 * call.
 */
const roomList = once((row: StageRow) =>
  cells.parseIds(row.roomListStr).filter((id) => {
    if (!tables.RoomConfig[id]) log.error('stage room list config error!', row.name, id);
    return !!tables.RoomConfig[id];
  }),
);

const skillRange = once((row: SkillRow) => cells.parseRange(row.range));
/**
 * Empty columns are skipped, so a position in the result doesn't tell which column it came from:
 * with only `conditions2` filled, its list is at index 0.
 */
const tcoConditions = once((row: TCORow) =>
  [row.conditions1, row.conditions2, row.conditions3, row.conditions4]
    .filter((cell) => !!cell)
    .map((cell) => cells.parseConditions(cell!)),
);
