// Ads of the chat app: a banner at the bottom while a panel requests one, and reward videos, one at a time.
import { Define } from '../../core/Define';
import { settings } from '../../core/settings';
import { Utils } from '../../core/Utils';
import { attempt, log } from '../../engine/log';
import { NO_VIDEO, type RewardCallbacks } from '../../ui/rewards/RewardCallbacks';
import { Ads } from '../game/Ads';
import { QV_GlobalAdMgr } from '../phone/QV_GlobalAdMgr';
import { type BannerAd, chatApp, type RewardedVideoAd, type VideoResult } from './runtime';

/** Initial banner size in window units; `onResize` gives the real one. */
const WIDTH = 500;
const HEIGHT = 100;
/** Seconds. Without a network each attempt fails at once. */
const LOAD_AGAIN_AFTER = 5;

/**
 * Keeps one banner and one reward video, which `start` creates. The banner follows `isBannerShow`,
 * whatever the order of requests and loading. For videos, `showVideoAd` stores the callbacks and
 * `endVideo` takes them out again, whether the video was closed or refused.
 */
export class WechatAds extends Ads {
  videoAd: RewardedVideoAd | undefined;
  /**
   * Set when a video has loaded and cleared as soon as one is requested, so a second request
   * during a video is refused.
   */
  isVideoLoaded = false;
  /**
   * Stays set after the video ends, so a repeated close event still names the last scene.
   */
  rewardScene: string | undefined;
  /**
   * Waiting for the current video to end; `endVideo` clears it so that one video answers at most
   * once.
   */
  videoCallback: RewardCallbacks | undefined;
  bannerAd: BannerAd | undefined;
  /** Whether a panel requests the banner. */
  isBannerShow = false;
  isIphoneX = false;
  /** Game clock, in seconds. */
  bannerCreateTime = 0;

  override start(): void {
    this.createBanner(settings.bannerUnitId);
    this.createVideoAd(settings.videoUnitId);
  }

  override isSupportBannerAd(): boolean {
    return true;
  }

  override isSupportVideoAd(): boolean {
    return true;
  }

  /**
   * The old banner goes first, so there are never two. If the app throws while creating the new
   * one, `bannerAd` stays undefined and the game goes on without a banner.
   */
  createBanner(adUnitId = settings.bannerUnitId): void {
    this.removeBanner();
    try {
      const { model, windowWidth, windowHeight } = chatApp().getSystemInfo();
      if (model.includes('iPhone X')) {
        log.info('检测到属于iPhone X系列');
        this.isIphoneX = true;
      }
      // Used for the first guess and again for the real size. A banner wider than the window gets
      // a negative `left`: 500 in a window of 375 gives -62.5, which keeps it centred.
      const place = (width: number, height: number) => ({
        left: (windowWidth - width) / 2,
        top: windowHeight - height - (this.isIphoneX ? Define.IPHONE_X_BANNER_OFFSET : 0),
      });
      const style = { ...place(WIDTH, HEIGHT), width: WIDTH };
      const banner = chatApp().createBannerAd({ adUnitId, adIntervals: Define.BANNER_REFRESH_INTERVAL, style });
      this.bannerAd = banner;
      banner.onResize(({ width, height }) => Object.assign(banner.style, place(width, height)));
      banner.onError((error) => {
        log.warn('banner load failed', error);
        this.emit('BANNER_LOAD_FAILED');
      });
      banner.onLoad(() => {
        log.info('banner load success');
        // Loading takes time, and panels may have opened or closed meanwhile, so the current wish
        // decides.
        if (this.isBannerShow) banner.show();
        else banner.hide();
      });
    } catch (error) {
      log.warn('createNewBanner exception', error);
    }
    // After a failure the old time stays, so a later hide that finds it too old tries again.
    if (this.bannerAd) this.bannerCreateTime = this.now;
  }

  /**
   * Without an id, the default of `createBanner` applies.
   */
  override createNewBanner(adUnitId?: string): void {
    this.createBanner(adUnitId);
  }

  override removeBanner(): void {
    this.bannerAd?.destroy();
    this.bannerAd = undefined;
  }

  /**
   * Records the wish even without a banner; one that loads later then shows itself.
   */
  override showBanner(): void {
    if (this.isBannerShow) return;
    this.isBannerShow = true;
    this.bannerAd?.show();
  }

