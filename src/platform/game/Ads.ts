// Ads as the game uses them. This base class grants rewards without a video; each platform overrides it.
import { BaseModule } from '../../core/BaseModule';
import { director } from '../../engine/director';
import { log } from '../../engine/log';
import { NO_VIDEO, type RewardCallbacks } from '../../ui/rewards/RewardCallbacks';

export class Ads extends BaseModule {
  /** Number of open panels that request a banner. */
  showBannerCount = 0;

  override onLoad(): void {
    director.persist(this.node);
    if (!this.isSupportBannerAd()) return;
    this.showBannerCount = 0;
    this.on('SHOW_BANNER_ADS', this.onShowBanner);
    this.on('HIDE_BANNER_ADS', this.onHideBanner);
  }

  isSupportBannerAd(): boolean {
    return false;
  }

  isSupportVideoAd(): boolean {
    return true;
  }

  canPlayVideoAd(): boolean {
    log.info('能否播放广告', true);
    return true;
  }

  setVideoLoadStatus(_isLoaded: boolean): void {}
  removeBanner(): void {}
  createNewBanner(_unitId: string): void {}

  onShowBanner(): void {
    this.showBannerCount++;
    if (this.showBannerCount > 0) this.showBanner();
  }

  onHideBanner(): void {
    this.showBannerCount--;
    if (this.showBannerCount <= 0) this.hideBanner();
  }

  hideBanner(): void {}
  /** May be called while the banner is visible. */
  showBanner(): void {}
  createVideoAd(_unitId: string): void {}

  showVideoAd(callbacks: RewardCallbacks, _rewardScene?: string): void {
    log.info('播放视频广告');
    if (this.canPlayVideoAd()) callbacks.success?.();
    else callbacks.fail?.(NO_VIDEO);
  }
}
