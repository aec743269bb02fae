// Backward compatibility of the save format: these records were written by the first version, and every later one must
// read them and write them back unchanged. A new module adds its record here; one of this folder also adds it to
// `SAVED` in `testGame.ts`.
import { expect, test } from 'vitest';
import { startTestGame } from '../../test/help/testGame';
import { classesOfActivities } from '../activities/activities.names';
import { classesOfAdventure } from '../adventure/adventure.names';
import { classesOfBase } from '../base/base.names';
import { Define } from '../core/Define';
import { EncryptUtils } from '../core/EncryptUtils';
import { classesOfItems } from '../items/items.names';
import { Base62 } from './Base62';
import type { DataModule } from './DataModule';
import { NewDataModule } from './NewDataModule';

/**
 * Part of every storage key of the save, so records are found only under this account.
 */
const ACCOUNT = 'Moss5folk7Save01';
/**
 * In seconds, while the clock of the test game takes milliseconds. Both tests start the game at
 * exactly this moment. Times in the records count back from it: `WRITTEN - 60` is the 1767585540
 * in the text of `Energy`.
 */
const WRITTEN = 1767585600;
/** 1, 2 and 3 as encoded by `quickEncodeInt`. */
const [ENCODED_1, ENCODED_2, ENCODED_3] = [6379, 2373, 2117];

/** All saved managers outside this folder. */
const { ItemMgr: _, ...items } = classesOfItems;
/**
 * `ItemMgr` and `GotoMgr` are taken out because they have no record below, and the comparison of
 * names would otherwise demand one.
 */
const { GotoMgr: __, ...activities } = classesOfActivities;
/**
 * Also passed to the test game, which has to create these managers before their records can be
 * checked.
 */
const managers = { ...items, ...classesOfBase, ...activities, ...classesOfAdventure };

/**
 * Two layouts occur. Some modules save an array by position, others an object whose keys are the
 * positions. Both begin with `data_version`, `module_version`, `timestamp` and `is_locked`,
 * followed by the module's own fields. The same timestamp is 12373100892 for `TimeMgr` and
 * 12373100940 for `RandomMgr`, because each module encodes numbers with its own key.
 */
const MODULES = {
  TimeMgr: '[1794,1788,12373100892,1700,[141822443],1723,1724]',
  RandomMgr: '[1745,1739,12373100940,1748,[["bTco",784854],["stop",1807]]]',
  RedeemCodeMgr: '[1889,1883,12373101084,1892,["春节快乐"],["7"],1923]',
  PlayerMgr: '{"0":3,"1":1,"2":1767585600,"3":0,"4":"1234","5":{"wx1":1},"6":[2304,"043u"],"7":[2354,"3k0a"]}',
  PlayerSetting: '{"0":3,"1":1,"2":1767585600,"3":0,"4":{"x":100,"y":200.5},"5":1.5,"6":1,"7":0,"8":2}',
};

/**
 * Records of the managers of other folders, with their saved text. All values differ, so that swapped fields are
 * noticed.
 */
