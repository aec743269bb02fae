/*
 * Tests when a new day begins for the game and what depends on it: the `DAILY_RESET` event, the
 * list of played dates, the remaining time of a day and the check for minors. Each test sets the
 * clock and then advances it by frames, restarts the game with the same storage, or sends page and
 * global events. A reset during play is counted by a listener, one during the start by a spy on
 * `emit`.
 */
import { expect, test, vi } from 'vitest';
import { startTestGame } from '../../test/help/testGame';
import { GlobalEvent } from '../core/GlobalEvent';
import { director } from '../engine/director';
import { page } from '../engine/page';
import { CommonUtils } from './CommonUtils';

/**
 * A time in January 2026, where month 0 is January. It is local time, so that midnight is the
 * local one.
 */
const at = (day: number, hour = 12, minute = 0, second = 0) => new Date(2026, 0, day, hour, minute, second).getTime();

/**
 * Counts from this call on. A reset sent while the game starts is not included.
 */
function countResets(): { count: number } {
  const resets = { count: 0 };
  GlobalEvent.on('DAILY_RESET', () => resets.count++, resets);
  return resets;
}

test('each new day starts one second after midnight', async () => {
  const game = await startTestGame({ now: at(5, 23, 59, 58) });
  const resets = countResets();
  // Four steps of one second lead from 23:59:58 to 00:00:02, past the reset.
  await game.frames(4, 1);
  expect(resets.count).toBe(1);
  // 24 steps of an hour end at 00:00:02 of the next day, just late enough for the second reset.
  await game.frames(24, 3600);
  expect(resets.count).toBe(2);
  expect(game.get('TimeMgr').getPlayDateList()).toEqual([20260105, 20260106, 20260107]);
});

// The last value is the number of resets at the start. Four days away still give one reset,
// because only days on which the game is played count.
test.each([
  ['later the same day', at(5, 20), 0],
  ['days later', at(9), 1],
  ['after the clock was set back', at(4), 0],
])('the daily reset when the game is opened %s', async (_, now, resets) => {
  const { storage } = await startTestGame({ now: at(5) });
  // Must come before the second start, since the reset is sent during it.
  const events = vi.spyOn(GlobalEvent, 'emit');
  const game = await startTestGame({ now, storage });
  expect(events.mock.calls.filter(([name]) => name === 'DAILY_RESET')).toHaveLength(resets);
  events.mockRestore();
  expect(game.get('TimeMgr').getPlayDayCount()).toBe(1 + resets);
});

test("a clock that was ten years ahead doesn't block later daily resets", async () => {
  const { storage } = await startTestGame({ now: at(5) });
  // Ten years of 365 days in milliseconds. The date from this start must not remain in the list of
  // played dates.
  await startTestGame({ now: at(5) + 3650 * 86_400_000, storage });
  const game = await startTestGame({ now: at(5), storage });
  const resets = countResets();
  // 72 hours from noon on the 5th pass three midnights.
  await game.frames(72, 3600);
  expect(resets.count).toBe(3);
  expect(game.get('TimeMgr').getPlayDateList()).toEqual([20260105, 20260106, 20260107, 20260108]);
});

test('dates are formatted, and the remaining time of a day is right', async () => {
  const platform = (await startTestGame({ now: at(5, 23, 59, 59) })).get('PlatformUtils');
  expect(platform.getTodayLeftTime()).toBe(1);
  expect([platform.getDateNumber(), platform.translateDateNum(20260105), platform.getTimeNumber()]).toEqual([
    20260105,
    '2026.1.5',
    '23_59_59',
  ]);
  // The timestamp is in seconds, hence the division. Five days before 5 January crosses into the
  // previous year.
  expect([platform.getDateByTimestamp(at(5) / 1000), platform.getBeforeDate(5)]).toEqual([
    '2026年01月05日',
    '2025/12/31',
  ]);
  // One second is left until the 6th begins, and 1 + 86400 until it ends. Without a date the
  // result is 0.
  expect([platform.getDateLeftTime(20260106), platform.getDateDisTime(20260106), platform.getDateLeftTime()]).toEqual([
    86401, 1, 0,
  ]);
  // The last part of the version times ten becomes the server time: 999999999 gives 9999999990.
  GlobalEvent.emit('SET_RESCOURCE_VERSION', '1.0.999999999');
  expect(platform.getServerTime()).toBe(9999999990);
});

test('the check for minors waits for the main scene and runs once', async () => {
  const check = vi.fn();
  class TestPlatform extends CommonUtils {
    /**
     * An instance field hides the inherited method, so calls through the manager reach the mock.
     */
    override checkAntiAddiction = check;
  }
  await startTestGame({}, { PlatformUtils: TestPlatform });
  GlobalEvent.emit('ANTI_ADDICTION_ERR', 1);
  expect(check).not.toHaveBeenCalled();
  GlobalEvent.emit('MAIN_SCENE_OPEN_OVER');
  GlobalEvent.emit('MAIN_SCENE_OPEN_OVER');
  expect(check).toHaveBeenCalledTimes(1);
  // Once the main scene is the current one, the same event triggers the check directly.
  director.scene = 'main';
  GlobalEvent.emit('ANTI_ADDICTION_ERR', 1);
  expect(check).toHaveBeenCalledTimes(2);
});

test('a daily reset that fell due in the background runs when the player returns', async () => {
  const game = await startTestGame({ now: at(5) });
  const resets = countResets();
  director.scene = 'login';
  page.emit('hide');
  // No frame runs between hiding and showing, so the reset must come from the return itself.
  game.host.setNow(at(6));
  page.emit('show');
  expect(resets.count).toBe(1);
});
