// Base class of a platform's ad manager. Subclasses start the ad service in `init` and set the kinds of ads it offers.
// Requests for other kinds are logged; those the game waits for also call the failure callback.
import { log } from '../../../engine/log';
import type {
  Advert,
  BannerInterface,
  BoxBannerInterface,
  BoxPortalInterface,
  CustomInterface,
  FloatIconAdInterface,
  HidingAdvert,
  InterstitialInterface,
  RenderInterface,
  RewardInterface,
  SplashAdInterface,
  ThreeEnds,
  TwoEnds,
  TwoValues,
} from './AdInterfaces';

const MISSING = {
  splash: '开屏广告不存在',
  banner: 'Banner广告不存在',
  custom: '原生广告不存在',
  interstitial: '插页广告不存在',
  reward: '激励广告不存在',
  floatIcon: '原生icon不存在',
  boxBanner: 'BoxBanner广告不存在',
  boxPortal: 'BoxPortal广告不存在',
  render: 'Render广告不存在',
};

export class BaseAdMgr {
  /** The service has started or failed to start. */
  isInited = false;

  splashAd: SplashAdInterface | undefined;
  bannerAd: BannerInterface | undefined;
  customAd: CustomInterface | undefined;
  interstitialAd: InterstitialInterface | undefined;
  rewardVideoAd: RewardInterface | undefined;
  floatIconAd: FloatIconAdInterface | undefined;
  boxBannerAd: BoxBannerInterface | undefined;
  boxPortalAd: BoxPortalInterface | undefined;
  renderAd: RenderInterface | undefined;

  checkBannerAdTime?(): void;

  init(): void {
    log.info('初始化广告管理器');
  }

  isInitedAd(): boolean {
    return this.isInited;
  }

  showFloatIcon(...ends: ThreeEnds): void {
    show(this.floatIconAd, MISSING.floatIcon, ends);
  }

  /** Reports a missing ad as failed, because the start waits for it. */
  showSplash(...ends: ThreeEnds): void {
    if (!show(this.splashAd, MISSING.splash, ends)) ends[2]?.();
  }

  showInterstitial(): void {
    show(this.interstitialAd, MISSING.interstitial, []);
  }

  showCustom(...ends: TwoEnds): void {
    show(this.customAd, MISSING.custom, ends);
  }

  /** Reports a missing ad as failed, because the player waits for it. */
  showRewardVideos(...ends: ThreeEnds): void {
    if (!show(this.rewardVideoAd, MISSING.reward, ends)) ends[2]?.();
  }

  showBanner(...ends: TwoEnds): void {
    show(this.bannerAd, MISSING.banner, ends);
  }

  hideBanner(): void {
    hide(this.bannerAd, MISSING.banner);
  }

  showBoxBanner(...values: TwoValues): void {
    show(this.boxBannerAd, MISSING.boxBanner, values);
  }

  hideBoxBanner(): void {
    hide(this.boxBannerAd, MISSING.boxBanner);
  }

  showBoxPortal(...values: TwoValues): void {
    show(this.boxPortalAd, MISSING.boxPortal, values);
  }

  hideBoxPortal(): void {
    hide(this.boxPortalAd, MISSING.boxPortal);
  }

  showRender(...values: TwoValues): void {
    show(this.renderAd, MISSING.render, values);
  }
}

function show<A extends unknown[]>(advert: Advert<A> | undefined, missing: string, args: A): boolean {
  if (advert) advert.show(...args);
  else log.info(missing);
  return advert !== undefined;
}

function hide(advert: HidingAdvert<never> | undefined, missing: string): void {
  if (advert) advert.hide();
  else log.info(missing);
}
