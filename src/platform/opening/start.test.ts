// From the first screen to the login scene, as a player sees it.
import { expect, test } from 'vitest';
import { type StartOptions, start } from '../../../test/start';
import { registerBundle } from '../../engine/bundles';
import { director } from '../../engine/director';
import { log } from '../../engine/log';
import { Sprite } from '../../engine/visuals/Sprite';
import { setPhone } from '../phone/common/phone';
import { QV_GlobalAdMgr } from '../phone/QV_GlobalAdMgr';
import { Advert } from '../pretend/Advert';

const AGREE = '同意并继续使用';
const POLICY = '《用户隐私政策》';
const CHILDREN = '《儿童个人隐私保护说明》';

/**
 * The spread replaces `answers` as a whole instead of merging it, so a test that passes its own
 * answers has to include `splash` again.
 */
const startAt = (options: StartOptions = {}) => start({ answers: { splash: 'player' }, ...options });
const isAtLogin = () => director.scene === 'login';
const events = (words: string) => log.lines.some(({ text }) => text.includes(words));

test("a new player agrees to the policy, skips the opening ad and reads the health notice; the second start doesn't ask", async () => {
  const play = await startAt();
  await play.until(() => play.sees(AGREE));
  // The health notice exists already, but its labels have opacity 0 until the launcher fades them
  // in.
  expect([play.sees('12+'), play.sees('苔石工作室'), play.sees('健康游戏忠告')]).toEqual([true, true, false]);
  // No ad service may start before the player has agreed.
  expect(events('初始化广告管理器')).toBe(false);

  await play.tap(AGREE);
  await play.tap('跳过');
  await play.until(() => play.sees('健康游戏忠告'));
  const noticed = play.machine.now();
  await play.until(isAtLogin, 5);
  // The launcher leaves 2.5 s after the notice starts to fade in, so 2600 ms allows about 100 ms
  // for frames and loading.
  expect(play.machine.now() - noticed).toBeLessThan(2600);
  expect(events('vivo账号登录成功：moss-player')).toBe(true);
  expect(play.errors()).toEqual([]);
  const storage = play.machine.host.store.entries;
  expect(storage.yinsi_agree).toBe('true');

  // The copied storage carries the consent over, so this start takes the path of a returning
  // player.
  const again = await startAt({ storage: { ...storage } });
  // The splash ad appears once, before the launcher.
  await again.until(() => again.sees('跳过'));
  // For a returning player the launcher is loaded only in the callback of the splash ad, so it
  // can't exist yet.
  expect(director.root.findDeep('Launcher')).toBeUndefined();
  await again.until(() => again.sees('12+'), 5);
  await again.until(isAtLogin, 5);
  // The launcher requests the splash ad again on its way to the login; that second request must
  // not show another.
  expect(log.lines.filter(({ text }) => text === '展示开屏广告')).toHaveLength(1);
  expect(again.errors()).toEqual([]);
});

test('all pictures of the first screens are drawn before they appear, except the readers beside the policy', async () => {
  const play = await startAt();
  await play.until(() => play.sees(AGREE));
  await play.tap(CHILDREN);
  const shown = director.root.getAllBelow(Sprite).flatMap(({ picture }) => picture ?? []);
  // Guards the check below, which would also pass with an empty list.
  expect(shown.length).toBeGreaterThan(10);
  const late = shown.filter(({ sheet }) => !sheet.first).map(({ name }) => name);
  expect(late.filter((name) => !name.startsWith('readers/'))).toEqual([]);
});

test('a first screen that failed to load is loaded again', async () => {
  // The counter is compared before it is lowered: 2 and 1 reject, 0 lets the import through. The
  // third attempt therefore succeeds, and two errors are logged.
  let failures = 2;
  registerBundle('yinsi', () =>
    failures-- > 0 ? Promise.reject(new Error('no network')) : import('../../content/yinsi'),
  );
  const play = await startAt();
  await play.until(() => play.sees(AGREE));
  expect(play.errors()).toEqual(Array(2).fill('Bundle yinsi did not load: no network'));
});

