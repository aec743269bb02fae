// Simulates a phone that shows no advert, login or video, and reports no error either.
import { expect, test } from 'vitest';
import { ShopGemItem } from '../src/activities/shop/ShopGemItem';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import { UiMgr } from '../src/ui/UiMgr';
import { Newcomer } from './players/Newcomer';
import { AGREE, start } from './start';

const MAX_START_TIME = 60;
const MAX_WAIT = 30;
const FIGHTS = 3;

test('a phone that never answers delays a new player only briefly: at the start, in fights, at a revival and in the market', async () => {
  // The advert service only becomes ready after the game has stopped waiting.
  const init = [...Array<string>(18).fill('wait'), 'true'];
  // Each of these services gets the answer `wait`, which stands for a phone that stays silent.
  // `init` gives it 18 times before its 19th entry, `true`.
  const play = await start({ answers: { init, splash: 'wait', uid: 'wait', rewardVideo: 'wait' } });
  await play.tap(AGREE);
  await play.until(() => director.scene === 'battle', MAX_START_TIME);

  const gems = () => Utils.getRootModel('Economic')!.getResource('gem');
  const waits: number[] = [];
  const { frame } = play.machine;
  let waited = 0;
  // Wraps the machine's own `frame`, so that frames run by `play` through it are checked for
  // `VideoWait`. The original was taken off its object and needs `call` to get its `this` back.
  play.machine.frame = async (seconds) => {
    await frame.call(play.machine, seconds);
    const isWaiting = director.root.find('VideoWait') !== undefined;
    // A wait is recorded in the first frame without `VideoWait`, as seconds at 60 frames each: 90
    // frames give 1.5. One that is still open at the end isn't recorded.
    if (waited > 0 && !isWaiting) waits.push(waited / 60);
    waited = isWaiting ? waited + 1 : 0;
  };
  let ends = 0;
  let revivals = 0;
  GlobalEvent.on('ON_STAGE_END', () => ends++, waits);
  GlobalEvent.on('ON_HERO_REVIVE', () => revivals++, waits);
  const spends = { videos: true, coins: true, gems: true };
  const player = new Newcomer(play, { loses: new Set([2]), spends });
  Utils.getRootModel('ItemMgr')!.addItem('gem', 500);
  await player.live(() => ends >= FIGHTS && director.scene === 'main' && !director.root.find('TransformScene'));
  expect(revivals).toBe(1);
  // Also guards the next line: the maximum of an empty list is -Infinity, which would pass as a
  // short wait.
  expect(waits.length).toBeGreaterThan(FIGHTS);
  expect(Math.max(...waits)).toBeLessThan(MAX_WAIT);

  const before = gems();
  UiMgr.openPanel('ShopPanel', { zIndex: 5000 });
  await play.seconds(1);
  await play.tap(director.root.getAllBelow(ShopGemItem)[0]!.buyBtn.node);
  expect(gems()).toBeLessThan(before);
  expect(play.errors()).toEqual([]);
});
