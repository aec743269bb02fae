// Entry point for all ads of the platform's ad manager. Also shows the splash ad at startup and starts the timed ads
// once the player reaches the main scene.
import { host } from '../../engine/host/host';
import { attempt, log } from '../../engine/log';
import { eachRun } from '../../engine/run';
import { PlatformType, QV_GlobalConfig } from '../opening/QV_GlobalConfig';
import type { Callback, ThreeEnds, TwoEnds, TwoValues } from './common/AdInterfaces';
import type { BaseAdMgr } from './common/BaseAdMgr';
import { ManagerRegistry } from './common/ManagerRegistry';
import { type MiniGame, miniGames } from './common/MiniGame';
import { isOnPhone } from './common/phone';
import { later } from './tools/later';
import { QV_TimeMgr } from './tools/QV_TimerMgr';

/** Longest wait for the ad service at startup and its polling interval, in milliseconds. */
const LONGEST_SPLASH_WAIT = 10_000;
const SPLASH_POLL = 500;
/** Longest wait for the end of the splash ad, in milliseconds. */
const LONGEST_ADVERT = 15_000;

/** No timed ads in the first two days after a build. Milliseconds. */
const QUIET_AFTER_BUILD = 48 * 3600 * 1000;

/** Seconds of game time. */
const BANNER_AFTER = 10;
const BANNER_AFTER_KUAISHOU = 60;
const CUSTOM_AFTER = 12;
const INTERSTITIAL_EVERY = 30;
const INTERSTITIAL_TIMES = 1000;
const FLOAT_ICON_AFTER = 35;

class AdFacade {
  readonly adMgrs = new ManagerRegistry<BaseAdMgr>('广告');
  platform = QV_GlobalConfig.getPlatformType();
  /** The ad service has been started. */
  isInitCall = false;
  /** The timed ads have been started. */
  isStarted = false;
  /** The wait for the ad service has timed out. */
  isCalledSplash = false;
  /** Runtime that received the last conversion report. */
  tt: MiniGame | undefined;

  reset(): void {
    this.adMgrs.clear();
    this.isInitCall = false;
    this.isStarted = false;
    this.isCalledSplash = false;
    this.tt = undefined;
  }

  addAdMgr(platform: string, type: new () => BaseAdMgr): void {
    this.adMgrs.add(platform, type);
  }

  private get manager(): BaseAdMgr | undefined {
    return this.adMgrs.find(this.platform);
  }

  init(): void {
    this.isInitCall = true;
    this.platform = this.adMgrs.init();
  }

  isInitedAd(): boolean {
    return this.manager?.isInitedAd() ?? true;
  }

  /** Shows the splash ad once per run and only on a phone. `next` runs in any case. */
  initCheckAndShowSplash(next: () => void): void {
    if (this.isInitCall || !isOnPhone()) {
      next();
      return;
    }
    log.info('初始化广告管理器检查');
    this.init();
    this.isCalledSplash = false;
    this.showSP(next);
    later(LONGEST_SPLASH_WAIT, () => {
      this.isCalledSplash = true;
    });
  }

  showSP(next: () => void): void {
    if (this.isCalledSplash) {
      next();
      log.error('展示插屏广告超时');
      return;
    }
    later(SPLASH_POLL, () => {
      const isReady = this.isInitedAd();
      log.info(`查询初始化进度：${isReady}`);
      if (!isReady) {
        this.showSP(next);
        return;
      }
      log.info('展示开屏广告');
      let hasGoneOn = false;
      const goOn = (ending: string) => () => {
        if (hasGoneOn) return;
        hasGoneOn = true;
        attempt(next);
        log.info(ending);
      };
      later(LONGEST_ADVERT, goOn('开屏广告无应答'));
      this.showSplash(goOn('开屏广告关闭'), goOn('开屏广告跳过'), goOn('开屏广告失败'));
    });
  }

