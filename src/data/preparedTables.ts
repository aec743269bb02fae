// Lookup tables built from the data tables at startup: rows grouped by other columns than their key, and cumulative
// weights.
import { Utils } from '../core/Utils';
import { log } from '../engine/log';
import { tables } from '../tables';
import type { ShopItemRow } from '../tables/activities/ShopItemConfig';
import type { BuffEffectRow } from '../tables/battle/BuffEffectConfig';
import type { DamageEffectRow } from '../tables/battle/DamageEffectConfig';
import type { SummonEffectRow } from '../tables/battle/SummonEffectConfig';
import type { DropGroupRow } from '../tables/stage/DropGroupConfig';
import type { StageRow } from '../tables/stage/StageConfig';
import * as cells from './cells';

export type Table<R> = Record<string, R>;

/** Has no prototype, because a damaged save may ask for the key "constructor". */
const emptyTable = <R>(): Table<R> => Object.create(null);

/**
 * Creates the list at the first value of a key, so callers prepare nothing. A key without values
 * has no entry at all, not an empty list.
 */
function addTo<V>(lists: Table<V[]>, key: string | number, value: V): void {
  lists[key] ??= [];
  lists[key].push(value);
}

/** Cumulative weights, for draws from 1 to `maxWeight`. */
interface WeightedCell {
  /**
   * Equals the last entry of `weightList`, or 0 while the cell has no rows.
   */
  maxWeight: number;
  /**
   * Upper end of each row's range, in the order of the rows. Weights 20, 30 and 50 give 20, 50 and
   * 100, so a draw from 21 to 50 belongs to the second row.
   */
  weightList: number[];
}

function addWeight(cell: WeightedCell, weight: number): void {
  cell.maxWeight += weight;
  cell.weightList.push(cell.maxWeight);
}

// Battle

/** Stages by type and index. Index 0 is empty. */
export function stagesByType(): Table<StageRow[]> {
  const stages = emptyTable<StageRow[]>();
  for (const row of tables.StageConfig) {
    stages[row.stageType] ??= [];
    // Rows are placed by their own index, not appended, so their order in the table doesn't matter
    // and a missing index leaves a hole.
    stages[row.stageType]![row.index] = row;
  }
  return stages;
}

/** Row of the damage, buff or summon effect table; the three share one range of ids. */
export type AttackEffectRow = (DamageEffectRow | BuffEffectRow | SummonEffectRow) & {
  tags?: string;
  soundEffect?: string;
};

export function attackEffects(): Table<AttackEffectRow> {
  const effects = emptyTable<AttackEffectRow>();
  for (const table of [tables.DamageEffectConfig, tables.BuffEffectConfig, tables.SummonEffectConfig]) {
    Utils.mergeTable(effects, table);
  }
  return effects;
}

/** Room ids by random room group. */
export function roomGroups(): Table<string[]> {
  const groups = emptyTable<string[]>();
  for (const [id, { groupId }] of Object.entries(tables.RandomRoomGroupConfig)) {
    // A room can name several groups and is then listed in each of them.
    for (const group of cells.parseNames(groupId)) addTo(groups, group, id);
  }
  return groups;
}

export interface DropGroup extends Omit<DropGroupRow, 'stageList' | 'typeList' | 'dropTag'> {
  typeList: Set<string>;
}

/** Drop groups by stage type, stage index and drop tag. */
export function dropGroups(): Table<Table<Table<DropGroup>>> {
  const groups = emptyTable<Table<Table<DropGroup>>>();
  for (const { stageList, typeList, dropTag, ...rest } of tables.DropGroupConfig) {
    // All stages of the row share this one object, so a change made through one stage would show
    // in the others.
    const group = { ...rest, typeList: new Set(cells.parseNames(typeList)) };
    for (const { stageType, stageIndex } of cells.parseStages(stageList)) {
      groups[stageType] ??= {};
      groups[stageType]![stageIndex] ??= {};
      // If two rows have the same stage and drop tag, the later one replaces the earlier one.
      groups[stageType]![stageIndex]![dropTag] = group;
    }
  }
  return groups;
}

// Items

export function itemsByTag(): Table<string[]> {
  const groups = emptyTable<string[]>();
  for (const { groupId, childId } of tables.TagGroupConfig) addTo(groups, groupId, childId);
  return groups;
}

