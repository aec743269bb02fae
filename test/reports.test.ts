// Tests the events reported to the chat app, from the first fight and from an evening in the village.
import { expect, test } from 'vitest';
import { setPlayer } from '../gallery/samples/parts/samplePlayer';
import { startGame } from '../src/boot/startGame';
import { Define } from '../src/core/Define';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { log } from '../src/engine/log';
import { OPEN_ID } from '../src/platform/pretend/PretendPromotion';
import { useChatApp } from '../src/platform/pretend/useChatApp';
import { UiMgr } from '../src/ui/UiMgr';
import { startHeadless } from './driver/headless';
import { Fighter } from './players/Fighter';
import { enter } from './start';

/**
 * The pretend chat app is set up before the game starts, so that the reports made during loading
 * are collected too. `events` filters the list anew at each call, and so includes reports made
 * after `open` has returned.
 */
function open() {
  const app = useChatApp({ rewardVideo: 'finish' });
  const play = startHeadless(startGame, { storage: { yinsi_agree: 'true' } });
  const events = (name: string) =>
    app.reports.filter((report) => report.name === name).map(({ parameters }) => parameters);
  return { app, play, events };
}

test("a new player's first fight reports its start, the choices, the guide and the end", async () => {
  const { play, events } = open();
  await enter(play, 'battle');
  await new Fighter(play).fight();
  await play.seconds(1);
  const hero = { role_id: Define.DEFAULT_HERO, role_lev: 1 };
  const stage = { play_type: '探索关卡', stage_id: 1 };
  // The array has one entry, so a second start report would fail the test, while
  // `objectContaining` lets further parameters pass. The same goes for the end and the passed
  // stage below.
  expect(events('gt_start_play')).toEqual([expect.objectContaining({ ...stage, ...hero, room_id: 0, is_continue: 0 })]);
  expect(events('gt_end_play')).toEqual([
    expect.objectContaining({ ...stage, ...hero, battle_result: '成功', duration: expect.any(Number) }),
  ]);
  expect(events('gt_stage_pass')).toEqual([expect.objectContaining({ ...stage, ...hero, playdays: 1 })]);
  const choices = events('gt_item_select').map(({ select_type }) => select_type);
  expect(choices).toContain('特性选择');
  expect(choices).toContain('技能选择');
  // The first three steps must come in this order. The set drops repeated names, so equal sizes
  // mean that no step was reported twice.
  const steps = events('gt_guide').map(({ guide_name }) => guide_name);
  expect(steps.slice(0, 3)).toEqual(['load_game', 'load_over', 'new_guide_start_battle_skill_1']);
  expect(new Set(steps).size).toBe(steps.length);
});

