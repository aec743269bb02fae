/*
 * Checks that ids written in the cells of one table exist as keys of another. Small helpers gather
 * cells from columns as flat lists of strings, the parsers from data/cells split them into ids,
 * and one parameterized test looks each id up in its target table. Items, equipment, active skills
 * of the hero and tag groups share one lookup object, because reward and price cells can name any
 * of them. Ids known to be absent are listed per case and must match exactly.
 */
import { expect, test } from 'vitest';
import { SEATS } from '../content/mainScene/prefabs/units/scene/room_1';
import { numberedCells, parseBuffs, parseIds, parseItem, parseItems, parseNames, parsePoolItem, parseTablePath } from '../data/cells';
import { namedTables, tables } from '.';

// Ids in one table must exist in another. References in scripts of rooms and triggers are tested beside their tables.

type Row = Record<string, string | number | undefined>;
/**
 * The parts of a parsed item cell that the lookup needs; params matters only for equipment and
 * ultSkill.
 */
type Reference = { id: string; params?: string | undefined };

/**
 * Accepts arrays and keyed objects alike, since Object.values works on both.
 */
const rowsOf = (table: object): Row[] => Object.values(table);
/**
 * Collects the cells row by row, leaving out undefined ones and turning numbers into strings so
 * they can be compared with keys. A misspelled column adds nothing and raises no error.
 */
const cells = (table: object, ...columns: string[]): string[] => rowsOf(table).flatMap((row) => columns.flatMap((column) => (row[column] === undefined ? [] : [String(row[column])])));
/**
 * Like cells, but for numbered columns that share a prefix, such as material1 to material3 under
 * "material".
 */
const family = (table: object, column: string): string[] => rowsOf(table).flatMap((row) => numberedCells(row, column));
/**
 * Reads the same columns from every named table; tables without them contribute nothing.
 */
const everyNamed = (...columns: string[]): string[] => Object.values(namedTables).flatMap((table) => cells(table, ...columns));

const { ItemConfig, EquipmentNewConfig, BoxPoolConfig, BuffConfig, CharacterConfig, SkillConfig, BattleEffectConfig, SoundConfig, NpcDialogConfig, MainSceneUnitConfig } = tables;
/**
 * One lookup for effects of damage, buffs and summons, because a skill's cell doesn't say which
 * table its effect is in. If two tables shared an id, the later spread would win.
 */
const effects = { ...tables.DamageEffectConfig, ...tables.BuffEffectConfig, ...tables.SummonEffectConfig };
const village = namedTables.room_1_unit_config;

/** Valid references: an item and, for equipment and buffs, also the id in its parameters. */
const things: object = {
  ...Object.fromEntries(rowsOf(tables.TagGroupConfig).map((row) => [`#${row.groupId}`, true])),
  ...ItemConfig,
  ...Object.fromEntries(Object.keys(EquipmentNewConfig).map((id) => [`equipment ${id}`, true])),
  ...Object.fromEntries(Object.keys(tables.UltSkillConfig).map((id) => [`ultSkill ${id}`, true])),
};
/**
 * Builds the keys used in things: equipment with params swoRD_IROn_1 becomes "equipment
 * swoRD_IROn_1", while other items keep just their id. Equipment without params falls back to the
 * bare id, which then has to exist itself.
 */
const named = (list: Reference[]) => list.map(({ id, params }) => (params && (id === 'equipment' || id === 'ultSkill') ? `${id} ${params}` : id));

/**
 * The summonType decides which table summonRole1 points into, so each type is looked up
 * separately.
 */
const summoned = (type: string) => Object.values(tables.SummonEffectConfig).flatMap((row) => (row.summonType === type ? [row.summonRole1] : []));
/**
 * A pool's type decides how its item cells are read: as items with parameters, or as ids of
 * further pools. Hence the two filters in the first cases.
 */
const pools = rowsOf(BoxPoolConfig);
/**
 * Every column that can hold a price or refund in the named tables. The spelling must match the
 * columns exactly, or their cells drop out of the check unnoticed.
 */
