// Base class for sharing with friends; supports nothing.
import { Component } from '../../engine/component';
import { director } from '../../engine/director';
import type { RewardCallbacks } from '../../ui/rewards/RewardCallbacks';

export class Share extends Component {
  override onLoad(): void {
    director.persist(this.node);
  }

  init(): void {}

  isSupportShare(): boolean {
    return false;
  }

  isShareReward(): boolean {
    return false;
  }

  /**
   * Answers at once, without opening anything. Here `isSupportShare` is false, so `fail` gets the
   * message; a subclass that overrides only that check would grant the reward immediately.
   */
  share(_rewardScene: string, { success, fail }: RewardCallbacks): void {
    if (this.isSupportShare()) success?.();
    else fail?.('不支持分享');
  }
}