  override hideBanner(): void {
    if (!this.isBannerShow) return;
    this.isBannerShow = false;
    this.bannerAd?.hide();
    // Only after hiding, so that the player doesn't see the banner being replaced.
    if (Define.BANNER_FORCE_REFRESH) this.checkBannerForceRefresh();
  }

  /** Replaces an old banner while it is hidden. */
  checkBannerForceRefresh(): void {
    if (this.now - this.bannerCreateTime >= Define.BANNER_FORCE_REFRESH_INTERVAL) this.createNewBanner();
  }

  private get now(): number {
    return Utils.getRootModel('PlatformUtils')!.getServerTime();
  }

  /**
   * If the app throws here, `videoAd` stays undefined and each later request for a video fails
   * with `NO_VIDEO`.
   */
  override createVideoAd(adUnitId = settings.videoUnitId): void {
    try {
      const video = chatApp().createRewardedVideoAd({ adUnitId });
      this.videoAd = video;
      video.onLoad(() => this.setVideoLoadStatus(true));
      video.onError((error) => this.onVideoError(error));
      video.onClose((result) => this.onCloseVideoAd(result));
    } catch (error) {
      log.warn('createVideoAd exception', error);
    }
  }

  override canPlayVideoAd(): boolean {
    return this.videoAd !== undefined && this.isVideoLoaded;
  }

  override setVideoLoadStatus(isLoaded: boolean): void {
    this.isVideoLoaded = isLoaded;
  }

  /**
   * A retry that fails comes back here through `onError`, so loading is repeated after each pause
   * until it succeeds.
   */
  onVideoError(error: unknown): void {
    log.warn('The video did not load:', error);
    this.scheduleOnce(this.loadVideo, LOAD_AGAIN_AFTER);
  }

  private loadVideo(): void {
    this.videoAd?.load().catch(ignoreTold);
  }

  /**
   * Either fails at once, or takes over the callbacks until the video ends. The flag is cleared
   * before `show`, since showing is asynchronous and another request could come first.
   */
  override showVideoAd(callbacks: RewardCallbacks, rewardScene?: string): void {
    if (!this.canPlayVideoAd()) {
      callbacks.fail?.(NO_VIDEO);
      return;
    }
    this.videoCallback = callbacks;
    this.rewardScene = rewardScene;
    this.isVideoLoaded = false;
    this.emit('VIDEO_AD_START', rewardScene);
    const video = this.videoAd!;
    // The first `catch` loads the video and shows it once more. The second one receives a failure
    // of either step, so there is no third attempt.
    video
      .show()
      .catch(() => video.load().then(() => video.show()))
      .catch((error: unknown) => this.onVideoRefused(error));
  }

  /** A video that could not be shown grants no reward, but the player can try again. */
  private onVideoRefused(error: unknown): void {
    log.warn('The video could not be shown:', error);
    // `isEnded: false` makes listeners of the close event count this as unwatched, while the
    // caller hears that there is no video.
    this.endVideo({ isEnded: false }, ({ fail }) => fail?.(NO_VIDEO));
  }

  onCloseVideoAd(result: VideoResult): void {
    this.endVideo(result, ({ success, fail }) => {
      if (!isWatched(result)) {
        fail?.('看完视频才能得奖励');
        return;
      }
      // The reward comes before the conversion report, and an unfinished video reaches neither.
      if (success) attempt(success);
      QV_GlobalAdMgr.whenAdClick();
    });
  }

  /**
   * Takes the callbacks out before the event is sent. A listener that starts another video then
   * stores new callbacks without losing these or having its own answered too early.
   */
  private endVideo(result: VideoResult, answer: (callbacks: RewardCallbacks) => void): void {
    const { videoCallback } = this;
    this.videoCallback = undefined;
    this.emit('VIDEO_AD_CLOSE', this.rewardScene, result);
    if (videoCallback) answer(videoCallback);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.videoAd?.destroy();
    this.videoAd = undefined;
    this.removeBanner();
  }
}

/** Where a video can't be closed early, the app reports no result. */
export function isWatched(result: VideoResult): boolean {
  // Needs `??`, not `||`: undefined gives true, but an explicit false has to stay false.
  return result?.isEnded ?? true;
}

/** The app also reports a failed load through `onError`. */
function ignoreTold(): void {}
