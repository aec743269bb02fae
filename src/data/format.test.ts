// Saved games live longer than versions of the program. The texts below were written by the first one: every later one
// reads them and, when nothing has happened, writes them again to the letter. Whoever adds a module adds its text;
// one of another folder is also given to `startTestGame`.
import { expect, test } from 'vitest';
import { Define } from '../core/Define';
import { EncryptUtils } from '../core/EncryptUtils';
import { Base62 } from './Base62';
import { startTestGame } from './testGame';

const ACCOUNT = 'Moss5folk7Save01';
const WRITTEN = 1767585600;

const MODULES = {
  TimeMgr: '[1794,1788,12373100892,1700,[141822443],1723,1724]',
  RandomMgr: '[1745,1739,12373100940,1748,[["bTco",784854],["stop",1807]]]',
  RedeemCodeMgr: '[1889,1883,12373101084,1892,["春节快乐"],["7"],1923]',
  PlayerMgr: '{"0":3,"1":1,"2":1767585600,"3":0,"4":"1234","5":{"wx1":1},"6":[2304,"043u"],"7":[2354,"3k0a"]}',
  PlayerSetting: '{"0":3,"1":1,"2":1767585600,"3":0,"4":{"x":100,"y":200.5},"5":1.5,"6":1,"7":0,"8":2}',
};

test('a save of the first version is read and written again', async () => {
  const entries = Object.entries(MODULES).map(([name, text]) => [`${ACCOUNT}_${name}`, text]);
  const storage = { miniAccount: ACCOUNT, [`${ACCOUNT}-dataVersion`]: String(WRITTEN), ...Object.fromEntries(entries) };
  const game = await startTestGame({ now: WRITTEN * 1000, storage: { ...storage } });

  for (const name of Object.keys(MODULES)) {
    const module = game.get('DataMgr').getModule(name)!;
    const common = ['data_version', 'module_version', 'timestamp', 'is_locked'].map((key) => module.getDataByKey(key));
    expect([name, ...common]).toEqual([name, 3, 1, WRITTEN, 0]);
  }
  const random = game.get('RandomMgr');
  expect([random.getSeedByKey('bTco'), random.getSeedByKey('stop')]).toEqual([111870, 5]);
  const [time, codes] = [game.get('TimeMgr'), game.get('RedeemCodeMgr')];
  expect([time.getPlayDateList(), time.getDataByKey('day_count'), time.getDataByKey('last_server_time')]).toEqual([
    [20260105],
    1,
    0,
  ]);
  expect([codes.isCodeRewarded('春节快乐'), codes.isTypeRewarded('7'), codes.getDataByKey('rewarded_count')]).toEqual([
    1, 1, 1,
  ]);
  const { level, exp, qq_group, excitation_list } = game.get('PlayerMgr');
  expect({ level, exp, qq_group, excitation_list }).toEqual({
    level: 4,
    exp: 10,
    qq_group: '1234',
    excitation_list: { wx1: 1 },
  });
  // All different, or fields could change places unnoticed.
  expect(game.get('PlayerSetting')).toMatchObject({
    ult_btn_pos: { x: 100, y: 200.5 },
    ult_btn_scale: 1.5,
    hide_joy_stick: 1,
    hide_damage_num: 0,
    attackAI: 2,
  });

  game.get('DataMgr').saveAllModuleData();
  expect(game.storage).toMatchObject(storage);
});

test('the keys that bend the numbers never change', async () => {
  const modules = Object.entries((await startTestGame()).get('DataMgr').moduleList);
  expect(
    Object.fromEntries(modules.map(([name, { moduleEncodeKey }]) => [name, moduleEncodeKey])),
  ).toMatchInlineSnapshot(`
    {
      "PlayerMgr": 74,
      "PlayerSetting": 29,
      "RandomMgr": 11,
      "RedeemCodeMgr": 29,
      "TimeMgr": 5,
    }
  `);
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
  expect([EncryptUtils.encodeInt(0, 0), EncryptUtils.encodeInt(1000, 123), EncryptUtils.encodeInt(7)]).toEqual([
    1013, 8900, 1526,
  ]);
  expect(Base62.parseBase62(12345678901)).toMatchInlineSnapshot(`"yzb4Ab"`);
});
