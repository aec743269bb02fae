// What is offered in a fight may ask for a reward video first. Who does not watch it to the end reads why he gets nothing.
import { Define } from '../../core/Define';
import { ui } from '../../core/ui';
import { extraRewardMgr } from '../../ui/neighbours';
import type { OneVideo } from '../../ui/rewards/OneVideo';

/** At once when no video is asked for. */
export function afterVideo(video: OneVideo | false, rewardScene: string | undefined, success: () => void): void {
  if (!video) {
    success();
    return;
  }
  const answered = video.ask();
  if (!answered) return;
  extraRewardMgr()?.getExtraReward({
    rewardScene: rewardScene ?? '',
    rewardMode: Define.EXTRA_REWARD_MODE.VIDEO,
    success: () => {
      answered();
      success();
    },
    fail: (reason) => {
      answered();
      ui.showTip(reason);
    },
  });
}
