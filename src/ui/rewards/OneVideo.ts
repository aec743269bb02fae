// A button that offers something for a video asks for one at a time. An answer may never come: whoever opens the panel anew
// may ask again.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';

export class OneVideo {
  private asked: object | undefined;

  /** `watched` is told at its end, however late that is. Who leaves it early reads why he gets nothing. */
  watch(rewardScene: string, watched: () => void): void {
    const answered = this.ask();
    if (!answered) return;
    Utils.getRootModel('ExtraRewardMgr')?.getExtraReward({
      rewardScene,
      rewardMode: Define.EXTRA_REWARD_MODE.VIDEO,
      success: () => {
        answered();
        watched();
      },
      fail: (reason) => {
        answered();
        ui.showTip(reason);
      },
    });
  }

  /**
   * For who asks for the video elsewhere. Returns what to call once it has been answered; nothing while the last one is
   * still playing.
   */
  ask(): (() => void) | undefined {
    if (this.asked) return undefined;
    const asked = {};
    this.asked = asked;
    return () => {
      if (this.asked === asked) this.asked = undefined;
    };
  }

  /** Whoever offers something else meanwhile would take the place of what is being watched for. */
  get isAwaited(): boolean {
    return this.asked !== undefined;
  }

  forget(): void {
    this.asked = undefined;
  }
}
