/*
 * Pins the contents of the item, formula, equipment, hero and player tables, so that an edit which
 * drops or shifts data fails here. Hand-written tables are held to minimum counts and a few exact
 * rows, while tables computed from formulas are sampled at levels where a rule changes. Formulas
 * get the closest look: their references, qualities, reachability and order are checked against
 * the item and equipment tables. The tests only read the shared tables, so they can run in any
 * order.
 */
import { describe, expect, it } from 'vitest';
import { lost } from '../../../test/help/testCounts';
import { namedTables, tables } from '..';
import { equipmentLevelTables } from './equipmentLevels';
import { QUALITIES } from './quality';

const { ItemConfig, TagGroupConfig, PlayerLevelConfig, ItemSynthesisConfig, EquipmentNewConfig, EquipmentGemConfig, ChapterSweepConfig } = tables;
const { hero_1_level_config, EquipmentConfig, EquipmentLevelConfig } = namedTables;

/**
 * Tallies equal strings and skips undefined and empty ones, so rows without the column don't
 * count: grey, undefined, grey gives { grey: 2 }.
 */
function count(values: Iterable<string | undefined>): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const value of values) if (value) counts[value] = (counts[value] ?? 0) + 1;
  return counts;
}

// The numbers are minimums, so adding rows passes and removing them fails. For example, the four
// tag groups hold 8 + 8 + 8 + 7 = 31 members, and three families in five qualities plus three
// single tables make 18 level tables.
it.each([
  ['ItemConfig', ItemConfig, 127],
  ['TagGroupConfig', TagGroupConfig, 31],
  ['ItemSynthesisConfig', ItemSynthesisConfig, 187],
  ['EquipmentNewConfig', EquipmentNewConfig, 170],
  ['EquipmentGemConfig', EquipmentGemConfig, 35],
  ['ChapterSweepConfig', ChapterSweepConfig, 215],
  ['EquipmentConfig', EquipmentConfig, 58],
  ['equipment level tables', equipmentLevelTables, 18],
])('%s has at least its rows', (_name, table, rows) => {
  // Object.keys counts both kinds of table, arrays by index and objects by key.
  expect(Object.keys(table).length).toBeGreaterThanOrEqual(rows);
});

describe('items', () => {
  it('each type and quality has at least its items', () => {
    const rows = Object.values(ItemConfig);
    expect(lost(count(rows.map((row) => row.quality)), { grey: 94, green: 10, blue: 10, purple: 9, orange: 1 })).toEqual([]);
    expect(lost(count(rows.map((row) => row.type)), { Warehouse: 57, RandomItem: 56, Economic: 2, BattleBuff: 2 })).toEqual([]);
    expect(rows.filter((row) => row.giveAccess).length).toBeGreaterThanOrEqual(16);
  });

  it('items with unusual pictures or parameters keep them', () => {
    // toMatchObject compares just the listed fields, whereas toEqual on stage_material_7 below
    // covers the whole row, so a field added there fails.
    expect(ItemConfig.mineral3).toMatchObject({ name: '大颗紫晶', icon: 'item/mineral4', params: 'UpgradeWorth;500', tag: 'mineral' });
    expect(ItemConfig.m_chilongzhigu).toMatchObject({ quality: 'purple', tag: 'materail', weight: 31 });
    expect(ItemConfig.stage_material_7).toEqual({ type: 'RandomItem', name: '掉落材料_关卡7', desc: '随机材料', icon: 'common/unknown', quality: 'grey', params: 'material7' });
  });

  it('items named by groups and sweeps exist, except the festival one', () => {
    // A sweep reward holds the id before the first "|", so "bianpao|5" is looked up as "bianpao".
    const named = [...TagGroupConfig.map((row) => row.childId), ...ChapterSweepConfig.map((row) => row.reward.split('|')[0]!)];
    // The set reduces repeated ids to one, so the exception appears once however many sweeps grant
    // it. The match is exact: adding bianpao to ItemConfig also fails this test until the
    // exception is removed.
    expect([...new Set(named)].filter((id) => !ItemConfig[id])).toEqual(['bianpao']);
  });
});

