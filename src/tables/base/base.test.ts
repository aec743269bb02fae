/*
 * Checks that the village tables fit together and keep their balance. Rooms, buildings and
 * technologies name other tables by path, so one test resolves all those names against
 * `namedTables`. Others compare single levels with fixed numbers, which catches a changed formula
 * in the generated tables. The last ones tie building types to their workers and settle how empty
 * cells appear. All of them only read the tables.
 */
import { describe, expect, it } from 'vitest';
import { namedTables, tables } from '..';
import type { BuildingLevelRow } from './BuildingLevelRow';

const { MainSceneRoomConfig, MainSceneUnitCollectConfig, MainSceneUnitConfig, MainSceneUnitPublicConfig, PickaxeConfig } = tables;
/**
 * The wider type allows lookups by names that are only known at run time, such as the last segment
 * of a path.
 */
const named: Record<string, object> = namedTables;

describe('tables of the village', () => {
  it.each([
    ['room_1_unit_config', 25],
    ['room_2_unit_config', 18],
    ['room_1_unit_ui_config', 9],
    ['main_building_cost_1', 11],
    ['tech_tree', 198],
    ['tech_collect', 114],
    ['tech_make', 138],
    ['tech_research', 19],
    ['MainSceneUnitPublic_Wood_1_Config', 132],
  ])('%s has at least its %i rows', (name, rows) => expect(Object.keys(named[name]!).length).toBeGreaterThanOrEqual(rows));

  it('every table that a room, a building or a technology names exists', () => {
    // The room row contributes the six columns with "config" in their name. The `i` flag is needed
    // because the names spell it "Config". Each building and each technology contributes its
    // `configName`.
    const paths = [...Object.entries(MainSceneRoomConfig[1]!).flatMap(([column, cell]) => (/config/i.test(column) ? [String(cell)] : [])), ...Object.values(MainSceneUnitConfig).map((unit) => unit.configName), ...Object.values(MainSceneUnitPublicConfig).map((technology) => technology.configName)];
    // Six room columns, 11 buildings and 18 technologies. Without this minimum, a renamed column
    // could drop out of the pattern and the loop below would pass without checking it.
    expect(paths.length).toBeGreaterThanOrEqual(6 + 11 + 18);
    // 'room/room_1_unit_config' is looked up as `room_1_unit_config`.
    for (const path of paths) expect(named, path).toHaveProperty(path.split('/').at(-1)!);
  });

  // Levels 99 and 100 lie on both sides of the change of formula: 5 * 99² + 15 * 99 = 50490, then
  // 50490 + 1000 = 51490. Of the cases here, only level 3 of the first table has a condition.
  it.each([
    [namedTables.gold_building_cost_1, 3, 'coin;7;5', 3, 'coin;90', 'buildLevel:main-2:1'],
    [namedTables.gold_building_cost_1, 99, 'coin;103;5', 99, 'coin;50490', undefined],
    [namedTables.gold_building_cost_1, 100, 'coin;104;5', 100, 'coin;51490', undefined],
    [namedTables.gold_building_cost_1, 154, 'coin;158;5', 154, 'coin;105490', undefined],
    [namedTables.gold_building_cost_2, 149, 'coin;1530;20', 2980, 'coin;992440', undefined],
    [namedTables.gold_building_cost_3, 147, 'coin;15100;60', 4410, 'coin;8585800', undefined],
  ])('a building keeps its coins and its price at a level (%#)', (table, level, collect, fanRonValue, upgradeUseResource, upgradeCondition) => {
    // Row 0 is level 1, hence the `- 1`. Without a condition the spread adds no field.
    expect(table[level - 1]).toEqual({ level, collect, fanRonValue, addPopul: '0', upgradeUseResource, upgradeUsePopul: '1', upgradeUseTime: '0', ...(upgradeCondition && { upgradeCondition }) });
  });

  // The last number is the rank that the level requires: `bless` at level 100 must have the
  // condition `tecUnitLv::10`.
  it.each([
    ['bless', 1, 'addHandCollectNum;1', 'stone_tech;1', 0, 1],
    ['bless', 100, 'addHandCollectNum;100', 'stone_tech;10', 990, 10],
    ['blessCritDamage', 1, 'addHandCritDamage;300', 'stone_tech;15', 600, 3],
    ['offlineEfficient', 11, 'addOfflineEfficient;110', 'stone_tech;24', 1200, 6],
    ['offlineTime', 6, 'addOfflineTime;16', 'stone_tech;4', 600, 2],
    ['collectNumUp', 50, 'addCollectNumMul;50', 'stone_tech;5', 1500, 5],
    ['cut_wood_power_up', 3, 'reduceCollectNum;3', 'stone_tech;150', 3600, 10],
    ['livingCritUp', 4, 'addLivingCrit;40', 'stone_tech;80', 3000, 5],
    ['OrePickaxeWorth', 11, 'addPickaxeWorth;110', 'stone_tech;4', 600, 2],
    ['OreWorth', 20, 'addOreExtraWorth;100', 'stone_tech;40', 1200, 10],
    ['pickaxe_technology', 2, 'pickaxeTechnology;2', 'stone_tech;30', 3600, 4],
    ['sub_collect_time', 8, 'subCollectTime;40', 'stone_tech;40', 1800, 8],
    ['technologyUpgrade', 9, 'technologyLevel;9', 'stone_tech;90', 5400, 9],
  ])('technology %s keeps its effect and price at level %i', (publicTag, index, options_1, upgradeUseResource, upgradeTime, rank) => {
    // The four tables are searched together, so a case does not need to say where its technology
    // is stored.
    const rows = [...namedTables.tech_tree, ...namedTables.tech_collect, ...namedTables.tech_make, ...namedTables.tech_research];
    // `filter` instead of `find`, because the comparison with a list of one row then also fails if
    // a tag has the same level twice.
    const row = rows.filter((r) => r.publicTag === publicTag && r.index === index);
    expect(row).toEqual([{ index, publicTag, unlockCondition: `tecUnitLv::${rank}`, options_1, upgradeUseResource, upgradeTime }]);
  });

  it('only buildings with a worker pay, at each of their levels', () => {
    // Takes the types from the building sites of room 1, so types that are not placed there are
    // not checked.
    const kinds = Object.values(namedTables.room_1_unit_config).map(({ unitId }) => MainSceneUnitConfig[unitId]!);
    for (const { id, unitType, collectTag = '', configName } of kinds) {
      const levels = Object.values(named[configName]!) as BuildingLevelRow[];
      const collects = unitType === 'collect';
      // The first entry tells whether the worker has a timing row, the others whether each level
      // pays. All must equal `collects`. A tag without a timing row, such as `keyCollect`, counts
      // as no worker.
      expect([collectTag in MainSceneUnitCollectConfig, ...levels.map(({ collect }) => collect !== undefined)], id).toEqual([collects, ...levels.map(() => collects)]);
    }
  });

  it('empty cells are left out, so that a missing price is undefined', () => {
    // Fails for a cost of null as well, since the property would then exist.
    expect(PickaxeConfig.pickaxe0).not.toHaveProperty('cost');
    // Index 10 is level 11, the cap. It has no `upgradeUseResource`, so there is no price for a
    // further level.
    expect(namedTables.main_building_cost_1[10]).toEqual({ level: 11, fanRonValue: 0, upgradeUsePopul: '0', upgradeUseTime: '7200' });
    // The comparison includes the order of the keys, which is the order of the workshop.
    expect(Object.keys(PickaxeConfig)).toEqual(['pickaxe0', 'pickaxe1', 'pickaxe2', 'pickaxe3']);
  });
});
