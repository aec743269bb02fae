/*
 * Boots the whole game headless with different stored data and phone answers, and checks where the
 * player ends up and what he sees. Most tests call `start` for a fresh machine and then `enter` to
 * play into a scene. Handing the stored entries of one game to the next `start` simulates closing
 * and reopening it. The last test instead compares a scripted first start headless and in a real
 * browser.
 */
import { describe, expect, it } from 'vitest';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import { log } from '../src/engine/log';
import { UiMgr } from '../src/ui/UiMgr';
import { startHeadless } from './driver/headless';
import { playInBrowser, testInBrowser } from './inBrowser';
import firstStart from './scripts/firstStart';
import { enter, start } from './start';

const AGREE = '同意并继续使用';
/**
 * With the consent already stored, the game doesn't ask for it again.
 */
const returning = { yinsi_agree: 'true' };

/** Arguments of an event on the way into the battle. */
async function hearInBattle(event: string, storage: Record<string, string>): Promise<unknown[][]> {
  const play = await start({ storage });
  const events: unknown[][] = [];
  // Must listen before `enter`, because the event comes while the battle is being entered.
  GlobalEvent.onText(event, (...args) => events.push(args), play);
  await enter(play, 'battle');
  expect(play.errors()).toEqual([]);
  return events;
}

describe('from the first screen into the game', () => {
  it('a new player reaches the first fight by what the screen offers, and consents only once', async () => {
    const play = await start({ answers: { splash: 'player' } });
    await play.tap(AGREE);
    await play.until(() => play.sees('跳过'));
    await play.until(() => play.sees('健康游戏忠告'));
    await play.until(() => play.sees('正在载入游戏...'));
    await enter(play, 'battle');

    // The second game gets what the first one stored, including the consent.
    const again = await start({ storage: play.machine.host.store.entries });
    // The condition also asserts, so the question fails the test even if it shows only briefly on
    // the way to the battle.
    await again.until(() => {
      expect(again.sees(AGREE)).toBe(false);
      return director.scene === 'battle';
    }, 20);
    expect(play.errors()).toEqual([]);
  });

  it('a player without the guide starts in the village', async () => enter(await start(), 'main'));

  it('an unfinished run is resumed', async () => {
    // A copy, so that nothing this game stores can reach the constant shared by the tests.
    const play = await start({ storage: { ...returning } });
    await enter(play, 'main');
    Utils.getRootModel('StageMgr')!.setStageTempData('{"stage":3}');
    await play.frames(2);
    const { entries } = play.machine.host.store;
    // The outer array holds one entry per event, so this also proves that the run is resumed
    // exactly once.
    expect(await hearInBattle('START_BATTLE_WITH_TEMP_DATA', entries)).toEqual([['{"stage":3}']]);
  });

  it("a new player's first battle is the first stage", async () => {
    expect(await hearInBattle('START_BATTLE', { ...returning })).toEqual([[1, 'main']]);
  });

  it('without an ad service the player is told that there is no video, and can ask again', async () => {
    const play = await start({ storage: { ...returning }, answers: { init: 'error' } });
    await enter(play, 'main');
    UiMgr.openPanel('DoubleRewardPanel', { itemList: [{ id: 'coin', quantity: 5 }], rewardScene: 'x' });
    await play.seconds(1);
    // The second round proves that asking again works. The message must vanish before it, or the
    // old one would satisfy the next wait.
    for (let tries = 0; tries < 2; tries++) {
      await play.tap('领 取');
      await play.until(() => play.sees('暂无视频'), 3);
      await play.until(() => !play.sees('暂无视频'), 5);
    }
  });

  it('every restart of the game logs the same lines', async () => {
    const play = await start({ storage: { ...returning } });
    const stories: string[][] = [];
    for (let run = 0; run < 3; run++) {
      await enter(play, 'main');
      // Ignores the line with the current time, which differs.
      stories.push(log.lines.map((line) => line.text).filter((text) => !text.startsWith('当前时间')));
      // Without this, the next story would also contain the lines of this run.
      log.clear();
      director.restart();
      await play.frames(1);
    }
    // Guards the comparisons below, which empty logs would pass too.
    expect(stories[0]!.length).toBeGreaterThan(5);
    expect(stories[1]).toEqual(stories[0]);
    expect(stories[2]).toEqual(stories[1]);
  });

  testInBrowser('the first start behaves the same headless and in a browser', async () => {
    const headless = await firstStart.play(startHeadless(firstStart.begin));
    // Checked separately, because an error that occurs in both places would pass the comparison.
    expect(headless.filter((line) => line.startsWith('error'))).toEqual([]);
    expect(await playInBrowser('firstStart')).toEqual(headless);
  });
});
