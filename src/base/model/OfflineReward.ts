// What the huts have earned while nobody was there. It is paid once, plain or threefold, however its panel goes away and
// however late a video ends.
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { TimeAway } from '../types';

export class OfflineReward implements TimeAway {
  private paidTimes = 0;

  /** `takeTime` gives the time away for it, and refuses when another has had it. */
  constructor(
    readonly items: readonly ItemRecord[],
    private readonly takeTime: () => boolean,
  ) {}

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