const OTHER_MODULES: Record<string, [record: Record<string, unknown>, text: string]> = {
  Economic: [{ coin: 180, gem: 12 }, '{"0":3,"1":1,"2":1767585600,"3":0,"4":[3032,"xdb2"],"5":[1864,"29al"]}'],
  Energy: [
    { energy: 35, timer_start_time: WRITTEN - 60, daily_exchange_times_gem: 1, daily_exchange_times_video: 2 },
    '{"0":3,"1":3,"2":1767585600,"3":0,"4":[2049,"2bkh"],"5":1767585540,"6":1,"7":2}',
  ],
  WarehouseMgr: [
    {
      item_list: [
        { id: 'wood', quantity: 20, params: null },
        { id: 'mineral2', quantity: 3, params: 'UpgradeWorth;100' },
      ],
    },
    '[2201,2195,12373101396,2204,[["wood",2360,null],["mineral2",2249,"UpgradeWorth;100"]]]',
  ],
  HeroMgr: [
    {
      curr_hero: 'test_hero_1',
      hero_list: {
        test_hero_1: {
          level: 5,
          degreeLevel: 1,
          equipments: { weapon: 'e_2', shild: null },
          skill: 'hero_ultskill_a2',
        },
      },
      maxFightPoint: 1005,
    },
    '{"0":3,"1":2,"2":1767585600,"3":0,"4":"test_hero_1","5":{"test_hero_1":{"level":5,"degreeLevel":1,"equipments":{"weapon":"e_2","shild":null},"skill":"hero_ultskill_a2"}},"6":[8871,"4ndj"]}',
  ],
  ULTSkillMgr: [
    { skill_item: { hero_ultskill_a2: 1 } },
    '{"0":3,"1":1,"2":1767585600,"3":0,"4":{"hero_ultskill_a2":1}}',
  ],
  EquipmentMgr: [
    { unique_id: 2, equipment_list: { e_2: { equipmentId: 'swoRD_IROn_1', level: 3, exp: 15 } } },
    '{"0":3,"1":1,"2":1767585600,"3":0,"4":2,"5":{"e_2":{"equipmentId":"swoRD_IROn_1","level":3,"exp":15}}}',
  ],
  EquipmentGemMgr: [
    {
      gem_list: { eg_2: { gemId: 'test_gem3' } },
      gem_id: 2,
      equipment_gem_list: { e_2: { gemList: ['test_gem'], gemLockList: [1] } },
    },
    '{"0":3,"1":1,"2":1767585600,"3":0,"4":{"eg_2":{"gemId":"test_gem3"}},"5":2,"6":{"e_2":{"gemList":["test_gem"],"gemLockList":[1]}}}',
  ],
  ItemSynthesisMgr: [
    { fomula_list: ['weapon_1', 'weapon_2'] },
    '[1993,1994,12373101188,1996,[["weapon_1","xro6"],["weapon_2","8nyw"]]]',
  ],
  NewUnitMgr: [
    {
      curr_index: 1,
      room_data: [
        {
          room_id: '1',
          create_time: WRITTEN - 5000,
          popul: 2,
          max_popul: 5,
          online_time: WRITTEN,
          offline_time: 0,
          units: [{ index: '2', unit_id: 'kindWoodBuilding1', start_time: 0, level: 3, state: 1 }],
        },
      ],
    },
    '[2153,2147,12373101348,2156,2171,[["1",12373066380,2202,2231,12373101404,2212,[["2","kindWoodBuilding1",2236,2265,2259]]]]]',
  ],
  UnitCollectMgr: [
    { collect_data: [{ room_id: '1', unit_id: '2', start_time: WRITTEN - 2 }] },
    '[2417,2411,12373101612,2420,[["1","2",12373101630]]]',
  ],
  NewTechnologyMgr: [
    { tech: [{ room_id: '1', tech_arr: [{ tech_id: 'main-bless', level: 2, start_time: 0 }] }] },
    '[2297,2291,12373101492,2300,[["1",[["main-bless",2338,2332]]]]]',
  ],
  NewWorkShopBuildMgr: [
    {
      work_shop_list: [
        {
          work_shop_id: '22',
          start_time: WRITTEN - 50,
          pickaxe_List: ['pickaxe1', 'pickaxe2'],
          reward_List: [{ reward_id: 'pickaxe3', reward_quantity: 4 }],
        },
      ],
    },
    '[2033,2027,12373101228,2036,[["22",12373100902,[["pickaxe1","n3tf"],["pickaxe2","y045"]],[["pickaxe3",2104]]]]]',
  ],
  MiningBuildMgr: [
    {
      mining_list: [
        {
          mining_id: '21',
          mining_start_time: WRITTEN - 40,
          mining_pickaxe_id: 'pickaxe2',
          previous_pickaxe_id: 'pickaxe1',
        },
      ],
    },
    '[2129,2123,12373101324,2132,[["21",12373101068,"pickaxe2","pickaxe1"]]]',
  ],
  GuideMgr: [
    { main_step: 'new_guide_tech_6', flag_list: { new_guide_battle: 1 } },
    '{"0":3,"1":1,"2":1767585600,"3":0,"4":"new_guide_tech_6","5":{"new_guide_battle":1}}',
  ],
  GrowAimMgr: [
    {
      aim_list: [
        { id: 'collect_coin', progress: 3, reward_state: 2, is_tipped: 1 },
        { id: 'bless_20', progress: 7, reward_state: 0, is_tipped: 0 },
      ],
    },
    '[1841,1835,12373101036,1844,[["collect_coin",1881,1882,1883],["bless_20",1917,1876,1884]]]',
  ],
  ExtraRewardMgr: [
    { video_reward_times: 3, video_total_times: 9, share_reward_times: 1, share_total_times: 2 },
    '[2081,2082,12373101276,2084,2113,2163,2115,2130]',
  ],
  DailySigninMgr: [
    {
      daily_signin_index: ENCODED_2,
      signed_index: ENCODED_3,
      signed_count: ENCODED_1,
      isDoubleRewarded: 0,
      signed_days: [2],
    },
    '{"0":3,"1":1,"2":1767585600,"3":0,"4":[18991,"jd3o"],"5":[17207,"342l"],"6":[47049,"pi8o"],"7":[2404,"04hi"],"8":[2]}',
  ],
  DailyTaskMgr: [
    {
      task_list: [
        { id: 'kill400', progress: 120, rewarded: 0 },
        { id: 'sweep1', progress: 2, rewarded: 1 },
      ],
    },
    '[1953,1947,12373101148,1956,[["kill400",2812,1980],["sweep1",1994,1995]]]',
  ],
  ManualCollectionMgr: [{ consumeTotalCount: 45 }, '{"0":3,"1":3,"2":1767585600,"3":0,"4":[2759,"3yww"]}'],
  ShopMgr: [
    {
      videoTimes: { gem_1: 1 },
      daily_video_times: ENCODED_3,
      video_Rewarded_Times: { gem_2: 2 },
      purchasedRecord: { 4: 1 },
      last_Refresh_Time_Index: ENCODED_2,
      last_reward_time: { gem_2: WRITTEN - 90 },
      exchange_coin_num: 6,
      exchange_coin_time: WRITTEN - 70,
      shop_random_seed: 111870,
    },
    '{"0":3,"1":4,"2":1767585600,"3":0,"4":{"gem_1":1},"5":[17127,"l64z"],"6":{"gem_2":2},"7":{"4":1},"8":[18943,"8lji"],"9":{"gem_2":1767585510},"10":[2390,"04bn"],"11":[12373101066,"dwxn"],"12":[785454,"v9zp"]}',
  ],
  TreasureBoxMgr: [
    {
      box_open_count: { normal: 11, super: 1 },
      box_normal_free_time: WRITTEN - 80,
      box_normal_free_times: 4,
      box_rare_free_time: WRITTEN - 85,
      box_rare_free_times: 3,
    },
    '{"0":3,"1":1,"2":1767585600,"3":0,"4":{"normal":11,"super":1},"5":[12373100980,"lly2"],"6":[2376,"04bl"],"7":[12373100961,"dww2"],"8":[2385,"04da"]}',
  ],
  StoryMgr: [{ times_list: { story_1: 2 } }, '{"0":3,"1":1,"2":1767585600,"3":0,"4":{"story_1":2}}'],
  GameConditionMgr: [{}, '{"0":3,"1":1,"2":1767585600,"3":0}'],
  UiUnlockMgr: [{}, '{"0":3,"1":1,"2":1767585600,"3":0}'],
  AdventureMgr: [
    {
      curr_stage: 2,
      experience_cd: 3,
      main_stage_data: [
        { record: 0, sweeping_start_time: 0, star: 0, reward_state: 0, rescue_count: 0 },
        { record: 4, sweeping_start_time: WRITTEN - 30, star: 3, reward_state: 1, rescue_count: 2 },
      ],
    },
    '[2345,2339,12373101540,2348,2370,2385,[[2372,2380,2388,2396,2404],[2408,12373101378,2417,2411,2426]]]',
  ],
  StageMgr: [{ stage_temp_data: '{"stageIndex":2}' }, '{"0":3,"1":1,"2":1767585600,"3":0,"4":"{\\"stageIndex\\":2}"}'],
  TCOMgr: [
    { interval_list: { tco_skill_AttackUp: 3 }, stage_free_times: 1 },
    '{"0":3,"1":1,"2":1767585600,"3":0,"4":{"tco_skill_AttackUp":3},"5":[2410,"04rv"]}',
  ],
};

