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
let told: string[] = [];
let host: HeadlessHost;
let ads: WechatAds;
let style: BannerStyle;
let refusesVideos = false;
const app: Record<string, (value?: any) => void> = {};

beforeEach(async () => {
  told = [];
  refusesVideos = false;
  host = new HeadlessHost();
  setHost(host);
  log.clear();
  director.run(() => {});
  const hear = (name: string) => (heard: () => void) => {
    app[name] = heard;
  };
  const tell = (name: string) => () => {
    told.push(name);
  };
  setChatApp(
    {
      launchQuery: () => ({ clickid: 'an advert' }),
      request: ({ body }: { body: string }) => told.push(JSON.parse(body).event_type),
      getSystemInfo: () => ({ model: 'iPhone XS Max', windowWidth: 375, windowHeight: 812 }),
      createBannerAd: (options: { style: BannerStyle }) => {
        style = options.style;
        told.push('new banner');
        return {
          style,
          onResize: hear('resized'),
          onError: hear('bannerFailed'),
          onLoad: hear('bannerLoaded'),
          show: tell('show banner'),
          hide: tell('hide banner'),
          destroy: tell('destroy banner'),
        };
      },
      createRewardedVideoAd: () => ({
        onLoad: hear('videoLoaded'),
        onError: hear('videoFailed'),
        onClose: hear('videoClosed'),
        load: async () => tell('load video')(),
        show: async () => {
          told.push('show video');
          if (refusesVideos) throw new Error('not now');
        },
        destroy: tell('destroy video'),
      }),
    } as unknown as ChatApp,
    undefined,
  );
  director.root.attach(new Node('PlatformUtils')).add(PlatformUtils);
  ads = director.root.attach(new Node('Ads')).add(WechatAds);
  await host.frame();
  told = [];
});

test('the banner keeps to the middle of the lower edge, and above the bar of phones that have one', () => {
  expect(style).toEqual({ left: -62.5, top: 692, width: 500 });
  app.resized!({ width: 300, height: 104 });
  expect(style).toMatchObject({ left: 37.5, top: 688 });
});

test('it stands while a panel wants it; an old one is replaced while nobody sees it', () => {
  const bus = (name: 'SHOW_BANNER_ADS' | 'HIDE_BANNER_ADS') => GlobalEvent.emit(name);
  for (const name of ['SHOW_BANNER_ADS', 'SHOW_BANNER_ADS', 'HIDE_BANNER_ADS'] as const) bus(name);
  expect(told).toEqual(['show banner']);
  host.setNow(host.now() + 59_000);
  bus('HIDE_BANNER_ADS');
  expect(told).toEqual(['show banner', 'hide banner']);
  bus('SHOW_BANNER_ADS');
  host.setNow(host.now() + 2000);
  bus('HIDE_BANNER_ADS');
  expect(told.slice(2)).toEqual(['show banner', 'hide banner', 'destroy banner', 'new banner']);
  app.bannerLoaded!();
  expect(told.at(-1)).toBe('hide banner');
});

const callbacks = { success: () => told.push('paid'), fail: (reason: string) => told.push(reason) };

test.each<[VideoResult, string]>([
  [undefined, 'paid'],
  [{ isEnded: true }, 'paid'],
  [{ isEnded: false }, '看完视频才能得奖励'],
])('a video that ends with %j: %s', (result, answer) => {
  ads.showVideoAd(callbacks, 'free_energy');
  expect(told).toEqual(['暂无视频']);
  app.videoLoaded!();
  told = [];
  GlobalEvent.on('VIDEO_AD_CLOSE', () => told.push('VIDEO_AD_CLOSE'), told);
  ads.showVideoAd(callbacks, 'free_energy');
  // Only one video at a time.
  ads.showVideoAd(callbacks, 'battle_revive');
  app.videoClosed!(result);
  app.videoClosed!(result);
  expect(told).toEqual([
    'show video',
    '暂无视频',
    'VIDEO_AD_CLOSE',
    answer,
    // Conversion report to the ad network.
    ...(answer === 'paid' ? ['game_addiction'] : []),
    'VIDEO_AD_CLOSE',
  ]);
  expect(ads.rewardScene).toBe('free_energy');
});

test('a video that cannot be shown is loaded once more; then whoever asked hears that there is none', async () => {
  app.videoLoaded!();
  refusesVideos = true;
  ads.showVideoAd(callbacks, 'free_energy');
  await host.frame();
  expect(told).toEqual(['show video', 'load video', 'show video', '暂无视频']);
});

test('a video that does not load is asked for again, but not without a pause', async () => {
  app.videoFailed!();
  await host.frame();
  expect(told).toEqual([]);
  await host.frame(6);
  expect(told).toEqual(['load video']);
});