describe('formulas', () => {
  // Keeps the materials in column order beside each row; the sorted text in the next constant
  // ignores that order.
  const rows = Object.values(ItemSynthesisConfig).map((row) => ({ ...row, materials: [row.material1, row.material2, row.material3] }));
  // Sorts a copy, because sort works in place and the count of unsorted formulas below still needs
  // the original order.
  const lists = rows.map((row) => [...row.materials].sort().join());

  it('no two formulas have the same materials', () => {
    expect(new Set(lists).size).toBe(rows.length);
  });

  it('formulas keep their mix of materials', () => {
    // Number of different materials per formula, from 1 (all three equal) to 3. A triple therefore
    // also counts as repeating.
    const kinds = rows.map((row) => new Set(row.materials).size);
    const spread = {
      repeating: kinds.filter((n) => n < 3).length,
      triple: kinds.filter((n) => n === 1).length,
      unsorted: rows.filter((row, index) => row.materials.join() !== lists[index]).length,
      results: new Set(rows.map((row) => row.result)).size,
      materials: new Set(rows.flatMap((row) => row.materials)).size,
    };
    expect(lost(spread, { repeating: 110, triple: 59, unsorted: 66, results: 183, materials: 142 })).toEqual([]);
  });

  it('the order of formulas never changes and new ones are added at the end, because saves refer to positions', () => {
    // Only the first 187 keys enter the checksum, so formulas appended later leave it unchanged,
    // while inserting, renaming or moving an earlier one alters it.
    const letters = [...Object.keys(ItemSynthesisConfig).slice(0, 187).join()];
    // A rolling checksum that depends on position: "ab" gives 7 * 31 + 97 = 314, then 314 * 31 +
    // 98 = 9832. The remainder keeps each step far below the limit of exact integers.
    expect(letters.reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 1e9, 7)).toBe(406000373);
  });

  it('formulas name only existing items', () => {
    // The prefix "equipment|" has ten characters, hence slice(10). A plain id must not only exist
    // but also carry the material tag, spelled exactly as in the table.
    const exists = (reference: string) => (reference.startsWith('equipment|') ? EquipmentNewConfig[reference.slice(10)] : ItemConfig[reference]?.tag === 'materail');
    expect(rows.flatMap((row) => [...row.materials, row.result]).filter((reference) => !exists(reference))).toEqual([]);
  });

  it('no formula makes something of a lower quality than one of its materials', () => {
    // Turns a reference into its rank in QUALITIES, grey 0 to orange 4, so the order of that list
    // matters here. A reference to a missing row throws instead of returning a rank.
    const quality = (reference: string) => QUALITIES.indexOf((reference.startsWith('equipment|') ? EquipmentNewConfig[reference.slice(10)] : ItemConfig[reference])!.quality!);
    expect(rows.filter((row) => row.materials.some((material) => quality(material) > quality(row.result)))).toEqual([]);
  });

  it('every formula can be reached from materials alone', () => {
    // Starts from every id in ItemConfig. Equipment keeps its "equipment|" prefix and so enters
    // the set only as the result of a formula.
    const made = new Set(Object.keys(ItemConfig));
    // Repeats until a whole pass adds nothing. Starting at -1 guarantees a first pass, and several
    // may be needed when a formula stands before the one that makes its material.
    for (let before = -1; before !== made.size; ) {
      before = made.size;
      for (const row of rows) if (row.materials.every((material) => made.has(material))) made.add(row.result);
    }
    // What remains depends on equipment that nothing makes, or on formulas that need each other's
    // results.
    expect(rows.filter((row) => !made.has(row.result))).toEqual([]);
  });

  it.each([
    ['swoRD_IROn_1_1', 'm_iron_1', 'm_iron_1', 'm_stone_red', 'equipment|swoRD_IROn_1'],
    ['m_iron_2_51', 'm_iron_1', 'm_iron_1', 'm_iron_1', 'm_iron_2'],
    ['sWOrD_hElL_1_60', 'equipment|SwoRD_bLACkSTOnE_1', 'equipment|oRNAmENt_hUOYaNxIANGlIAN_1', 'equipment|orNAMENT_huoyanjiezHi_1', 'equipment|sWOrD_hElL_1'],
    ['OrNament_qiDaOJiezhI_2_163', 'equipment|ornAmENt_qIdAOJiEzhi_1', 'equipment|ornAmENt_qIdAOJiEzhi_1', 'equipment|ornAmENt_qIdAOJiEzhi_1', 'equipment|OrNament_qiDaOJiezhI_2'],
    ['sword_EXDragonkiIler_1_187', 'm_yuanguxiujian', 'm_jvshouhexin', 'm_chilongzhigu', 'equipment|sword_EXDragonkiIler_1'],
  ])('formula %s keeps its materials and result', (key, material1, material2, material3, result) => {
    // The number at the end of the key must equal the weight: sWOrD_hElL_1_60 has weight 60.
    expect(ItemSynthesisConfig[key]).toEqual({ weight: Number(key.split('_').at(-1)), material1, material2, material3, result });
  });
});

