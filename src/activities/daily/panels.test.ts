// Each daily reward is paid once, whatever happens to its video, its panel, the date or the game.
import { expect, test } from 'vitest';
import type { Play } from '../../../test/driver/Play';
import { goWithoutVideo } from '../../../test/help/goWithoutVideo';
import { enter, start } from '../../../test/start';
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { RewardCallbacks } from '../../ui/rewards/RewardCallbacks';
import { UiMgr } from '../../ui/UiMgr';

/**
 * Eight in the evening, so that FOUR_HOURS, counted in seconds, leads exactly to midnight.
 */
const EVENING = new Date(2026, 0, 5, 20).getTime();
const FOUR_HOURS = 4 * 3600;

const coins = () => Utils.getRootModel('ItemMgr')!.getItemQuantity('coin');
const calendar = () => Utils.getRootModel('DailySigninMgr')!;

/** Videos now playing; each test ends them itself. */
let videos: Required<RewardCallbacks>[];

/**
 * Enters the village with an ad service that plays nothing: showVideoAd only collects the
 * callbacks in `videos`, and a test calls `success` or `fail` when it wants the video to end.
 */
async function begin(storage: Record<string, string> = {}) {
  const play = await start({ storage: { yinsi_agree: 'true', ...storage }, now: EVENING });
  await enter(play, 'main');
  videos = [];
  Utils.getRootModel('Ads')!.showVideoAd = (video) => videos.push(video as Required<RewardCallbacks>);
  Utils.getRootModel('GuideMgr')!.setFlag(Define.SIGN_START_CONDITION, 1);
  return play;
}

/**
 * Returns only when the panel is running and has had half a second, so that a tap can follow at
 * once.
 */
async function show(play: Play, panel: string): Promise<void> {
  UiMgr.openPanel(panel, { zIndex: Define.UI_MAX_ZINDEX });
  await play.until(() => UiMgr.getUIPanel(panel)?.running);
  await play.seconds(0.5);
}

/** Closes all panels until only the village is left. */
async function leave(play: Play): Promise<void> {
  // Closing one panel can open another, as the reward panel does with the offer of a second
  // reward, so one round may not be enough.
  while (UiMgr.currOpenedUiList.size > 0) {
    GlobalEvent.emit('HIDE_ALL_UI_PANEL');
    await play.seconds(0.5);
  }
}

interface Visit {
  play: Play;
  /** Requests a video. */
  press: () => Promise<void>;
}

/**
 * The keys complete the test's name. A case starts with the panel open and no video requested, and
 * has to end with a single payment due.
 */
const cases: Record<string, (visit: Visit) => Promise<void>> = {
  'is cancelled and then watched': async ({ play, press }) => {
    await press();
    // `pop` takes the ended video off the list, so the next `pop` finds the one requested after
    // it.
    videos.pop()!.fail('视频未播放完成');
    await play.until(() => play.sees('视频未播放完成'));
    await press();
    videos.pop()!.success();
  },
  'reports its end twice': async ({ press }) => {
    await press();
    const [video] = videos;
    video!.success();
    video!.success();
  },
  'is requested twice': async ({ press }) => {
    await press();
    // While a video is awaited, 'VideoWait' keeps the tap from reaching the button, so there is no
    // second request.
    await expect(press()).rejects.toThrow('VideoWait');
    videos[0]!.success();
  },
  'reports its end only after a second one was watched': async ({ play, press }) => {
    await press();
    // Gives up waiting, which frees the button. The first video stays in the list and can still
    // report its end.
    await goWithoutVideo(play);
    await press();
    const [late, video] = videos;
    video!.success();
    // The older video ends last, when the reward has been paid already, and must add nothing.
    late!.success();
  },
  'ends after its panel has been closed': async ({ play, press }) => {
    await press();
    await leave(play);
    videos[0]!.success();
  },
  'ends after midnight': async ({ play, press }) => {
    await press();
    await play.later(FOUR_HOURS);
    await play.frames(2);
    expect(calendar().getDailySignInIndex()).toBe(1);
    videos[0]!.success();
    // The payment belongs to the day of the request, so the new day is still unclaimed.
    expect(calendar().isDailySignIn()).toBe(false);
  },
  'ends in another scene': async ({ play, press }) => {
    await press();
    Utils.loadSceneWithTransform('main', 'main');
    await play.seconds(4);
    videos[0]!.success();
  },
};

