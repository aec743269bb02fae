// Plays an evening in the village: the calendar opens by itself, the player takes its rewards, watches a video for
// coins, and completes a daily task with it.
import { expect, test } from 'vitest';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { tables } from '../../src/tables';
import { UiPanel } from '../../src/ui/UiPanel';
import type { Play } from '../driver/Play';
import { enter, start } from '../start';
import { Fighter } from './Fighter';

const owned = () => ['coin', 'gem'].map((id) => Utils.getRootModel('ItemMgr')!.getItemQuantity(id));

/** Waits until the text is visible and no longer moves, then taps it. */
async function press(play: Play, what: string): Promise<void> {
  await play.until(() => play.find(what), 5, what);
  await play.seconds(0.5);
  await play.tap(what);
}

async function leave(play: Play): Promise<void> {
  const panel = director.root.children.findLast((node) => node.running && node.get(UiPanel))!;
  await play.tap(panel.findDeep('BtnClose')!);
  await play.until(() => !panel.running, 3);
}

test('a player signs in, takes the second reward and claims a daily task, by taps alone', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  // The lesson that opens the calendar is done.
  Utils.getRootModel('GuideMgr')!.setFlag('guide_bird', 1);
  Utils.loadSceneWithTransform('main', 'main');
  const [coins = 0, gems = 0] = owned();

  // Reward of the fourth day.
  await press(play, '100');
  await play.until(() => play.sees('道具详情'), 3);
  await play.seconds(0.5);
  await leave(play);

  await press(play, '领 取');
  await press(play, '确定');
  await play.until(() => play.sees('免费额外领取一份奖励？'), 5);
  await press(play, '领 取');
  await press(play, '确定');
  await play.seconds(2);
  expect(owned()).toEqual([coins + 2000, gems]);
  await leave(play);

  // Free coins are only offered when huts earn some.
  Utils.getRootModel('UnitCollectMgr')!.getAllUnitCollectVelocity = () => 40;
  await press(play, 'HUD/top/coin');
  await press(play, '领 取');
  await play.seconds(1);
  await press(play, 'HUD/side/bar/btn');
  await press(play, '任务');
  await press(play, '领取');
  await press(play, '确定');
  await play.seconds(2);
  expect(owned()).toEqual([coins + 3105, gems + 20]);
  await leave(play);
  expect(play.errors()).toEqual([]);
});

test('each daily task counts the actions that it asks for', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'battle');
  const manager = Utils.getRootModel;
  const tasks = manager('DailyTaskMgr')!;
  // Tests all tasks of the table instead of today's six.
  const list = Object.keys(tables.DailyTaskConfig);
  tasks.setDataByKey(
    'task_list',
    list.map((id) => ({ id, progress: 0, rewarded: 0 })),
  );
  // The video for more coins counts as the first one.
  expect(await new Fighter(play, { auto: true, coins: true }).fight()).toMatchObject({ result: 'won' });
  await play.until(() => director.scene === 'main');

  manager('ItemMgr')!.addItems([
    { id: 'coin', quantity: 1000 },
    { id: 'boxKey', quantity: 1 },
    { id: 'mineral3', quantity: 20 },
    { id: 'm_iron_1', quantity: 2 },
    { id: 'm_stone_red', quantity: 1 },
  ]);
  manager('HeroMgr')!.upgradeHero(manager('HeroMgr')!.curr_hero);
  const made = manager('ItemSynthesisMgr')!.synthesis(
    ['m_iron_1', 'm_iron_1', 'm_stone_red'].map((id) => ({ id, quantity: 1 })),
  );
  manager('EquipmentMgr')!.addEquipmentXp(made![0]!.params!, [{ id: 'mineral3', quantity: 20 }]);
  manager('TreasureBoxMgr')!.openBox('single', 'normal');
  const adventure = manager('AdventureMgr')!;
  adventure.getStageDataObj('main', 1)!.setDataValue('star', 3);
  adventure.startSweeping('main', 1);
  await play.later(adventure.getStageSweepingTotalTime('main', 1));
  adventure.claimStageSweepingReward('main', 1);
  tasks.claimTaskReward('passStage1');

  const progress = Object.fromEntries(list.map((id) => [id, tasks.getTaskProgress(id)]));
  const kills = progress.kill200!;
  expect(kills).toBeGreaterThan(20);
  expect(progress).toEqual({
    kill200: kills,
    kill400: kills,
    kill600: kills,
    passStage1: 1,
    passStage3: 1,
    sweep1: 1,
    upEquip1: 1,
    upHero1: 1,
    openBox3: 1,
    synthesis1: 1,
    video3: 1,
    task5: 1,
  });
});
