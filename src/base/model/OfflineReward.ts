// Reward for the time offline. Paid once: normal, or tripled for a video.
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';

export class OfflineReward {
  private paidTimes = 0;

  /** `takeTime` uses up the offline time; returns false if that was already rewarded. */
  constructor(
    readonly items: readonly ItemRecord[],
    private readonly takeTime: () => boolean,
  ) {}

  /**
   * Grants the reward `times` over, minus what was paid before, and returns the new items. The panel pays 1 when it
   * closes, and 3 after a video, which may end later.
   */
  pay(times: 1 | 3): ItemRecord[] {
    const missing = times - this.paidTimes;
    if (missing <= 0 || (this.paidTimes === 0 && !this.takeTime())) return [];
    this.paidTimes = times;
    return (
      Utils.getRootModel('ItemMgr')?.addItems(
        this.items.map((item) => ({ ...item, quantity: item.quantity * missing })),
      ) ?? []
    );
  }
}
