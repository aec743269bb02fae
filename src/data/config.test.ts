/*
 * Checks the parsers for table cells, and then the answers that `ConfigMgr` builds from the game's
 * real tables. A fresh game starts before each test, and `config` is taken from it, so state
 * inside one game isn't carried into the next test. Expected ids, levels and weights are those of
 * rows in the tables, so editing a row can require a new value here. Several tests look at the
 * edges: unknown ids, the first and last row, and lists that a caller changes after receiving
 * them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startTestGame, type TestGame } from '../../test/help/testGame';
import { log } from '../engine/log';
import { tables } from '../tables';
import type { ConfigMgr } from './ConfigMgr';
import * as cells from './cells';

let game: TestGame;
let config: ConfigMgr;

beforeEach(async () => {
  game = await startTestGame();
  config = game.get('ConfigMgr');
});

/**
 * Reads the log at the moment of the call, so call it after the lookup that should have failed.
 */
const errors = () => log.lines.filter(({ level }) => level === 'error').map(({ text }) => text);

// Each case pairs a parsed cell with the wanted value. In "point|5" the missing y becomes 0. In
// "stone|0" the minimum 0 is replaced by 1, and the missing maximum becomes 0, which means a fixed
// quantity. For 5.7 the fraction is about 0.7, so a draw of 0.69 rounds up to 6 and 0.71 leaves 5.
test('cells of tables are parsed into ranges, items, buffs, stages and conditions', () => {
  // Leaves out nothing: a missing quantity or params stays undefined, which `toEqual` treats like
  // an absent field.
  const item = (id: string, quantity?: number, params?: string) => ({ id, quantity, params });
  const cases: [unknown, unknown][] = [
    [cells.parseRange('circle|0|0|500'), { shape: 'circle', x: 0, y: 0, radius: 500 }],
    [cells.parseRange('rect|30|-75|140|150'), { shape: 'rect', x: 30, y: -75, width: 140, height: 150 }],
    [cells.parseRange('point|5'), { shape: 'point', x: 5, y: 0 }],
    [cells.parseRange(''), undefined],
    [cells.parseIds('a;b;'), ['a', 'b']],
    [cells.parseItems('stone_tech;3|boxKey;1'), [item('stone_tech', 3), item('boxKey', 1)]],
    [cells.parseItems(''), []],
    [cells.parseItems('gem:10', ':'), [item('gem', 10)]],
    [cells.parsePoolItem('exchangeCoin|46|55'), { id: 'exchangeCoin', min: 46, max: 55, params: undefined }],
    [cells.parsePoolItem('stone|0'), { id: 'stone', min: 1, max: 0, params: undefined }],
    [cells.parseSweepItem('stone_tech|5.7', () => 0.69), item('stone_tech', 6)],
    [cells.parseSweepItem('stone_tech|5.7', () => 0.71), item('stone_tech', 5)],
    [cells.parseSweepItem('stone_tech|0', () => 0), undefined],
    [cells.parseBuffs('a|b;2'), ['a', 'b', 'b']],
    [
      cells.parseStages('main|1;main|2'),
      [
        { stageType: 'main', stageIndex: 1 },
        { stageType: 'main', stageIndex: 2 },
      ],
    ],
    [
      cells.parseConditions('a:1|b:3'),
      [
        { id: 'a', level: 1 },
        { id: 'b', level: 3 },
      ],
    ],
    [cells.parseTablePath('hero/hero_1_level_config'), 'hero_1_level_config'],
    [
      [cells.parseTagReference('#ct_3|1'), cells.parseTagReference('ct')],
      ['ct_3|1', undefined],
    ],
  ];
  // Compares all cases in one assertion, so a failure shows every differing case and not just the
  // first.
  expect(cases.map(([found]) => found)).toEqual(cases.map(([, wanted]) => wanted));
});

