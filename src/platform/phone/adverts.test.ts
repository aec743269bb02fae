// Ads from the game's request to the phone's answer, including their timing.
import { expect, test, vi } from 'vitest';
import { director } from '../../engine/director';
import { HeadlessHost, type HeadlessOptions } from '../../engine/host/headless';
import { setHost } from '../../engine/host/host';
import { log } from '../../engine/log';
import { QV_GlobalConfig } from '../opening/QV_GlobalConfig';
import type { Answers, PhoneAnswers } from '../pretend/PhoneAnswers';
import { usePretendPhone } from '../pretend/usePretendPhone';
import { BaseAdMgr } from './common/BaseAdMgr';
import { type MiniGame, miniGames } from './common/MiniGame';
import { setPhone } from './common/phone';
import { QV_GlobalAdMgr } from './QV_GlobalAdMgr';
import './vivo/MiniVivoSDKManager';

/**
 * Scripts the phone's answers, starts a run on a headless host and moves time on in frames of 0.1
 * seconds. Callbacks made by `record` write their label and the elapsed seconds to `calls`, so one
 * comparison checks which callback ran, how often and when. `host`, `calls` and `began` are shared
 * by the tests and renewed by `begin`; `beginOnPhone` also gets past the splash ad and restarts
 * the clock.
 */
const HOUR = 3600 * 1000;
/**
 * Must be the same moment as the configured build time, since the timed ads are tested to the
 * millisecond around it.
 */
const BUILT = Date.parse('2025-10-20T18:00+08:00');

let host: HeadlessHost;
let calls: string[] = [];
/**
 * Reads the clock when the callback runs, not when it is made, and rounds to tenths: 1460 ms gives
 * 1.5.
 */
const record = (text: string) => () => {
  calls.push(`${text} ${Math.round((host.now() - began) / 100) / 10}`);
};
let began = 0;

function begin(options?: HeadlessOptions): void {
  host = new HeadlessHost(options);
  setHost(host);
  log.clear();
  calls = [];
  director.run(() => {});
  began = host.now();
}

async function seconds(count: number): Promise<void> {
  for (let i = 0; i < count * 10; i++) await host.frame(0.1);
}

/** Starts the game with a ready ad service, after the splash ad. */
async function beginOnPhone(answers: Partial<PhoneAnswers>, options?: HeadlessOptions): Promise<PhoneAnswers> {
  // The caller's answers come last and so can replace the default splash answer.
  const all = usePretendPhone({ splash: 'finish', ...answers });
  begin(options);
  QV_GlobalAdMgr.initCheckAndShowSplash(record('started'));
  await seconds(1);
  // Checks that the game went on exactly once, and empties `calls` in the same step.
  expect(calls.splice(0)).toHaveLength(1);
  began = host.now();
  // Returned so that a test can change the answers while the game runs.
  return all;
}

// The first answer is read at once and the next ones every 0.5 seconds, so a fourth answer ends
// the video at 1.5.
test.each<[answers: Answers, outcome: string, warning?: string]>([
  ['finish', 'watched 0'],
  [['wait', 'unknown', '', 'cancel'], 'left early 1.5'],
  [['wait', 'error'], 'none to be had 0.5'],
  ['none', 'none to be had 0', '查询标签错误：rewardVideo'],
])('a reward video answered %j ends once, as %s', async (rewardVideo, outcome, warning) => {
  await beginOnPhone({ rewardVideo });
  QV_GlobalAdMgr.showRewardVideos(record('watched'), record('left early'), record('none to be had'));
  await seconds(3);
  expect(calls).toEqual([outcome]);
  expect(log.lines.filter(({ level }) => level === 'warn').map(({ text }) => text)).toEqual(warning ? [warning] : []);
});

test('each reward video reports its own end, also when the next one is requested before that', async () => {
  // Seven answers, read from 0 to 3 seconds, so the first video is cancelled at 3.
  const answers = await beginOnPhone({ rewardVideo: [...Array(6).fill('wait'), 'cancel'] });
  QV_GlobalAdMgr.showRewardVideos(record('first'), record('first left early'));
  await seconds(1);
  // The running video keeps its own list of answers; only later requests use the new one.
  answers.rewardVideo = ['wait', 'cancel'];
  const again = () => {
    answers.rewardVideo = ['wait', 'finish'];
    QV_GlobalAdMgr.showRewardVideos(record('third'));
  };
  // Requested at 1 and cancelled at 1.5, which requests the third video; that one waits once and
  // finishes at 2.
  QV_GlobalAdMgr.showRewardVideos(undefined, again);
  await seconds(3);
  expect(calls).toEqual(['third 2', 'first left early 3']);
});