  startAdTimer(): void {
    if (this.isStarted) return;
    this.isStarted = true;
    const now = host().now();
    const built = Date.parse(`${QV_GlobalConfig.BULD_TIME.replace(' ', 'T')}+08:00`);
    log.info(`构建时间: ${new Date(built).toLocaleString()}`);
    log.info(`当前时间: ${new Date(now).toLocaleString()}`);
    if (QV_GlobalConfig.DEBUG || now - built > QUIET_AFTER_BUILD) {
      this.startBannerLoop();
      this.startCustomLoop();
      this.startInterstitial();
    }
    QV_TimeMgr.setTimer(() => this.showFloatIcon(), FLOAT_ICON_AFTER);
  }

  /** The next banner follows `seconds` after this one closes; a failed one ends the loop. */
  startBannerLoop(): void {
    const seconds = this.platform === PlatformType.KUAISHOU ? BANNER_AFTER_KUAISHOU : BANNER_AFTER;
    QV_TimeMgr.setTimer(() => this.showBanner(() => this.startBannerLoop()), seconds);
  }

  startCustomLoop(): void {
    QV_TimeMgr.setTimer(() => this.showCustom(() => this.startCustomLoop()), CUSTOM_AFTER);
  }

  startInterstitial(): void {
    QV_TimeMgr.setTimer(() => this.showInterstitial(), INTERSTITIAL_EVERY, INTERSTITIAL_TIMES);
  }

  showSplash(...ends: ThreeEnds): void {
    const { manager } = this;
    if (manager) manager.showSplash(...ends);
    else ends[2]?.();
  }

  /** Calls exactly one callback: watched, closed early, or no video available. */
  showRewardVideos(success?: Callback, cancel?: Callback, fail?: Callback): void {
    const onWatched = () => {
      if (success) attempt(success);
      this.whenAdClick();
    };
    const { manager } = this;
    if (manager) manager.showRewardVideos(onWatched, cancel, fail);
    else fail?.();
  }

  showFloatIcon(...ends: ThreeEnds): void {
    this.manager?.showFloatIcon(...ends);
  }

  showInterstitial(): void {
    this.manager?.showInterstitial();
  }

  showCustom(...ends: TwoEnds): void {
    this.manager?.showCustom(...ends);
  }

  showBanner(...ends: TwoEnds): void {
    this.manager?.showBanner(...ends);
  }

  hideBanner(): void {
    this.manager?.hideBanner();
  }

  showBoxBanner(...values: TwoValues): void {
    this.manager?.showBoxBanner(...values);
  }

  hideBoxBanner(): void {
    this.manager?.hideBoxBanner();
  }

  showBoxPortal(...values: TwoValues): void {
    this.manager?.showBoxPortal(...values);
  }

  hideBoxPortal(): void {
    this.manager?.hideBoxPortal();
  }

  showRender(...values: TwoValues): void {
    this.manager?.showRender(...values);
  }

  /** Shows a banner, and the next one `seconds` real seconds after each is closed. */
  scheduleShowBanner(seconds: number): void {
    this.showBanner(() => later(seconds * 1000, () => this.scheduleShowBanner(seconds)));
  }

  checkBannerADTime(): void {
    const { manager } = this;
    if (!manager) return;
    try {
      manager.checkBannerAdTime!();
    } catch (error) {
      log.warn(`平台 ${this.platform} checkBannerADTime方法不存在`, error);
    }
  }

  whenStartClick(): void {
    this.reportConversion('active');
  }

  whenAdClick(): void {
    this.reportConversion('game_addiction');
  }

  /** Reports an action of a player who came through an ad to the ad network. Only in mini games. */
  private reportConversion(event_type: string): void {
    if (miniGames.kuaishou) return;
    this.tt = miniGames.wechat ?? miniGames.bytedance;
    if (!this.tt) return;
    const query = this.tt.launchQuery();
    log.info('clickid:', query.clickid);
    if (!('clickid' in query)) return;
    const request = {
      url: `${QV_GlobalConfig.CONVERSION_HOST}/api/v2/conversion`,
      method: 'POST' as const,
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({
        event_type,
        context: { ad: { callback: query.clickid } },
        timestamp: Math.floor(host().now() / 1000),
      }),
    };
    this.tt.request(request, (error, answer) => {
      if (error) log.warn('调用失败', error.message);
      else log.warn('调用成功', answer);
    });
  }
}

export const QV_GlobalAdMgr = new AdFacade();

eachRun(() => QV_GlobalAdMgr.reset());
