// What the huts have earned while nobody was there; it stays owed until it is paid, once, plain or threefold.
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';

export class OfflineReward {
  private paidTimes = 0;

  /** `takeTime` gives the time away for it, and refuses when another has had it. */
  constructor(
    readonly items: readonly ItemRecord[],
    private readonly takeTime: () => boolean,
  ) {}

  /**
   * Grants it so many times over, less what was granted before, and returns what came now. A panel pays once at its
   * closing, however it closes, and three times after a video, however late that ends.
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