test('refusing the policy ends the game, and the next start asks again', async () => {
  // Only the exact text 'true' counts as consent, so '1' still brings up the dialog. Refusing must
  // leave the stored entry as it was.
  const play = await startAt({ storage: { yinsi_agree: '1' } });
  await play.tap('不同意');
  expect([play.machine.host.ended, play.machine.host.store.entries]).toEqual([true, { yinsi_agree: '1' }]);
});

test("the policies can be read before the answer, in the phone's browser or in the game", async () => {
  const play = await startAt();
  await play.until(() => play.sees(AGREE));
  await play.tap(POLICY);
  expect(play.machine.host.requests).toEqual([expect.stringMatching(/^open .*privacy/)]);
  // The children's statement opens inside the game even on a phone, unlike the policy, which goes
  // to the browser.
  await play.tap(CHILDREN);
  expect(play.sees('苔石工作室很重视您的隐私')).toBe(true);
  await play.tap('Canvas/yinsi_neizhi/frame/BtnClose');
  expect(director.root.findDeep('yinsi_neizhi')).toBeUndefined();

  // With no phone, the policy takes the path inside the game too, so the number of browser
  // requests stays at 1.
  setPhone(undefined);
  await play.tap(POLICY);
  expect(play.machine.host.requests).toHaveLength(1);
  await play.tap('Canvas/yinsi_neizhi/frame/BtnClose');
  // Without a phone there is no ad and no login.
  await play.tap(AGREE);
  // Only the 2.5 s of the health notice remain, which leaves 0.1 s to spare.
  await play.until(isAtLogin, 2.6);
  expect(play.errors()).toEqual([]);
});

test.each([
  ['watches the video to its end', 5.1, 'watched'],
  ['closes the video early', 1, 'left early'],
])('a player who %s gets the right answer', async (_, seconds, outcome) => {
  const play = await startAt({
    storage: { yinsi_agree: 'true' },
    answers: { splash: 'finish', rewardVideo: 'player' },
  });
  await play.until(isAtLogin, 10);
  const calls: string[] = [];
  const record = (text: string) => () => calls.push(text);
  QV_GlobalAdMgr.showRewardVideos(record('watched'), record('left early'), record('none'));
  await play.seconds(seconds);
  // The game stands still while the video is open, and has to run at normal speed again after it.
  expect(director.speed).toBe(0);
  await play.tap(outcome === 'watched' ? '领取奖励' : 'VideoAdvert/close');
  await play.seconds(0.6);
  expect([calls, director.speed]).toEqual([[outcome], 1]);
  expect(director.root.find('VideoAdvert')).toBeUndefined();
});

test('the game continues only after both of two simultaneous reward videos', async () => {
  const answers = { splash: 'finish', rewardVideo: 'player' } as const;
  const play = await startAt({ storage: { yinsi_agree: 'true' }, answers });
  await play.until(isAtLogin, 10);
  for (let i = 0; i < 2; i++) QV_GlobalAdMgr.showRewardVideos();
  const [first, second] = director.root.getAllBelow(Advert);
  // Ending the first video must not resume the game while the second is still open.
  first!.end('finish');
  expect(director.speed).toBe(0);
  second!.end('finish');
  expect(director.speed).toBe(1);
});

test('after a restart of the game, ads work and the login is reached again', async () => {
  const play = await startAt({
    storage: { yinsi_agree: 'true' },
    answers: { splash: 'finish', rewardVideo: 'finish' },
  });
  await play.until(isAtLogin, 10);
  // Started before the restart, so that the last expectation can show that no running timer is
  // carried over.
  QV_GlobalAdMgr.startAdTimer();
  director.restart();
  await play.frames(1);
  await play.until(isAtLogin, 10);
  const calls: string[] = [];
  QV_GlobalAdMgr.showRewardVideos(() => calls.push('watched'));
  expect([calls, QV_GlobalAdMgr.isStarted, play.errors()]).toEqual([['watched'], false, []]);
});
