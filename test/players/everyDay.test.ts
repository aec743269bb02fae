// A player who comes home in the evening: the calendar opens by itself, he takes all that it offers, watches one more video
// for coins, and finds that this was one of the day's tasks.
import { expect, test } from 'vitest';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { UiPanel } from '../../src/ui/UiPanel';
import type { Play } from '../driver/Play';
import { enter, start } from '../start';

const owned = () => ['coin', 'gem'].map((id) => Utils.getRootModel('ItemMgr')!.getItemQuantity(id));

/** He waits until he can read it, and until it stands still. */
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

test('by taps alone he signs in, does so once more, and claims a task', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  // The lesson that opens the calendar is behind him.
  Utils.getRootModel('GuideMgr')!.setFlag('guide_bird', 1);
  Utils.loadSceneWithTransform('main', 'main');
  const [coins = 0, gems = 0] = owned();

  await press(play, '领 取');
  await press(play, '确定');
  await play.until(() => play.sees('免费额外领取一份奖励？'), 5);
  await press(play, '领 取');
  await press(play, '确定');
  await play.seconds(2);
  expect(owned()).toEqual([coins + 2000, gems]);
  await leave(play);

  await press(play, 'HUD/top/coin');
  await press(play, '领 取');
  await play.seconds(1);
  await press(play, 'HUD/side/btn');
  await press(play, '任务');
  await press(play, '领取');
  await press(play, '确定');
  await play.seconds(2);
  expect(owned()).toEqual([coins + 2105, gems + 20]);
  await leave(play);
  expect(play.errors()).toEqual([]);
}, 60_000);
