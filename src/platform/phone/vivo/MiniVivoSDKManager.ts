// Ad manager for the phone's ad service: passes the ad ids, starts the service and waits until it is ready.
import { log } from '../../../engine/log';
import { PlatformType, QV_GlobalConfig } from '../../opening/QV_GlobalConfig';
import { QV_AdMgr } from '../common/Ad_Attribute';
import { BaseAdMgr } from '../common/BaseAdMgr';
import { JavaParams } from '../common/JavaClassDefine';
import type { NativeValue } from '../common/phone';
import { later } from '../tools/later';
import { BannerManager } from './BannerManager';
import { CustomManager } from './CustomManager';
import { InterstitialManager } from './InterstitialManager';
import { RewardVideoManager } from './RewardVideoManager';
import { VivoFloatIconManager } from './VivoFloatIconManager';
import { VivoSplashManager } from './VivoSplashManager';

/**
 * Milliseconds between two questions about the start of the service.
 */
const POLL = 100;

export class MiniVivoSDKManager extends BaseAdMgr {
  /**
   * Hands over the ids first, then calls the native `init`, and last begins to wait. The ad
   * objects don't exist yet when this method returns; waitInitFinish creates them.
   */
  override init(): void {
    log.info('初始化开始');
    log.info('准备设置参数');
    const config = QV_GlobalConfig;
    hand('setWxAppId', config.WX_APP_ID);
    hand('setSplashAdId', config.AD_SPLASH_ID, true);
    hand('setFloatIconAdId', config.AD_FLOAT_ICON_ID);
    hand('setNativeExpressAdId', config.AD_CUSTOM_ID);
    hand('setBannerAdId', config.AD_BANNER_ID);
    // The native method is called with two texts, and the same id fills both.
    hand('setInterstitialAdId', config.AD_INTERSTITIAL_ID, config.AD_INTERSTITIAL_ID);
    hand('setRewardVideoAdId', config.AD_REWARD_ID);
    hand('init', config.MEDIA_ID, config.DEBUG);
    this.waitInitFinish();
  }

  /**
   * Asks once and reschedules itself until the answer is "true" or "error". Any other answer, even
   * an empty one, counts as still starting.
   */
  waitInitFinish(): void {
    const result = JavaParams.callStaticMethod('getInitResult', JavaParams.buildParams('', JavaParams.STRING));
    if (result === 'true') {
      log.info('广告初始化成功，准备初始化广告对象');
      // The tag becomes the ad's `ID`, under which VivoAd later asks for its state. It must be the
      // name the ad service uses.
      this.bannerAd = new BannerManager().Init('banner');
      this.interstitialAd = new InterstitialManager().init('interstitial');
      this.rewardVideoAd = new RewardVideoManager().Init('rewardVideo');
      this.customAd = new CustomManager().init('nativeExpress');
      this.floatIconAd = new VivoFloatIconManager().init('floatIcon');
      this.splashAd = new VivoSplashManager().init('splash');
      this.isInited = true;
      log.info('广告初始化成功');
    } else if (result === 'error') {
      // Ends the waiting after a failure too, but creates no ad objects. So `isInited` alone
      // doesn't prove that there are ads to show.
      this.isInited = true;
      log.info('广告初始化失败');
    } else {
      log.info('广告初始化中');
      // `later` drops the call if the game restarts, so polling from an old run doesn't go on in
      // the new one.
      later(POLL, () => this.waitInitFinish());
    }
  }

  /** The service can't tell a banner's age. Callers must catch the error. */
  override checkBannerAdTime(): void {
    log.info('checkBannerAdTime');
    throw new Error('checkADTime');
  }
}

/**
 * Derives the signature from the run-time types, in the order of the values: a text and a boolean
 * give STRING followed by BOOL. A value of the wrong type would therefore ask for a different
 * native method.
 */
function hand(method: string, ...values: NativeValue[]): void {
  const codes = values.map((value) => (typeof value === 'string' ? JavaParams.STRING : JavaParams.BOOL)).join('');
  JavaParams.callStaticMethod(method, JavaParams.buildParams(codes), ...values);
}

// Runs on import, so the manager is only registered once something imports this module.
QV_AdMgr(PlatformType.VIVO)(MiniVivoSDKManager);