const prices = ['upgradeUseResource', 'repairUseResource', 'upgradeUseMaterial', 'collect', 'returnResource', 'unlockResoure'];

// Known exceptions that players never reach: chests that aren't sold, unobtainable stones and degrees, effects of old
// skills. The code logs them and continues.
const OLD_CHESTS = ['blueBoxDefault', 'defaultWhiteWeapon', 'equipmentBlue', 'equipmentGreen', 'equipmentPurple', 'purpleBoxDefault'];
/**
 * Eight kinds at levels 5 to 7 give 24 ids, from wTotemRing1_5 to wTotemRing18_7.
 */
const OLD_STONES = [1, 2, 3, 11, 14, 16, 17, 18].flatMap((kind) => [5, 6, 7].map((level) => `wTotemRing${kind}_${level}`));

// Each case holds a title, the table that must contain the ids, the ids found, and optionally
// those expected to be absent. A new column with references needs its own case here, or an entry
// in the column list of an existing one.
test.each<[string, object, string[], exceptions?: string[]]>([
  ['items of pools', things, named(pools.filter((pool) => pool.type === 'item').flatMap((pool) => numberedCells(pool, 'item').map(parsePoolItem))), ['exchangeCoin', 'rewardMaterial']],
  ['pools of pools', BoxPoolConfig, pools.filter((pool) => pool.type === 'pool').flatMap((pool) => numberedCells(pool, 'item'))],
  ['pools of treasure boxes', BoxPoolConfig, family(tables.TreasureBoxConfig, 'itemPool'), OLD_CHESTS],
  ['boxes of the shop', tables.TreasureBoxConfig, cells(tables.ShopBoxConfig, 'blue', 'purple')],
  ['goods and prices of the shop', things, named(cells(tables.ShopItemConfig, 'costItem', 'itemInfo').concat(cells(tables.ShopConfig, 'reward')).map(parseItem))],
  ['offers that share a video', tables.ShopConfig, cells(tables.ShopConfig, 'shareId').flatMap(parseIds)],
  ['daily rewards', things, named([...cells(tables.DailySignInConfig, 'reward1'), ...cells(tables.DailyTaskConfig, 'reward1', 'reward2')].map(parseItem))],
  ['rewards of goals', things, named(cells(tables.GrowAimConfig, 'reward', 'extraReward').flatMap((cell) => parseItems(cell)))],
  ['goals that follow goals', tables.GrowAimConfig, cells(tables.GrowAimConfig, 'next')],
  ['guide steps that follow steps', tables.GuideConfig, [...cells(tables.GuideConfig, 'nextStep', 'startStep'), 'new_guide_equip_weapon_1']],
  ['rewards of the guide', things, named(family(tables.GuideConfig, 'reward').map(parseItem))],
  ['rewards of stages', things, named(cells(tables.StageConfig, 'passReward', 'extraReward').flatMap((cell) => parseItems(cell)))],
  ['rewards of sweeps', things, named(cells(tables.ChapterSweepConfig, 'reward').map(parseItem)), ['bianpao']],
  ['materials and results of formulas', things, named([...family(tables.ItemSynthesisConfig, 'material'), ...cells(tables.ItemSynthesisConfig, 'result')].map(parseItem))],
  ['buffs of equipment, stones and characters', BuffConfig, [...cells(EquipmentNewConfig, 'buffList'), ...cells(tables.EquipmentGemConfig, 'options'), ...cells(CharacterConfig, 'defaultBuffs')].flatMap(parseBuffs), OLD_STONES],
  ['buffs of effects', BuffConfig, cells(tables.BuffEffectConfig, 'buffList').flatMap(parseBuffs), ['addAttack100']],
  ['skills of characters', SkillConfig, cells(CharacterConfig, 'skills').flatMap(parseNames), ['test_enemy_1_attack_1']],
  ['skill series of bosses', tables.SkillSeriesConfig, cells(CharacterConfig, 'skillSerieses').flatMap(parseNames)],
  ['effects of skills', effects, cells(SkillConfig, 'attackEffect').flatMap(parseNames).flatMap(parseIds), ['1', '2_1', '2_2', '3_1'].map((attack) => `test_enemy_5_attack_${attack}_damage`)],
  ['skills of series', SkillConfig, cells(tables.SkillSeriesConfig, 'skills').flatMap(parseNames)],
  ['summoned units', tables.MagicUnitConfig, summoned('magic')],
  ['summoned characters', CharacterConfig, summoned('character')],
  ['effects of units', effects, cells(tables.MagicUnitConfig, 'attackEffectList').flatMap((cell) => parseNames(cell.replaceAll('&', '|')))],
  ['effects of active skills', effects, family(tables.ActiveSkillConfig, 'attackEffect').flatMap(parseNames), ['tcoSummonSaw', 'tcoSummonWhirlBlade']],
  ['visual effects of buffs and attacks', BattleEffectConfig, [...cells(BuffConfig, 'effectId'), ...cells(effects, 'hitEffect', 'damageNumEffect', 'damageCritEffect')].flatMap(parseNames), ['battle_effect_butterfly', 'battle_effect_ghostfire', 'battle_effect_ghostfire_blue', 'battle_effect_redfire']],
  ['sounds of attacks', SoundConfig, cells(effects, 'soundEffect').flatMap(parseNames)],
  ['music of rooms', SoundConfig, [...cells(tables.RoomConfig, 'bgm'), ...cells(tables.RandomRoomGroupConfig, 'bgm')]],
  ['characters of chests', CharacterConfig, cells(tables.BattleBoxConfig, 'templateId')],
  ['pools of chests', BoxPoolConfig, family(tables.BattleBoxConfig, 'pool').flatMap(parseNames)],
  ['heroes and their degrees', CharacterConfig, [...cells(tables.HeroConfig, 'characterId'), ...cells(namedTables.hero_1_degree_config, 'characterId')], ['test_hero_2', 'test_hero_3', 'test_hero_4']],
  ['dialog lines that follow lines', NpcDialogConfig, [...cells(NpcDialogConfig, 'next'), ...cells(tables.StoryConfig, 'dialogId')]],
  ['units that collect', tables.MainSceneUnitCollectConfig, cells(MainSceneUnitConfig, 'collectTag'), ['keyCollect']],
  ['units of rooms', MainSceneUnitConfig, everyNamed('unitId')],
  ['seats of the village', SEATS, cells(village, 'toolUnitName')],
  ['classes of buildings in the overview', namedTables.room_1_unit_ui_config, cells(village, 'unitId').map((id) => MainSceneUnitConfig[id]!.unitClass)],
  ['prices of buildings, technologies and levels', things, everyNamed(...prices).flatMap((cell) => parseItems(cell).map(({ id }) => id)), ['bucktooth', 'stone']],
  [
    'tables named in cells',
    namedTables,
    [tables.HeroConfig, EquipmentNewConfig, tables.MainSceneRoomConfig, MainSceneUnitConfig, tables.MainSceneUnitPublicConfig].flatMap((table) => cells(table, 'configName', 'levelConfigName', 'unlockConfigName', 'addtionalConfig', 'eventConfig', 'unlockTipConfig', 'uiConfig').map(parseTablePath)),
  ],
])('ids in a table exist: %s', (_, table, names, exceptions = []) => {
  // An empty list would pass the next check without testing anything, for example after a column
  // was renamed.
  expect(names.length).toBeGreaterThan(0);
  // Repeated ids are reported once, and both sides are sorted so that order doesn't matter. An
  // exception whose id has since been added, or is no longer mentioned, fails too, which keeps the
  // lists current.
  expect([...new Set(names.filter((name) => !(name in table)))].sort()).toEqual([...exceptions].sort());
});