// Reading alone would not notice a field that is decoded and encoded with the same mistake, and
// writing alone would not notice swapped values. So the test checks the decoded values first and
// the saved text afterwards.
test('the modules of this folder read a save of the first version and write it back unchanged', async () => {
  const storage = saved(MODULES);
  // The game gets a copy, so `storage` keeps the original texts for the comparison at the end.
  const game = await startTestGame({ now: WRITTEN * 1000, storage: { ...storage } });

  for (const name of Object.keys(MODULES)) {
    const module = game.get('DataMgr').getModule(name)!;
    // These four fields come first in every record, whichever layout the module uses.
    const common = ['data_version', 'module_version', 'timestamp', 'is_locked'].map((key) => module.getDataByKey(key));
    // The name is part of the compared array only so that a failure tells which module it was.
    expect([name, ...common]).toEqual([name, 3, 1, WRITTEN, 0]);
  }
  const random = game.get('RandomMgr');
  // Each key has its own seed, stored as a pair of name and encoded number: 784854 is read as
  // 111870, and 1807 as 5.
  expect([random.getSeedByKey('bTco'), random.getSeedByKey('stop')]).toEqual([111870, 5]);
  const [time, codes] = [game.get('TimeMgr'), game.get('RedeemCodeMgr')];
  // The clock stands on the day of the save, so the start adds no second date and the day count
  // stays 1.
  expect([time.getPlayDateList(), time.getDataByKey('day_count'), time.getDataByKey('last_server_time')]).toEqual([
    [20260105],
    1,
    0,
  ]);
  // The answers are the numbers 1, not true, and `toEqual` would notice the difference.
  expect([codes.isCodeRewarded('春节快乐'), codes.isTypeRewarded('7'), codes.getDataByKey('rewarded_count')]).toEqual([
    1, 1, 1,
  ]);
  // Reads the fields through the manager's properties, as the game does, and not through
  // `getDataByKey`. The level and experience are stored as encoded pairs and must arrive here as
  // plain numbers.
  const { level, exp, qq_group, excitation_list } = game.get('PlayerMgr');
  expect({ level, exp, qq_group, excitation_list }).toEqual({
    level: 4,
    exp: 10,
    qq_group: '1234',
    excitation_list: { wx1: 1 },
  });
  // All values differ, so that swapped fields are noticed.
  expect(game.get('PlayerSetting')).toMatchObject({
    ult_btn_pos: { x: 100, y: 200.5 },
    ult_btn_scale: 1.5,
    hide_joy_stick: 1,
    hide_damage_num: 0,
    attackAI: 2,
  });

  game.get('DataMgr').saveAllModuleData();
  // Storage may hold further entries, such as those of modules without a record here. The listed
  // ones are strings, so they must be equal to the last character, including the order of keys.
  expect(game.storage).toMatchObject(storage);
});