/** Sets `materialList` of every formula. */
export function prepareFormulas(): void {
  for (const [id, row] of Object.entries(tables.ItemSynthesisConfig)) {
    const materials = [row.material1, row.material2, row.material3, row.material4, row.material5];
    // Written into the row of the data table itself. Empty cells are dropped and the ids sorted,
    // so formulas with the same materials in different columns get equal lists: "b", empty, "a"
    // becomes "a", "b".
    row.materialList = materials.filter((material) => !!material).sort() as string[];
    // Only reported: the formula stays in the table and keeps its material list.
    if (!row.result) log.error('合成配方没有配置合成结果', id);
  }
}

interface BoxPool {
  type: string;
  maxWeight: number;
  /** With cumulative weights. */
  itemWeightList: WeightedPoolItem[];
}

/**
 * `weight` is the upper end of the item's range within its pool, not the item's own weight.
 */
export type WeightedPoolItem = cells.PoolItem & { weight: number };

export function boxPools(): Table<BoxPool> {
  const pools = emptyTable<BoxPool>();
  for (const [id, row] of Object.entries(tables.BoxPoolConfig)) {
    const pool: BoxPool = { type: row.type, maxWeight: 0, itemWeightList: [] };
    cells.numberedCells(row, 'item').forEach((cell, i) => {
      // The position counts from 0 but the weight columns from 1, so the first item belongs to
      // `weight1`. A missing weight counts as 0.
      const weight = row[`weight${i + 1}`] ?? 0;
      // An item without a positive weight has no range to be drawn from. Leaving it out keeps the
      // cumulative weights strictly rising.
      if (weight <= 0) return;
      pool.maxWeight += weight;
      // Weights 5, 0 and 10 give two items with 5 and 15. `weight` must come after the spread, so
      // that the sum wins over any field of that name in the parsed item.
      pool.itemWeightList.push({ ...cells.parsePoolItem(cell), weight: pool.maxWeight });
    });
    pools[id] = pool;
  }
  return pools;
}

export interface TreasureBox {
  rewardCount: number;
  poolList: string[];
}

export function treasureBoxes(): Table<TreasureBox> {
  const boxes = emptyTable<TreasureBox>();
  for (const [id, row] of Object.entries(tables.TreasureBoxConfig)) {
    boxes[id] = { rewardCount: row.rewardCount, poolList: cells.numberedCells(row, 'itemPool') };
  }
  return boxes;
}

// Shops and sweep rewards

export interface ShopSlot extends WeightedCell {
  /**
   * Runs parallel to `weightList`: the same position in both belongs to the same row.
   */
  itemList: ShopItemRow[];
}

export function shopSlots(): Table<ShopSlot> {
  const slots = emptyTable<ShopSlot>();
  for (const row of Object.values(tables.ShopItemConfig)) {
    slots[row.index] ??= { maxWeight: 0, weightList: [], itemList: [] };
    const slot = slots[row.index]!;
    // Both lists must grow by one for each row. Skipping a row in only one of them would assign
    // all later weights to the wrong items.
    addWeight(slot, row.weight);
    slot.itemList.push(row);
  }
  return slots;
}

export interface ClimbShopCell extends WeightedCell {
  /**
   * The values of the rows, at the same positions as their sums in `weightList`.
   */
  itemConfig: string[];
}

export function climbShopCells(): Table<ClimbShopCell> {
  const shop = emptyTable<ClimbShopCell>();
  for (const row of tables.ClimbTowerShopConfig) {
    shop[row.cellIndex] ??= { maxWeight: 0, weightList: [], itemConfig: [] };
    const cell = shop[row.cellIndex]!;
    addWeight(cell, row.weight);
    cell.itemConfig.push(row.value);
  }
  return shop;
}

/**
 * Entries of all periods are kept. Nothing is compared with the current date when the table is
 * built, so a reader has to check the dates.
 */
export interface SweepEntry {
  startDate?: number | undefined;
  endDate?: number | undefined;
  reward: string;
}

export function sweepRewards(): Table<Table<SweepEntry[]>> {
  const rewards = emptyTable<Table<SweepEntry[]>>();
  for (const { stageType, stageIndex, startDate, endDate, reward } of tables.ChapterSweepConfig) {
    rewards[stageType] ??= {};
    // Several entries for one stage stay side by side in the order of the table.
    addTo(rewards[stageType]!, stageIndex, { startDate, endDate, reward });
  }
  return rewards;
}
