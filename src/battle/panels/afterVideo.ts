// What a cat gives may ask for a reward video first. Who does not watch it to the end reads why he gets nothing.
import { Define } from '../../core/Define';
import { ui } from '../../core/ui';
import { extraRewardMgr } from '../../ui/neighbours';

export function afterVideo(isAsked: boolean, rewardScene = '', success: () => void): void {
  if (!isAsked) {
    success();
    return;
  }
  const rewardMode = Define.EXTRA_REWARD_MODE.VIDEO;
  extraRewardMgr()?.getExtraReward({ rewardScene, rewardMode, success, fail: (reason) => ui.showTip(reason) });
}
