// What the folk have collected while the player was away: to take as it is, or threefold for a video.
import type { TimeAway, Village } from '../../base/types';
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import { extraRewardMgr } from '../../ui/neighbours';
import type { ItemRow } from '../../ui/rewards/ItemRow';
import { UiComponent } from '../../ui/UiComponent';
import { UiMgr } from '../../ui/UiMgr';

const BUTTON = 'OfflineRewardDouble';

export class OfflineCollectPanel extends UiComponent {
  collectLayout!: Need<ItemRow>;
  collectTimeLabel!: Need<Label>;
  collectTimeLimitLabel!: Need<Label>;
  collectProccess!: Need<ProgressBar>;
  private reward: TimeAway | undefined;
  private isAsking = false;

  override onInit({ reward }: OpenParams & { reward?: TimeAway }): void {
    this.reward = reward;
    this.isAsking = false;
    this.collectLayout.show(reward?.items ?? []);
    const village = Utils.findManager<Village>('NewUnitMgr')!;
    const most = village.getOfflineMaxTime();
    const away = Math.min(village.getOfflineTime(), most);
    this.collectTimeLabel.text = Utils.getTimerStr(away);
    this.collectTimeLimitLabel.text = `(上限 ${Utils.getAdvanceTimerStr(most)} )`;
    this.collectProccess.progress = away / Math.max(most, 1);
    GlobalEvent.emit('ON_VIDEO_BTN_SHOW', Define.EXTRA_REWARD_SCENE.DOUBLE_OFFLINE_REWARD);
    GlobalEvent.emit('FUNCTION_BTN_SHOW', BUTTON);
  }

  onClaim(): void {
    this.closePanel();
  }

  onMaxClaim(): void {
    if (this.isAsking) return;
    this.isAsking = true;
    // The panel may be gone when the video ends, and has paid the plain reward then: this pays the rest.
    const { reward } = this;
    extraRewardMgr()?.getExtraReward({
      rewardScene: Define.EXTRA_REWARD_SCENE.DOUBLE_OFFLINE_REWARD,
      rewardMode: Define.EXTRA_REWARD_MODE.VIDEO,
      success: () => {
        reward?.pay(3);
        if (this.valid && reward === this.reward) this.closePanel();
      },
      fail: (message) => {
        if (reward === this.reward) this.isAsking = false;
        UiMgr.showTip(message);
      },
    });
    GlobalEvent.emit('FUNCTION_BTN_CLICK', BUTTON);
  }

  /** However it was closed. */
  override onClosed(): void {
    this.reward?.pay(1);
    this.reward = undefined;
    this.collectLayout.clear();
  }
}
