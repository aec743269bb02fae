import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';

/**
 * `watched` runs when the video has ended. By then the player may have continued without it, and the panel may be
 * closed or show another offer; `takeOffer` takes care of that. If there is no reward, a message says why.
 */
export function watchVideo(rewardScene: string, watched: () => void): void {
  Utils.getRootModel('ExtraRewardMgr')?.getExtraReward({
    rewardScene,
    rewardMode: Define.EXTRA_REWARD_MODE.VIDEO,
    success: watched,
    fail: (reason) => ui.showTip(reason),
  });
}
