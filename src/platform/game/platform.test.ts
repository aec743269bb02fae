// Choice of the platform managers, and the ads of the common build.
import { beforeEach, expect, test } from 'vitest';
import { GlobalEvent } from '../../core/GlobalEvent';
import { getRootModel } from '../../core/helpers/registry';
import { director } from '../../engine/director';
import { HeadlessHost } from '../../engine/host/headless';
import { setHost } from '../../engine/host/host';
import { log } from '../../engine/log';
import { named } from '../../engine/names';
import { Node } from '../../engine/node';
import { Label } from '../../engine/visuals/Label';
import '../../data/data.names';
import { QV_GlobalAdMgr } from '../phone/QV_GlobalAdMgr';
import { usePretendPhone } from '../pretend/usePretendPhone';
import { Ads } from './Ads';
import { CommonAds } from './CommonAds';
import { PlatformModule } from './PlatformModule';
import '../phone/vivo/MiniVivoSDKManager';
import '../platform.names';
import type { RewardCallbacks } from '../../ui/rewards/RewardCallbacks';
import { VideoAdSimulator } from './VideoAdSimulator';

let host: HeadlessHost;
let calls: string[] = [];
/**
 * Both outcomes go into the same list, so one comparison checks which callback ran and in what
 * order. The functions read the variable `calls` when they run, so they follow the new array of
 * each test.
 */
const callbacks: RewardCallbacks = { success: () => calls.push('reward'), fail: (reason) => calls.push(reason) };

beforeEach(() => {
  host = new HeadlessHost();
  setHost(host);
  log.clear();
  director.run(() => {});
  calls = [];
});

/**
 * The name matters: `PlatformModule` looks up the class by the name of its node.
 */
const attach = (name: string) => director.root.attach(new Node(name));

// "elsewhere" has no set of its own in the configuration, so the lookup falls back to the common
// set.
test.each([
  ['common', 'CommonAds'],
  ['wechat', 'WechatAds'],
  ['elsewhere', 'CommonAds'],
])('on the platform "%s", the node Ads gets %s', (platform, name) => {
  // `PlatformModule` finds classes by registered name, so an empty class under this name is enough
  // to show which one was chosen.
  class WechatAds extends Ads {}
  named({ WechatAds });
  const built = PlatformModule.platform;
  // This static field is shared by all tests in the file. It has to be set before the modules are
  // added, because they read it in `onLoad`, and it is put back before the expectations, so that a
  // failure can't leave it changed.
  PlatformModule.platform = platform;
  attach('Ads').add(PlatformModule);
  attach('Nobody').add(PlatformModule);
  PlatformModule.platform = built;
  expect(getRootModel('Ads')).toBeInstanceOf(name === 'CommonAds' ? CommonAds : WechatAds);
  // No set has an entry for "Nobody", so the module leaves without adding a manager and remains
  // the only component.
  expect(director.root.find('Nobody')!.components).toHaveLength(1);
});

test('the common platform supports no sharing and shows no banners', () => {
  for (const name of ['Share', 'Ads']) attach(name).add(PlatformModule);
  getRootModel('Share')!.share('shop_refresh', callbacks);
  expect(calls).toEqual(['不支持分享']);
  // `Ads.onLoad` returns before it listens for banner events, because banners are unsupported
  // here.
  expect(GlobalEvent.has('SHOW_BANNER_ADS')).toBe(false);
});

test('the player is told how a video ended', async () => {
  const answers = usePretendPhone({ splash: 'finish' });
  QV_GlobalAdMgr.initCheckAndShowSplash(() => {});
  for (let i = 0; i < 10; i++) await host.frame(0.1);
  attach('Ads').add(PlatformModule);
  // The answer is switched before each request, so one manager goes through all three endings:
  // reward, left early, no video.
  for (const answer of ['finish', 'cancel', 'error']) {
    answers.rewardVideo = answer;
    getRootModel('Ads')!.showVideoAd(callbacks);
  }
  expect(calls).toEqual(['reward', '视频未播放完成', '暂无视频']);
});

test('a banner is shown while more panels want it than not', () => {
  class BannerAds extends Ads {
    /**
     * These fields are assigned during construction, so the banner check already answers true when
     * `onLoad` decides whether to listen.
     */
    override isSupportBannerAd = () => true;
    override showBanner = () => calls.push('show');
    override hideBanner = () => calls.push('hide');
  }
  attach('Ads').add(BannerAds);
  // The counter goes 1, 2, 1, 0, -1, 0. It shows at 1 and 2, does nothing at 1 on the way down,
  // and hides at 0 and -1. The last SHOW only brings it back to 0, which is not above zero, so
  // nothing is shown.
  for (const step of ['SHOW', 'SHOW', 'HIDE', 'HIDE', 'HIDE', 'SHOW'] as const) {
    calls.push(step);
    GlobalEvent.emit(`${step}_BANNER_ADS`);
  }
  expect(calls.join(' ')).toBe('SHOW show SHOW show HIDE HIDE hide HIDE hide SHOW');
});

test('the simulated video pays only a player who waits for its end', async () => {
  const root = attach('VideoAdSimulator');
  const timerLabel = root.add(Label);
  const panel = root.add(VideoAdSimulator, { timerLabel });
  const open = async (seconds: number) => {
    panel.onInit({ callbackObj: callbacks });
    for (let i = 0; i < seconds * 10; i++) await host.frame(0.1);
    calls.push(timerLabel.text);
    panel.onClosed();
  };
  // After 10 of 30 seconds, 20 are left and closing fails. The second opening starts at 30 again,
  // and 31 seconds leave a margin for rounding errors in the summed frames.
  await open(10);
  await open(31);
  expect(calls).toEqual(['20S', '视频未看完', '0S', 'reward']);
});