test("stages have their rooms, and changing a returned list doesn't change the table", () => {
  // Stage numbers start at 1, so there is no entry 0. An unknown stage type has a highest stage of
  // 0 instead of undefined.
  expect([
    config.getMaxStageIndex('main'),
    config.getMaxStageIndex('nowhere'),
    0 in config.getAllMainStageConfig(),
  ]).toEqual([24, 0, false]);
  // Removes a room from the returned list. The second call must still give all five rooms, which
  // fails if the manager hands out its own array.
  config.getStageRoomList(2).pop();
  expect(config.getStageRoomList(2)).toEqual([
    'special_skill_1',
    'stage1_2_1',
    'stage1_2_3',
    'stage1_2_5',
    'stage1_2_6',
  ]);
  expect([config.getStageRoomList(99), config.getStageConfig(1, 'nowhere')]).toEqual([[], undefined]);
});

// Merging tables by id overwrites duplicates. Tables of 3 and 2 rows with one id in common would
// give 4 keys instead of 5, and the lengths would differ.
test('ids of attacks, buffs and summons never collide, because they share one index', () => {
  const sources = [tables.DamageEffectConfig, tables.BuffEffectConfig, tables.SummonEffectConfig];
  const count = sources.reduce((sum, table) => sum + Object.keys(table).length, 0);
  expect(Object.keys(config.AttackEffectConfig)).toHaveLength(count);
  expect(config.getAttackEffectConfig('no such effect')).toBeUndefined();
  // Compares the whole list of errors, so an error logged for another reason fails the test too.
  expect(errors()).toEqual(['Attack effect config error no such effect']);
});

test('rows at the edges of tables are found, and rows outside of them are handled', () => {
  // 0 and undefined are different answers: a known hero with degree 6 gives 0, an unknown hero
  // gives undefined.
  expect([config.getHeroDegreeConfig('test_hero_1', 6), config.getHeroDegreeConfig('nobody', 1)]).toEqual([
    0,
    undefined,
  ]);
  // A player level above the table gets the row of level 200, but level 0 gets no row. The limit
  // applies at the upper end only.
  expect([
    config.getHeroLevelConfig('test_hero_1', 1)?.level,
    config.getPlayerLevelConfig(9999)?.level,
    config.getPlayerLevelConfig(0),
  ]).toEqual([1, 200, undefined]);
  // Known states give the 1 or 0 of the table, while an unknown state on either side gives false.
  // `toEqual` tells 0 and false apart.
  expect([
    config.canChangeCharacterState('idle', 'run'),
    config.canChangeCharacterState('dead', 'idle'),
    config.canChangeCharacterState('asleep', 'idle'),
    config.canChangeCharacterState('idle', 'flying'),
  ]).toEqual([1, 0, false, false]);
  expect(config.getDailySignInRewardConfig(1)).toEqual([
    { id: 'equipment', quantity: 1, params: 'aRmoR_jIngLiNgWangzHikaI_1' },
  ]);
  expect(Object.keys(config.getHeroSkillConfig('test_hero_1'))).toContain('hero_ultskill_a1');
  expect(config.getUnitTechnologyLevelConfig('bless')?.length).toBeGreaterThan(0);
  expect(config.getBuildUnitRoomUnlockConfig('99')).toBeUndefined();
  // Checks only the named fields. `buffList` must be exactly empty, while `skillList` may hold
  // further skills.
  expect(config.getCharacterProperties('test_hero_1')).toMatchObject({
    roleId: 'test_hero_1',
    dodge: 0,
    buffList: [],
    skillList: expect.arrayContaining(['test_hero_1_attack_1']),
  });
});

// The exact list is expected, so a further offer that can't be found fails here by its id.
test("offers to lend a weapon that doesn't exist are left out", () => {
  const missing = Object.keys(tables.SpecialEventsConfig).filter((id) => !config.getSpecialEventsConfig(id));
  expect(missing).toEqual(['experienceEquipmentZGFree', 'experienceEquipmentHYFree']);
});

test('every table path in a cell leads to a table', () => {
  // Pairs each id with what was found, so a falsy second value means missing. For equipment it is
  // the number of levels, which makes an empty level table count as missing. A room needs both its
  // UI row and its level table.
  const isMissing: [string, unknown][] = [
    ...Object.keys(tables.EquipmentNewConfig).map((id): [string, unknown] => [
      id,
      config.getEquipmentLevelConfig(id)?.length,
    ]),
    ...Object.keys(tables.MainSceneUnitConfig).map((id): [string, unknown] => [id, config.getBuildUnitLevelConfig(id)]),
    ...Object.keys(tables.MainSceneUnitPublicConfig).map((id): [string, unknown] => [
      id,
      config.getUnitTechnologyLevelConfig(id),
    ]),
    ...Object.keys(tables.MainSceneRoomConfig).map((id): [string, unknown] => [
      id,
      config.getUnitRoomUiConfig(id) && config.getRoomFanRonLevelConfig(id),
    ]),
  ];
  expect(isMissing.filter(([, found]) => !found).map(([id]) => id)).toEqual([]);
});

