// Drops loot on a role message of its holder. Each stack rolls separately.
import { Utils } from '../../core/Utils';
import { BuffBase } from './BuffBase';
import { numberOf } from './params';

interface Loot {
  triggerEvent: string;
  poolId: string;
  /** Chance in percent. */
  rate: number;
  maxCount: number;
}

export class DropItemOnEvent extends BuffBase<Loot> {
  /**
   * Kept in this object and not in a buff flag, so a newly made buff starts again at 0.
   */
  private triggerCount = 0;

  protected parseParamList([triggerEvent, poolId, rate, maxCount]: readonly string[]): Loot | undefined {
    if (!triggerEvent || !poolId) return undefined;
    return { triggerEvent, poolId, rate: numberOf(rate, 100), maxCount: numberOf(maxCount, 1) };
  }

  protected override onInit(): void {
    this.listen(this.params.triggerEvent, this.onTrigger);
  }

  private onTrigger(): void {
    const { rate, maxCount } = this.params;
    if (this.triggerCount >= maxCount) return;
    // Counts messages, not drops: one that yields no loot still uses up one of `maxCount`.
    this.triggerCount++;
    // With 3 stacks, one message rolls three times and can drop up to three results. A rate of 2.5
    // is compared as 250, which allows fractions of a percent.
    for (let i = 0; i < this.count; i++) if (Utils.random(10000) <= rate * 100) this.drop();
  }

  private drop(): void {
    const result = Utils.getRootModel('ConfigMgr')?.randomPoolResult(this.params.poolId, 'drop');
    // The pool may yield nothing; the roll then ends without a drop.
    if (!result) return;
    const { x, y } = this.role.node;
    const items = Utils.getRootModel('ItemMgr')?.getFinalItemList([result]) ?? [];
    Utils.getRootModel('ItemDropMgr')?.addDropItems(items);
    // One result can expand to several items. Each is announced by itself, with its own position
    // object, at the place where the holder is now.
    for (const itemData of items) {
      this.emit('NEW_DROP_ITEM', { prefab: 'DropItem', itemData, position: { x, y } });
    }
  }
}
