// Banners and reward videos of the chat app.
import { beforeEach, expect, test } from 'vitest';
import '../../data/data.names';
import { GlobalEvent } from '../../core/GlobalEvent';
import { PlatformUtils } from '../../data/PlatformUtils';
import { director } from '../../engine/director';
import { HeadlessHost } from '../../engine/host/headless';
import { setHost } from '../../engine/host/host';
import { log } from '../../engine/log';
import { Node } from '../../engine/node';
import { type BannerStyle, type ChatApp, setChatApp, type VideoResult } from './runtime';
import { WechatAds } from './WechatAds';

/** Calls to the app and messages of the game, in order. */
let calls: string[] = [];
let host: HeadlessHost;
let ads: WechatAds;
let style: BannerStyle;
/**
 * While true, each `show` of the simulated video rejects.
 */
let refusesVideos = false;
/**
 * The handlers that the ads register with the app, by name. A test calls one to play the part of
 * the app.
 */
const app: Record<string, (value?: any) => void> = {};

beforeEach(async () => {
  calls = [];
  refusesVideos = false;
  host = new HeadlessHost();
  setHost(host);
  log.clear();
  director.run(() => {});
  // Builds a registering method such as `onLoad`: it stores the handler in `app` instead of
  // calling it.
  const hear = (name: string) => (events: () => void) => {
    app[name] = events;
  };
  const record = (name: string) => () => {
    calls.push(name);
  };
  setChatApp(
    {
      launchQuery: () => ({ clickid: 'an advert' }),
      // Conversion reports arrive as requests; only their event type is recorded.
      request: ({ body }: { body: string }) => calls.push(JSON.parse(body).event_type),
      // This model name contains 'iPhone X', so the banner has to leave room for the system bar.
      getSystemInfo: () => ({ model: 'iPhone XS Max', windowWidth: 375, windowHeight: 812 }),
      createBannerAd: (options: { style: BannerStyle }) => {
        style = options.style;
        calls.push('new banner');
        return {
          style,
          onResize: hear('resized'),
          onError: hear('bannerFailed'),
          onLoad: hear('bannerLoaded'),
          show: record('show banner'),
          hide: record('hide banner'),
          destroy: record('destroy banner'),
        };
      },
      createRewardedVideoAd: () => ({
        onLoad: hear('videoLoaded'),
        onError: hear('videoFailed'),
        onClose: hear('videoClosed'),
        // Loading only records the call. It doesn't report a loaded video, so a test has to call
        // `app.videoLoaded` itself.
        load: async () => record('load video')(),
        show: async () => {
          calls.push('show video');
          if (refusesVideos) throw new Error('not now');
        },
        destroy: record('destroy video'),
      }),
    } as unknown as ChatApp,
    undefined,
  );
  // `PlatformUtils` has to exist before the ads start, because they read the banner's creation
  // time from its clock.
  director.root.attach(new Node('PlatformUtils')).add(PlatformUtils);
  ads = director.root.attach(new Node('Ads')).add(WechatAds);
  await host.frame();
  // Starting the ads has already created a banner; the tests count calls from here.
  calls = [];
});

test('the banner is centred at the lower edge, and above the system bar of phones that have one', () => {
  // Centred: (375 - 500) / 2 = -62.5. At the lower edge: 812 - 100 = 712, less 20 for the system
  // bar, gives 692.
  expect(style).toEqual({ left: -62.5, top: 692, width: 500 });
  app.resized!({ width: 300, height: 104 });
  // The real size moves the same style object: (375 - 300) / 2 = 37.5 and 812 - 104 - 20 = 688.
  // The width stays at 500, so only the position is compared.
  expect(style).toMatchObject({ left: 37.5, top: 688 });
});

test('the banner is shown while a panel wants it, and an old one is replaced while it is hidden', () => {
  const bus = (name: 'SHOW_BANNER_ADS' | 'HIDE_BANNER_ADS') => GlobalEvent.emit(name);
  // Two panels request the banner and one lets go, so it stays visible until the second HIDE
  // below.
  for (const name of ['SHOW_BANNER_ADS', 'SHOW_BANNER_ADS', 'HIDE_BANNER_ADS'] as const) bus(name);
  expect(calls).toEqual(['show banner']);
  // At 59 seconds the banner is still young enough to keep. The next hide comes 2 seconds later
  // and replaces it.
  host.setNow(host.now() + 59_000);
  bus('HIDE_BANNER_ADS');
  expect(calls).toEqual(['show banner', 'hide banner']);
  bus('SHOW_BANNER_ADS');
  host.setNow(host.now() + 2000);
  bus('HIDE_BANNER_ADS');
  expect(calls.slice(2)).toEqual(['show banner', 'hide banner', 'destroy banner', 'new banner']);
  // The replacement finishes loading while no panel wants a banner, so it must be hidden at once.
  app.bannerLoaded!();
  expect(calls.at(-1)).toBe('hide banner');
});

const callbacks = { success: () => calls.push('paid'), fail: (reason: string) => calls.push(reason) };

test.each<[VideoResult, string]>([
  [undefined, 'paid'],
  [{ isEnded: true }, 'paid'],
  [{ isEnded: false }, '看完视频才能得奖励'],
])('a video that ends with %j answers: %s', (result, answer) => {
  ads.showVideoAd(callbacks, 'free_energy');
  // No video has loaded yet, so the request fails at once and nothing is shown.
  expect(calls).toEqual(['暂无视频']);
  app.videoLoaded!();
  calls = [];
  GlobalEvent.on('VIDEO_AD_CLOSE', () => calls.push('VIDEO_AD_CLOSE'), calls);
  ads.showVideoAd(callbacks, 'free_energy');
  // Only one video at a time.
  ads.showVideoAd(callbacks, 'battle_revive');
  app.videoClosed!(result);
  // A repeated close sends the event again, but the callbacks were used up by the first one, so
  // there is no second reward.
  app.videoClosed!(result);
  expect(calls).toEqual([
    'show video',
    '暂无视频',
    'VIDEO_AD_CLOSE',
    answer,
    // Conversion report to the ad network.
    ...(answer === 'paid' ? ['game_addiction'] : []),
    'VIDEO_AD_CLOSE',
  ]);
  // The refused second request must not overwrite the scene of the video that is playing.
  expect(ads.rewardScene).toBe('free_energy');
});

test("a video that can't be shown is loaded once more, and then reported as unavailable", async () => {
  app.videoLoaded!();
  refusesVideos = true;
  // Both attempts to show reject. Only the second rejection reaches the player, as a single
  // failure.
  ads.showVideoAd(callbacks, 'free_energy');
  await host.frame();
  expect(calls).toEqual(['show video', 'load video', 'show video', '暂无视频']);
});

test('a video that failed to load is loaded again after a pause', async () => {
  app.videoFailed!();
  await host.frame();
  expect(calls).toEqual([]);
  // Six seconds outlast the pause of five.
  await host.frame(6);
  expect(calls).toEqual(['load video']);
});
