// Stackable items, stored by `WarehouseMgr`.
import { ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { GameItem } from '../GameItem';

const warehouse = () => Utils.getRootModel('WarehouseMgr')!;

export class WarehouseItem extends GameItem {
  readonly type = ItemType.WAREHOUSE;

  override canAdd(): boolean {
    return true;
  }

  override onAdd(id: string, quantity: number, params?: string): ItemRecord[] {
    // Stored before the event goes out, so listeners that ask for the quantity find the item
    // already there.
    warehouse().addItem(id, quantity, params);
    this.emit('ON_WAREHOUSE_ITEM_ADD', id, quantity, params);
    return [{ id, quantity, params }];
  }

  override getQuantity(id: string, params?: string): number {
    return warehouse().getItemQuantity(id, params);
  }

  override canDeduct(id: string, quantity: number, params?: string): boolean {
    return warehouse().canDeduct(id, quantity, params);
  }

  override onDeduct(id: string, quantity: number, params?: string): boolean {
    const isTaken = warehouse().deductItem(id, quantity, params);
    // A refused deduction stays silent, so listeners hear only of items that really left.
    if (isTaken) this.emit('ON_WAREHOUSE_ITEM_DEDUCT', id, quantity, params);
    return isTaken;
  }

  override onGiveBack(id: string, quantity: number, params?: string): void {
    // Goes the same way as a grant, so `ON_WAREHOUSE_ITEM_ADD` is emitted for returned items too,
    // and listeners can't tell them from new ones.
    this.onAdd(id, quantity, params);
  }
}