// The mocked draws are used up in order: first the one that picks an entry, then the one for the
// quantity. A draw left over would be taken by the next roll and shift its result.
test('pools: the first entry includes the draw 0, and pools inside pools use the same random numbers', () => {
  const random = vi.spyOn(game.get('RandomMgr'), 'random');
  const roll = (pool: string, ...draws: number[]) => {
    for (const draw of draws) random.mockReturnValueOnce(draw);
    return config.randomPoolResult(pool, 'drop');
  };
  // The draws lie on both sides of each border. 0 to 500 picks the first entry, 501 to 1500 the
  // second and 1501 to 2000 the third. The last call shows the minimum and maximum of the chosen
  // entry, so the quantity it returns doesn't matter.
  const ranges = [0, 500, 501, 1500, 1501, 2000].map((draw) => {
    roll('gemLot', draw, 0);
    return random.mock.lastCall;
  });
  const [first, second, third] = [
    [20, 25],
    [26, 30],
    [31, 35],
  ].map((range) => ['drop', ...range]);
  expect(ranges).toEqual([first, first, second, second, third, third]);
  expect(random).toHaveBeenCalledWith('drop', 0, 2000);
  // Needs a third draw because the picked entry is itself a pool. The last draw, 30, comes back as
  // the quantity.
  expect(roll('dailyTreasureOther', 501, 1, 30)).toEqual({ id: 'rewardMaterial', quantity: 30, params: 'stone' });
  expect(roll('gem50', 1)).toEqual({ id: 'gem', quantity: 50, params: undefined });
  expect(roll('no such pool')).toBeUndefined();
});

test('sweeps: a festival includes its first day and not its last', () => {
  const ids = (day: number) => config.getSweepRewardList('main', 3, day).map(({ id }) => id);
  // The item appears from 20210208 to 20210225, so 20210226 is the excluded end.
  expect([20210207, 20210208, 20210225, 20210226].map((day) => ids(day).includes('bianpao'))).toEqual([
    false,
    true,
    true,
    false,
  ]);
});

test('sequences of random numbers continue after a restart', async () => {
  const random = game.get('RandomMgr');
  random.setSeedByKey('bTco', 0);
  // The order in the array matters: the draw moves the seed from 0 to 49297 before the seed is
  // read.
  expect([random.random('bTco', 0, 9), random.random('', 5), random.getSeedByKey('bTco')]).toEqual([2, 0, 49297]);
  // Asking for as many items as the list has returns them in order and uses no random number, so
  // the seed stays the same.
  const list = [1, 2, 3];
  expect(random.getRandomListByCount('bTco', list, 3)).toEqual(list);
  expect(random.getSeedByKey('bTco')).toBe(49297);
  // Gives the game a frame to store the seed. The four items are drawn after that, so the
  // restarted game must begin at the same seed and pick the same ones.
  await game.frames(1);
  const expected = random.getRandomListByCount('bTco', [1, 2, 3, 4, 5, 6, 7], 4);
  const again = await startTestGame({ storage: { ...game.storage } });
  expect(again.get('RandomMgr').getRandomListByCount('bTco', [1, 2, 3, 4, 5, 6, 7], 4)).toEqual(expected);
});

test('changing a returned list never changes the table, and names of built-in properties are no rows', () => {
  config.getCharacterProperties('enemy_beast_boar')!.buffList.push('enemyBuffAttack');
  config.getCharacterBuffList('enemy_beast_boar').push('enemyBuffAttack');
  expect(config.getCharacterProperties('enemy_beast_boar')!.buffList).toEqual([]);
  // Every plain object inherits `constructor`, so a lookup without a check for own keys would
  // return a function instead of undefined.
  expect([config.getItemConfig('constructor'), config.getStageDropList('constructor', 1)]).toEqual([
    undefined,
    undefined,
  ]);
});