test('the modules of all other folders read a save of the first version and write it back unchanged', async () => {
  // The records of this folder are included, so the other managers start next to an existing
  // player and not a new one.
  const storage = saved({
    ...MODULES,
    ...Object.fromEntries(Object.entries(OTHER_MODULES).map(([name, [, text]]) => [name, text])),
  });
  // With the clock at the moment of the save no time has passed, so timers and daily values have
  // no reason to change before the text is compared.
  const game = await startTestGame({ now: WRITTEN * 1000, storage: { ...storage } }, managers);

  // Keeps the records complete: a manager added to one of the folders without a record here fails
  // at this line, as does a record without a manager.
  expect(Object.keys(OTHER_MODULES).sort()).toEqual(Object.keys(managers).sort());
  for (const [name, [record]] of Object.entries(OTHER_MODULES)) {
    const module = game.get('DataMgr').getModule(name) as DataModule | NewDataModule;
    // The two base classes hold their data differently: `NewDataModule` in an object that returns
    // plain values, `DataModule` in a list that `plain` has to decode. The expected module version
    // is asked from the module because it varies, such as 3 for `Energy` and 4 for `ShopMgr`.
    expect([name, module instanceof NewDataModule ? module.dataObj!.getValue() : plain(module)]).toEqual([
      name,
      { data_version: 3, module_version: module.getModuleVersion(), timestamp: WRITTEN, is_locked: 0, ...record },
    ]);
  }
  const [signin, shop] = [game.get('DailySigninMgr'), game.get('ShopMgr')];
  // These fields are encoded twice. The record above holds 2373 for the sign-in index even after
  // the module's own decoding, and the getter turns that into 2. In the same way 2117 becomes 3
  // video views.
  expect([signin.getDailySignInIndex(), signin.isDailySignIn(), shop.getDailyVideoTimes()]).toEqual([2, true, 3]);

  game.get('DataMgr').saveAllModuleData();
  // Catches changes made during loading as well: a manager that fills in or corrects a value at
  // the start would write a different text.
  expect(game.storage).toMatchObject(storage);
});