test('a watched video is reported to the ad network that sent the player, after its reward', async () => {
  // The 900 ms make rounding down differ from rounding to the nearest second in the reported
  // timestamp.
  await beginOnPhone({ rewardVideo: 'finish' }, { now: 1_700_000_000_900 });
  const sent: unknown[] = [];
  const runtime = (query: Record<string, string>): MiniGame => ({
    launchQuery: () => query,
    // Copies `calls` at the moment of the request. A reward given only afterwards would be missing
    // from the copy.
    request: ({ url, body }) => sent.push([url, JSON.parse(body!), [...calls]]),
  });
  const watch = () => QV_GlobalAdMgr.showRewardVideos(record('watched'));
  watch();
  miniGames.wechat = runtime({});
  watch();
  // Neither a game outside a mini game nor a launch without `clickid` is reported.
  expect(sent).toEqual([]);
  calls = [];
  miniGames.wechat = runtime({ clickid: 'c7' });
  watch();
  const body = {
    event_type: 'game_addiction',
    context: { ad: { callback: 'c7' } },
    timestamp: Math.floor(host.now() / 1000),
  };
  expect(sent).toEqual([['/api/v2/conversion', body, ['watched 0']]]);
  // `miniGames` outlives a run, so later tests would otherwise still report to this runtime.
  delete miniGames.wechat;
});

test('the start waits for the opening ad only once, and only for a limited time', async () => {
  usePretendPhone({ init: ['wait', '', 'true'], splash: ['wait', 'cancel'] });
  begin();
  QV_GlobalAdMgr.initCheckAndShowSplash(record('skipped'));
  await seconds(2);
  // The ad service was already started in this run, so the callback runs at once, without another
  // splash ad.
  QV_GlobalAdMgr.initCheckAndShowSplash(record('again'));
  expect(calls).toEqual(['skipped 1', 'again 2']);

  // The limit of 10 seconds is only noticed at the next poll, which can come 0.5 seconds later.
  for (const [answers, latest] of [
    [{ init: 'wait' }, 10.5],
    // A failed ad service shows no ads.
    [{ init: 'error' }, 0.5],
  ] as const) {
    usePretendPhone(answers);
    begin();
    QV_GlobalAdMgr.initCheckAndShowSplash(record('on'));
    await seconds(12);
    expect(calls).toHaveLength(1);
    expect(Number(calls[0]!.split(' ')[1])).toBeLessThanOrEqual(latest);
  }

  begin();
  setPhone(undefined);
  QV_GlobalAdMgr.initCheckAndShowSplash(record('at a desk'));
  // Without a phone the ad service was never started, so the manager has no reward ad and reports
  // a failure.
  QV_GlobalAdMgr.showRewardVideos(record('never'), record('never'), record('none to be had'));
  expect(calls).toEqual(['at a desk 0', 'none to be had 0']);
  expect(log.lines.at(-1)!.text).toBe('激励广告不存在');
});

test('timed ads start two days after the build, and each type stops after its first failure', async () => {
  const shown = vi.fn();
  // Replaced on the prototype, so managers created by later runs are covered too. The banner
  // closes at once and keeps its loop going; the others report a failure.
  const spies = (['showBanner', 'showCustom', 'showInterstitial', 'showFloatIcon'] as const).map((name) =>
    vi.spyOn(BaseAdMgr.prototype, name).mockImplementation((...ends: unknown[]) => {
      shown(`${name} ${Math.round((host.now() - began) / 1000)}`);
      const [closed, failed] = ends as ((() => void) | undefined)[];
      if (name === 'showBanner') closed?.();
      else failed?.();
    }),
  );
  const after = async (now: number) => {
    // The splash ad takes one second, so the timers start exactly at `now`.
    await beginOnPhone({}, { now: now - 1000 });
    shown.mockClear();
    QV_GlobalAdMgr.startAdTimer();
    // The second call must change nothing, or the ads would be listed twice.
    QV_GlobalAdMgr.startAdTimer();
    await seconds(36);
    return shown.mock.calls.flat();
  };
  // Exactly 48 hours is still too early; one millisecond more starts the other ads. The float icon
  // does not depend on the build time.
  expect(await after(BUILT + 48 * HOUR)).toEqual(['showFloatIcon 35']);
  expect(await after(BUILT + 48 * HOUR + 1)).toEqual([
    'showBanner 10',
    'showCustom 12',
    'showBanner 20',
    'showInterstitial 30',
    'showBanner 30',
    'showFloatIcon 35',
  ]);
  QV_GlobalConfig.DEBUG = true;
  expect(await after(BUILT)).toHaveLength(6);
  // The configuration is shared, so the flag must not stay set for other tests.
  QV_GlobalConfig.DEBUG = false;
  for (const spy of spies) spy.mockRestore();
});

test('a second ad manager for the same platform is ignored', () => {
  begin();
  const made = vi.fn();
  class Second extends BaseAdMgr {
    constructor() {
      super();
      made();
    }
  }
  QV_GlobalAdMgr.addAdMgr(QV_GlobalConfig.getPlatformType(), Second);
  // The registry checks the platform before it creates an instance, so not even the constructor
  // runs.
  expect(made).not.toHaveBeenCalled();
});
