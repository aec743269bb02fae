// Random pack: when granted, gives items from the pool in its parameters. Each pack has its own random sequence.
import { ItemType } from '../../core/GameEnum';
import { addItemToItemList, type ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';
import { GameItem } from '../GameItem';
import { ItemMgr } from '../ItemMgr';

export class RandomItem extends GameItem {
  readonly type = ItemType.RANDOM_ITEM;

  override onAdd(id: string, quantity: number, params?: string, obtainWay?: string): ItemRecord[] {
    // Without a pool nothing can be rolled, so the base class handles the pack.
    if (!this.hasPool(id, params)) return super.onAdd(id, quantity, params);
    const merged: ItemRecord[] = [];
    // Gathers the results in one list first, so that `addItems` is called once for all packs. What
    // is returned describes the contents, not the pack.
    for (const item of this.roll(id, quantity, params)) addItemToItemList(merged, item);
    return this.node.need(ItemMgr).addItems(merged, obtainWay);
  }

  override getFinalItem(id: string, quantity: number, params?: string): ItemRecord[] {
    if (!this.hasPool(id, params)) return [];
    // Makes its own rolls, as `onAdd` does, but grants nothing.
    return this.node.need(ItemMgr).getFinalItemList(this.roll(id, quantity, params));
  }

  override canDeduct(): boolean {
    return false;
  }

  /**
   * Also narrows `params` to a string for `roll`, and logs the error, so callers needn't.
   */
  private hasPool(id: string, params?: string): params is string {
    if (!params) log.error('Random item no params:', id);
    return Boolean(params);
  }

  /**
   * Rolls once per pack: 3 packs give at most 3 records, since a roll without a result is left
   * out.
   */
  private roll(id: string, times: number, pool: string): ItemRecord[] {
    const rolls: ItemRecord[] = [];
    for (let i = 0; i < times; i++) {
      const item = Utils.getRootModel('ConfigMgr')!.randomPoolResult(pool, this.getTid(id, pool));
      // Copied, so that changing empty parameters to undefined leaves the object from the pool
      // alone.
      if (item) rolls.push({ ...item, params: item.params || undefined });
    }
    return rolls;
  }
}
