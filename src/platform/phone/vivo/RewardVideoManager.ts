/*
 * Shows a rewarded video through VivoAd and forwards all three callbacks, so closing it early can
 * be told from finishing it.
 */
import type { RewardInterface, ThreeEnds } from '../common/AdInterfaces';
import { VivoAd } from './VivoAd';

export class RewardVideoManager extends VivoAd implements RewardInterface {
  protected readonly showMethod = 'showRewardVideoAd';
  protected override readonly logName = 'RewardVideoManager';

  Init(tag: string): this {
    return this.setTag(tag);
  }

  show(...ends: ThreeEnds): void {
    this.showAd(...ends);
  }
}
