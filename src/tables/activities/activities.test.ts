/*
 * Holds the activity tables to minimum sizes, intact links and sample values, so that an edit
 * which drops rows or shifts chances shows up. Goals and dialogs are chains inside keyed tables,
 * and `follow` walks them by `next`. The two shop tests add up weights per cell instead of listing
 * every item. The tests only read the tables and share no changing state, so their order does not
 * matter.
 */
import { describe, expect, it } from 'vitest';
import { filled, lost } from '../../../test/help/testCounts';
import { tables } from '..';
import type { BoxPoolRow } from './BoxPoolConfig';

const { BoxPoolConfig, ClimbTowerShopConfig, GrowAimConfig, NpcDialogConfig, ShopItemConfig } = tables;

/** Keys of a chain linked by `next`. */
function follow(rows: Record<string, { next?: string }>, first: string): string[] {
  const keys: string[] = [];
  // The first key is part of the result, and the walk ends at a row without `next`. A `next` that
  // names no row throws, and a cycle would never end.
  for (let key: string | undefined = first; key; key = rows[key]!.next) keys.push(key);
  return keys;
}

describe('tables of the activities', () => {
  // `as const` at the end keeps the names as literal types, so that `tables[name]` type-checks.
  it.each([
    ['BoxPoolConfig', 132],
    ['ClimbTowerShopConfig', 170],
    ['DailySignInConfig', 7],
    ['DailyTaskConfig', 12],
    ['GrowAimConfig', 119],
    ['ManualCollectionConfig', 20],
    ['NpcDialogConfig', 146],
    ['ShopItemConfig', 23],
    ['TreasureBoxConfig', 12],
    ['UiUnlockConfig', 10],
  ] as const)('%s has at least its %i rows', (name, rows) => expect(lost(filled(tables[name]), { rows })).toEqual([]));

  it('all growth goals except one lead into the main chain of 111', () => {
    // The main chain is the longest path that matters here. Its length is a minimum, so goals can
    // be inserted, but `upgrade_tree_11` has to remain the last one.
    const chain = follow(GrowAimConfig, 'collect_coin');
    expect(chain.length).toBeGreaterThanOrEqual(111);
    expect(chain.at(-1)).toBe('upgrade_tree_11');
    // Each goal is followed to its end. Side goals may join the chain anywhere, as long as they
    // end at the same last goal. This local `lost` hides the imported helper.
    const lost = Object.keys(GrowAimConfig).filter((id) => follow(GrowAimConfig, id).at(-1) !== 'upgrade_tree_11');
    expect(lost).toEqual(['upgrade_hero_2']);
  });

  // `toMatchObject` compares only the cells given here, so other columns of these goals can change
  // freely.
  it.each([
    ['upgrade_2_kindWood_3', { aim: 'buildLevel:kindWood-3:2', eventParam: 'kindWood;<:3', reward: 'gem;5', extraReward: 'gem;30' }],
    ['upgrade_1_kindWood_2', { aim: 'maxBuildLevel:kindWood:3', eventParam: 'kindWood;', reward: 'coin;100' }],
    ['upgrade_1_pick_8', { aim: 'buildLevel:room-8:1', eventParam: 'room;<:8' }],
    ['upgrade_hero_5', { aim: 'heroLevel:test_hero_1:5', eventParam: 'HeroUpgradePanel' }],
    ['upgrade_tree_11', { aim: 'buildLevel:main-11:1', reward: 'gem;55', extraReward: 'gem;110' }],
    ['stage_clear_3', { aim: 'mainStagePass:3-8:1', title: '通关[森林-3]', reward: 'gem;5', extraReward: 'gem;30' }],
    ['stage_clear_22', { aim: 'mainStagePass:22-10:1', title: '通关[雪地-10]', reward: 'gem;15', extraReward: 'gem;50' }],
    ['stage_clear_1', { aim: 'mainStagePass:1-3:1', reward: 'coin;200', condition: 'guideEnd:new_guide_popluation' }],
  ])('growth goal %s keeps its aim and rewards', (id, cells) => expect(GrowAimConfig[id]).toMatchObject(cells));

  it('dialogs have no line with two predecessors, and fit into their bubble', () => {
    // Collects the successor of each line. Lines that end a dialog add nothing.
    const continued = Object.values(NpcDialogConfig).flatMap((line) => line.next ?? []);
    // A set drops duplicates, so its size is smaller as soon as two lines continue with the same
    // one.
    expect(new Set(continued).size).toBe(continued.length);
    // Lines that no other line continues to are the openings. With 146 lines and 51 openings, 95
    // lines would be continuations.
    expect(Object.keys(NpcDialogConfig).length - continued.length).toBeGreaterThanOrEqual(51);
    expect(follow(NpcDialogConfig, tables.StoryConfig.guide_attack!.dialogId!)).toHaveLength(4);
    // A line without content counts as the six characters of 'silent' and passes. The text is also
    // the failure message, so the line that is too long can be found.
    for (const line of Object.values(NpcDialogConfig)) expect((line.content ?? 'silent').length, line.content).toBeLessThanOrEqual(36);
  });

  it('the goods of the shop keep their probabilities', () => {
    const weights = [0, 0, 0, 0, 0, 0];
    // One total per index from 0 to 5. An index outside this range would add a NaN entry and fail
    // the comparison below.
    for (const goods of Object.values(ShopItemConfig)) weights[goods.index]! += goods.weight;
    expect(weights).toEqual([150, 150, 200, 350, 650, 700]);
    // With its weight of 50, this row makes up 50 of the 700 at index 5.
    expect(ShopItemConfig.box5_6).toEqual({ id: 'box5_6', index: 5, weight: 50, costItem: 'gem|1600', itemInfo: '#shop_material_purple|1' });
  });

  // `toEqual` compares whole rows, so an additional item in one of these pools fails too. The
  // weights of a pool need not add up to 100: `equipmentMaterial` has a single item with 500.
  it.each<[string, BoxPoolRow]>([
    ['coin50', { type: 'item', item1: 'coin|520', weight1: 100 }],
    ['material3', { type: 'item', item1: 'm_skin_1', weight1: 100 }],
    ['material7', { type: 'item', item1: 'm_bone_1', weight1: 100 }],
    ['material50', { type: 'item', item1: 'm_horn_1', weight1: 100 }],
    ['equipmentMaterial', { type: 'item', item1: 'rewardMaterial|56|65|materialWeapon', weight1: 500 }],
    ['treasure_material', { type: 'pool', item1: 'ore_material', weight1: 90, item2: 'battle_material', weight2: 10 }],
  ])('pool %s keeps its contents', (id, row) => expect(BoxPoolConfig[id]).toEqual(row));

  it('the shop of the climbing tower fills all cells, with the same probabilities', () => {
    const weights = [0, 0, 0, 0, 0, 0];
    for (const goods of ClimbTowerShopConfig) weights[goods.cellIndex]! += goods.weight;
    // A new item changes the total of its cell, and with it the share of every other item there.
    // These numbers then have to be updated on purpose.
    expect(weights).toEqual([200, 260, 3820, 3820, 3820, 4220]);
    // Only checks that these three values occur somewhere, in any order and among others.
    expect(ClimbTowerShopConfig.map((goods) => goods.value)).toEqual(expect.arrayContaining(['materialWeapon|30|;2000', 'equipment|1|weapon_1_1;250', 'equipment|1|helmet_8_4;8000']));
  });
});
