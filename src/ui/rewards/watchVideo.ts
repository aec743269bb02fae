// For whoever offers something for a video.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';

/**
 * `watched` is told at the video's end. That may be after the player has gone on without it: the panel may be closed by then,
 * or offer something else. Who gets nothing reads why.
 */
export function watchVideo(rewardScene: string, watched: () => void): void {
  Utils.getRootModel('ExtraRewardMgr')?.getExtraReward({
    rewardScene,
    rewardMode: Define.EXTRA_REWARD_MODE.VIDEO,
    success: watched,
    fail: (reason) => ui.showTip(reason),
  });
}