describe('equipment', () => {
  it('equipment has as many levels as its level table', () => {
    // The table name is the part after the last "/". A name without a table yields undefined,
    // which differs from maxLevel and is reported as well.
    const wrong = Object.values(EquipmentNewConfig).filter((row) => equipmentLevelTables[row.levelConfigName.split('/').at(-1)!]?.length !== row.maxLevel);
    expect(wrong).toEqual([]);
  });

  it('no two ornaments of the same quality have the same effect', () => {
    const all = Object.values(EquipmentNewConfig).filter(({ type }) => type === 'ornament');
    const looks = all.map(({ quality, buffList }) => `${quality} ${buffList}`);
    // First and last index differ for each member of a repeated pair, so both ornaments are named,
    // not just the second.
    expect(all.filter((_, i) => looks.indexOf(looks[i]!) !== looks.lastIndexOf(looks[i]!)).map(({ name }) => name)).toEqual([]);
  });

  it('some full rows of equipment are unchanged', () => {
    expect(EquipmentNewConfig.SWoRd_firE_1).toEqual({
      name: '火之剑',
      valid: 1,
      desc: '被赋予了火焰之力的魔法剑，可以强化火焰系技能',
      type: 'weapon',
      sortWeight: 203,
      icon: 'equipment/weapon/huozhijian',
      effectPath: 'prefabs/equipEffect/bgeffect_1',
      bladeEffect: 'BladeEffect_wp_1',
      boneName: 'huozhijian',
      spriteFrame: 'hero/weapon_7',
      buffList: 'Wbuff_AtkWithFire|Wbuff_AtkWithFire_Damage|Wbuff_FireDamage_10',
      quality: 'blue',
      maxLevel: 40,
      levelConfigName: 'weapon/weapon_common_blue',
    });
    expect(EquipmentNewConfig.aRmor_mAopIyIfU_1).toEqual({
      name: '毛皮衣服',
      valid: 1,
      desc: '动物毛皮做成的衣服，可以到保暖作用',
      type: 'shild',
      sortWeight: 1,
      icon: 'equipment/armor/maopiyifu',
      quality: 'grey',
      maxLevel: 20,
      levelConfigName: 'weapon/armor_common_grey',
    });
    expect(EquipmentNewConfig.armor_ZhiyuKAIjIa_1).toMatchObject({ sortWeight: 206, icon: 'equipment/armor/zhiyukaijia', buffList: 'Wbuff_Defense_20|Wbuff_Zhiyukaijia' });
    expect(EquipmentNewConfig.sword_EXDragonkiIler_2).toMatchObject({ quality: 'blue', sortWeight: 403, effectPath: 'prefabs/equipEffect/bgeffect_3', boneName: 'weapon2', maxLevel: 40 });
  });

  // Blue weapon, level 6: the price is 200 * 6 = 1200, and the refund 1200 * 5 / 2 = 3000 equals
  // the five earlier prices together. The bonus is 480 + 4 * 30 + 40 = 640, since the shift of 5
  // raises the increase from level 5 on. Shield level 18 is the first past the price list: 324 -
  // 522 + 260 = 62.
  it.each([
    ['weapon_common_blue', 6, { level: 6, upgradeExp: 1200, upgradeUseResource: 'stone;1200', returnResource: 'stone;3000', options_1: 'attack;640' }],
    ['weapon_common_purple', 50, { level: 50, upgradeExp: 30000, upgradeUseResource: 'stone;30000', returnResource: 'stone;735000', options_1: 'attack;5000' }],
    ['armor_common_orange', 60, { level: 60, upgradeExp: 120000, upgradeUseResource: 'stone;120000', returnResource: 'stone;3540000', options_1: 'defence;1820' }],
    ['ornament_common_green', 1, { level: 1, upgradeExp: 50, upgradeUseResource: 'stone;50', options_1: 'maxHp;120' }],
    ['weapon_1_level_config', 20, { level: 20, upgradeExp: 20, upgradeUseResource: 'stone;200', options_1: 'attack;300' }],
    ['shild_1_level_config', 18, { level: 18, upgradeExp: 18, upgradeUseResource: 'stone_equip;62', options_1: 'defence;72' }],
    ['shild_1_level_config', 100, { level: 100, upgradeExp: 100, upgradeUseResource: 'stone_equip;7360', options_1: 'defence;3004' }],
  ])('%s keeps its values at level %i', (table, level, row) => {
    // Rows start at level 1, so the index is the level minus one.
    expect(equipmentLevelTables[table]![level - 1]).toEqual(row);
  });

  it('old equipment tables keep their rules', () => {
    expect(EquipmentLevelConfig[28]).toMatchObject({ costMaterial: 10, returnMaterial: 151, costCoin: 9500, returnCoin: 119750, weapon_colorful: 1830, necklace_orange: 427 });
    expect(EquipmentConfig.totEmrInG11_6).toMatchObject({ sortWeight: 19, quality: 'red', synthesis: 'totEmrInG11_7', decomposeId: 'totEmrInG11_5', buffList: 'wTotemRing11_6' });
  });
});