/** The fields by name, with integers decoded. */
function plain(module: DataModule): Record<string, unknown> {
  // An encoded integer is a pair of a number and a text, like the `[2049,"2bkh"]` that stands for
  // energy 35. Lists such as `[2]` and plain numbers fail the test and are returned as they are.
  const isEncoded = (value: unknown) => Array.isArray(value) && value.length === 2 && typeof value[1] === 'string';
  // The index of a name in `keyList` is its position in the data and so in the save. Moving or
  // inserting a name shifts the fields after it, which then read the values of their neighbours.
  return Object.fromEntries(
    module.keyList.map((name, position) => {
      const value = module._data[position];
      return [name, isEncoded(value) ? module.getIntData(name as never) : value];
    }),
  );
}

/**
 * Builds the storage of one account: `miniAccount` names it, and its records are stored under the
 * account, an underscore and the module name. The data version uses a hyphen instead and is text,
 * since storage holds strings.
 */
function saved(modules: Record<string, string>): Record<string, string> {
  const entries = Object.entries(modules).map(([name, text]) => [`${ACCOUNT}_${name}`, text]);
  return { miniAccount: ACCOUNT, [`${ACCOUNT}-dataVersion`]: String(WRITTEN), ...Object.fromEntries(entries) };
}

// The keys aren't part of the save. With a different key, numbers in existing saves would be
// decoded wrongly, so a difference here calls for restoring the key and not for updating the
// snapshot.
test('the keys that encode numbers in saved games never change', async () => {
  // Takes the keys from the running modules, so it covers the value each one really uses. Keys
  // needn't be unique: `PlayerSetting` and `RedeemCodeMgr` both have 29.
  const modules = Object.entries((await startTestGame({}, managers)).get('DataMgr').moduleList);
  expect(
    Object.fromEntries(modules.map(([name, { moduleEncodeKey }]) => [name, moduleEncodeKey])),
  ).toMatchInlineSnapshot(`
    {
      "AdventureMgr": 86,
      "DailySigninMgr": 89,
      "DailyTaskMgr": 37,
      "Economic": 13,
      "Energy": 17,
      "EquipmentGemMgr": 7,
      "EquipmentMgr": 31,
      "ExtraRewardMgr": 53,
      "GameConditionMgr": 67,
      "GrowAimMgr": 23,
      "GuideMgr": 61,
      "HeroMgr": 19,
      "ItemSynthesisMgr": 42,
      "ManualCollectionMgr": 97,
      "MiningBuildMgr": 59,
      "NewTechnologyMgr": 80,
      "NewUnitMgr": 62,
      "NewWorkShopBuildMgr": 47,
      "PlayerMgr": 74,
      "PlayerSetting": 29,
      "RandomMgr": 11,
      "RedeemCodeMgr": 29,
      "ShopMgr": 79,
      "StageMgr": 101,
      "StoryMgr": 73,
      "TCOMgr": 103,
      "TimeMgr": 5,
      "TreasureBoxMgr": 83,
      "ULTSkillMgr": 3,
      "UiUnlockMgr": 71,
      "UnitCollectMgr": 95,
      "WarehouseMgr": 68,
    }
  `);
  // This table covers only some of the modules, and one name differs: its entry `WorkShopBuildMgr`
  // has the 47 that `NewWorkShopBuildMgr` uses above.
  expect(Define.MODULE_ENCRYPT_KEY).toMatchInlineSnapshot(`
    {
      "AdventureMgr": 86,
      "DailyTaskMgr": 37,
      "EquipmentMgr": 31,
      "ExtraRewardMgr": 53,
      "GrowAimMgr": 23,
      "HeroMgr": 19,
      "ItemSynthesisMgr": 42,
      "NewTechnologyMgr": 80,
      "NewUnitMgr": 62,
      "PlayerMgr": 74,
      "RandomMgr": 11,
      "TimeMgr": 5,
      "UnitCollectMgr": 95,
      "WarehouseMgr": 68,
      "WorkShopBuildMgr": 47,
    }
  `);
  // Fixes the encoding itself, since the right keys are of no use if the calculation changes. Zero
  // with key 0 still gives 1013, and the last case covers a call without a key.
  expect([EncryptUtils.encodeInt(0, 0), EncryptUtils.encodeInt(1000, 123), EncryptUtils.encodeInt(7)]).toEqual([
    1013, 8900, 1526,
  ]);
  // The number is larger than 32 bits can hold, so a conversion that used bitwise operators would
  // cut it off and give another text. The result also fixes the order of the digits.
  expect(Base62.parseBase62(12345678901)).toMatchInlineSnapshot(`"yzb4Ab"`);
});