test('each action in the village is reported once, without personal data', async () => {
  const { app, play } = open();
  await enter(play, 'main');
  // Has just what the actions below use up or ask for: two `m_iron_1` and one `m_stone_red` for
  // the synthesis, a `pickaxe1` for the mine, and a goal that can be claimed.
  setPlayer({
    items: { coin: 1e6, gem: 100, m_iron_1: 2, m_stone_red: 1, stone_tech: 9, pickaxe1: 1 },
    village: { 1: { level: 1 }, 24: { level: 1 } },
    goals: [['collect_coin', 1, 0]],
  });
  expect(app.reports.map(({ parameters }) => parameters.guide_name)).toEqual(['load_game', 'load_over', 'enter_game']);
  // Empties the same array that `app` collects in, so the comparison at the end covers only the
  // actions from here on.
  app.reports.length = 0;
  const building = Utils.getRootModel('NewUnitMgr')!.getLogicUnit('2')!;

  building.build({});
  // Time must pass between building and upgrading, and again before the next actions, because each
  // step starts from the finished one before.
  await play.later(60);
  building.upgrade({});
  await play.later(600);
  await play.seconds(2);
  Utils.getRootModel('HeroMgr')!.upgradeHero(Define.DEFAULT_HERO);
  // The same iron is given as two entries of one piece each, not as one entry with quantity 2.
  Utils.getRootModel('ItemSynthesisMgr')!.synthesis([
    { id: 'm_iron_1', quantity: 1 },
    { id: 'm_iron_1', quantity: 1 },
    { id: 'm_stone_red', quantity: 1 },
  ]);
  Utils.getRootModel('NewTechnologyMgr')!.onTechnologyUpgrade('kindWood', 'auto_cut');
  await play.later(3600);
  await play.seconds(1);
  Utils.getRootModel('MiningBuildMgr')!.startMining('pickaxe1', '21');
  Utils.getRootModel('GrowAimMgr')!.claimGrowAimReward('collect_coin');
  UiMgr.openPanel('ExchangeEnergyPanel');
  await play.seconds(1);
  // `open` lets reward videos finish, which is why `gt_ad_show_end` is expected with the result
  // `success`.
  Utils.getRootModel('ExtraRewardMgr')!.getExtraReward({
    rewardMode: Define.EXTRA_REWARD_MODE.VIDEO,
    rewardScene: 'free_energy',
  });
  await play.seconds(1);
  // Fights and panels are replaced by their events.
  for (let i = 0; i < 2; i++) GlobalEvent.emit('START_GAME');
  GlobalEvent.emit('WORK_SHOP_START_MAKE', 'pickaxe2');
  // Shows how the event is translated: `stageIndex` 3 becomes `stage_id` 3, `stageRecord` 2
  // becomes `room_id` 2, and `main` becomes the same `play_type` as in the first fight.
  GlobalEvent.emit('ON_BATTLE_REVIVE', { method: '视频', stageType: 'main', stageIndex: 3, stageRecord: 2 });
  for (const event of ['FUNCTION_BTN_SHOW', 'FUNCTION_BTN_CLICK'] as const) GlobalEvent.emit(event, 'GemFree');
  // The chat app has no names for these.
  GlobalEvent.emit('FUNCTION_BTN_CLICK', 'Nowhere');
  GlobalEvent.emit('ON_VIDEO_BTN_SHOW', 'refresh_skill_tco');

  const hut = { unit_id: '2kindWoodBuilding1', building_name: '小木屋' };
  const place = { ad_position: 'free_energy', ad_position_type: '兑换体力' };
  const button = { page_id: 1, button_id: 5, button_name: '商店免费钻石' };
  // Compares the whole list, so order, number and exact parameters all count. START_GAME was
  // emitted twice but may appear only once, and the two events without a name must not appear at
  // all. An additional parameter, such as an account, would fail here too.
  expect(app.reports.map(({ name, parameters }) => [name, parameters])).toEqual([
    ['gt_build_building', { ...hut, playdays: 1 }],
    ['gt_upgrade_build', { ...hut, building_level: 2, playdays: 1 }],
    ['gt_levelup', { role_id: Define.DEFAULT_HERO, aflev: 2, playdays: 1 }],
    ['gt_synthesis', { synthesis_id: 'swoRD_IROn_1_1', item_id: 'ownedEquipment', item_name: '铁剑' }],
    ['gt_tech_upgrade', { tech_id: 'auto_cut', tech_name: '自动收集', tech_level: 1, playdays: 1 }],
    ['gt_mine', { tool_id: 'pickaxe1' }],
    ['gt_target_complete', { target_id: 'collect_coin', target_name: '收取1次金币', playdays: 1 }],
    ['gt_ad_button_show', place],
    ['gt_ad_show', place],
    ['gt_ad_show_end', { ...place, result: 'success' }],
    ['gt_guide', { guide_id: 3, guide_name: 'click_start_game' }],
    ['gt_make', { tool_id: 'pickaxe2' }],
    ['gt_revive', { play_type: '探索关卡', stage_id: 3, room_id: 2, method: '视频' }],
    ['gt_all_button_show', button],
    ['gt_all_button_click', button],
  ]);
  // The account has to be set, or the search below would say nothing about it.
  const { account } = Utils.getRootModel('DataMgr')!;
  expect(account).not.toBe('');
  // The reports are covered by the exact comparison above; this looks through the game's own log
  // for the account and the open id.
  for (const secret of [account, OPEN_ID]) expect(log.lines.filter(({ text }) => text.includes(secret))).toEqual([]);
});