// Level 30 has 300 + 30 * 100 = 3300 health. Its price grows from 1000 at level 6 by 5 * 1000, 10
// * 1500 and 9 * 2000 to 39000.
it.each([
  [1, { level: 1, maxHp: 400, attack: 50, defence: 10, upgradeUseResource: 'coin;0' }],
  [30, { level: 30, maxHp: 3300, attack: 340, defence: 10, upgradeUseResource: 'coin;39000', reward1: 'ultSkill;hero_ultskill_a1' }],
  [80, { level: 80, maxHp: 15300, attack: 1540, defence: 10, upgradeUseResource: 'coin;1217000', reward1: 'ultSkill;hero_ultskill_a3' }],
  [229, { level: 229, maxHp: 99500, attack: 9960, defence: 10, upgradeUseResource: 'coin;20225000' }],
])('hero level %i keeps its attributes and price', (level, row) => {
  expect(hero_1_level_config[level - 1]).toEqual(row);
});

// Level 198 lies beyond the cap of 80, so its rate is 272 + 4 * 80 = 592, while the experience
// keeps growing to 1990. Level 1 has no upgradeReward key at all.
it.each([
  [1, { level: 1, upgradeExp: 20, coinExchangeRate: 276, rewardMaterialMulti: 0.1 }],
  [79, { level: 79, upgradeExp: 800, coinExchangeRate: 588, rewardMaterialMulti: 0.88, upgradeReward: 'gem:10' }],
  [198, { level: 198, upgradeExp: 1990, coinExchangeRate: 592, rewardMaterialMulti: 0.89, upgradeReward: 'gem:10' }],
])('player level %i keeps its rewards', (level, row) => {
  expect(PlayerLevelConfig[level - 1]).toEqual(row);
});

it('the rewards of sweeps grow with the stage', () => {
  // The filter keeps table order, so the expected lists also fix the order of rewards within a
  // stage.
  const of = (stage: number) => ChapterSweepConfig.filter((row) => row.stageIndex === stage).map((row) => row.reward);
  expect(of(1)).toEqual(['bianpao|5', 'coin|540', 'stone_tech|0', 'stage_material_1|0', 'random_key|0']);
  expect(of(50)).toEqual(['coin|14040', 'stone_tech|8.5', 'stage_material_50|1.1', 'random_key|1.3']);
});