const REWARDS = { first: '领 取', second: '再次领取' };

// Two rewards and seven cases make 14 tests.
test.each(
  Object.entries(REWARDS).flatMap(([reward, button]) =>
    Object.entries(cases).map(([what, watch]) => ({ reward, what, button, watch })),
  ),
)('the $reward calendar reward is paid once if its video $what', async ({ reward, button, watch }) => {
  const play = await begin();
  // Claimed without a video, as only a claimed first reward brings up the button for the second.
  // It comes before `before` is read, so its coins don't count.
  if (reward === 'second') calendar().claimDailySignInReward(0);
  await show(play, 'DailySignInPanel');
  const before = coins();
  await watch({ play, press: () => play.tap(button) });
  // Coins arrive within the call of `success`, not when the reward panel closes. The same check
  // after `leave` shows that closing pays nothing more.
  expect(coins() - before).toBe(1000);
  await play.until(() => play.sees('获得奖励'), 3);
  await leave(play);
  expect(coins() - before).toBe(1000);
  expect(play.errors()).toEqual([]);
});

test('the offer of a second calendar reward pays when its video ends, and not again in the calendar', async () => {
  const play = await begin();
  await show(play, 'DailySignInPanel');
  const before = coins();
  await play.tap('领 取');
  videos.pop()!.success();
  await play.seconds(0.5);
  // Confirming the first reward is what brings up the offer.
  await play.tap('确定');
  await play.until(() => play.sees('免费额外领取一份奖励？'), 3);
  await play.seconds(0.5);
  await play.tap('领 取');
  videos.pop()!.success();
  expect(coins() - before).toBe(2000);
  await play.seconds(0.5);
  await play.tap('确定');
  await play.seconds(2);
  expect(play.sees('再次领取')).toBe(false);
});

test('at midnight, open panels and the red dots change to the new day', async () => {
  const play = await begin();
  const tasks = Utils.getRootModel('DailyTaskMgr')!;
  // Badges of the calendar, the tasks and the button, in this order. The button's is on whenever
  // one of the other two is.
  const points = () =>
    ['signed', 'task', 'btn'].map((name) => play.find(`HUD/side`)!.findDeep(name)!.find('badge')!.active);
  GlobalEvent.emit('ON_GUIDE_FINISHED', '');
  expect(points()).toEqual([true, false, true]);
  calendar().claimDailySignInReward(0);
  expect(points()).toEqual([false, false, false]);
  tasks.addTaskProgressByType('Synthesis', 1);
  expect(points()).toEqual([false, true, true]);

  await show(play, 'DailyTaskPanel');
  await play.tap('未完成');
  await play.until(() => play.sees('该任务尚未完成！'), 1);
  await play.tap('领取');
  await play.seconds(0.5);
  await play.tap('确定');
  await play.seconds(2);
  expect(points()).toEqual([false, false, false]);
  // Completes another task and leaves it unclaimed. At midnight it goes with the old list, so its
  // button and the task badge disappear while the calendar's badge returns.
  tasks.addTaskProgressByType('SweepStage', 1);
  expect(play.sees('领取')).toBe(true);
  await play.later(FOUR_HOURS);
  await play.seconds(2);
  expect([play.sees('领取'), points()]).toEqual([false, [true, false, true]]);
  await leave(play);

  await show(play, 'DailySignInPanel');
  // Day 0 is claimed and day 1 is today, which leaves days 2 to 6: five. A day later there are
  // four.
  expect(play.texts().filter((text) => text === '待领取')).toHaveLength(5);
  await play.later(24 * 3600);
  await play.seconds(2);
  expect(play.texts().filter((text) => text === '待领取')).toHaveLength(4);
});
