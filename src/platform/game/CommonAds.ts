// Reward videos of the common build, shown by the platform's ad manager.
import { log } from '../../engine/log';
import { NO_VIDEO, type RewardCallbacks, VIDEO_LEFT_EARLY } from '../../ui/rewards/RewardCallbacks';
import { QV_GlobalAdMgr } from '../phone/QV_GlobalAdMgr';
import { Ads } from './Ads';

export class CommonAds extends Ads {
  override isSupportVideoAd(): boolean {
    return true;
  }

  override canPlayVideoAd(): boolean {
    log.info('能否播放广告CommonAds', true);
    return true;
  }

  /**
   * Neither this method nor the check pauses anything: the outcome arrives later through exactly
   * the callback that matches it. The check answers true in this class, so the early return
   * matters only to a subclass that overrides it.
   */
  override showVideoAd({ success, fail }: RewardCallbacks): void {
    log.info('播放广告CommonAds');
    if (!this.canPlayVideoAd()) {
      fail?.(NO_VIDEO);
      return;
    }
    // The order of the arguments decides the message: watched to the end, left early, no video
    // available.
    QV_GlobalAdMgr.showRewardVideos(
      success,
      () => fail?.(VIDEO_LEFT_EARLY),
      () => fail?.(NO_VIDEO),
    );
  }
}
