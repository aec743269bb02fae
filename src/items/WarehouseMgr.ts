// Stores all stackable items, such as wood, stones, keys and minerals, in one stack for each id and parameters.
import { Define } from '../core/Define';
import type { EncryptArray } from '../core/EncryptArray';
import type { ItemRecord } from '../core/helpers/lists';
import { NewDataModule } from '../data/NewDataModule';
import { WarehouseItemData } from './WarehouseItemData';

/**
 * Finds a stack by id and parameters, lets the stack check and change its own quantity, and saves
 * after each grant or successful deduction. Parameters are compared as given, so callers must fill
 * in defaults first, or the same item ends up in two stacks.
 */
export class WarehouseMgr extends NewDataModule<{ item_list: ItemRecord[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.WarehouseMgr;

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('item_list', WarehouseItemData);
  }

  get item_list(): EncryptArray<WarehouseItemData> {
    // Exists only once `initDataKey` has registered the list.
    return this.getDataObj('item_list')!;
  }

  getItemObj(id: string, params?: string): WarehouseItemData | undefined {
    return this.item_list.getItemByFunc((stack) => stack.isSameItem(id, params));
  }

  getItemQuantity(id: string, params?: string): number {
    return this.getItemObj(id, params)?.getDataValue('quantity') ?? 0;
  }

  addItem(id: string, quantity: number, params?: string): void {
    const stack = this.getItemObj(id, params);
    if (stack) stack.add(quantity);
    else this.item_list.push({ id, quantity, params });
    this.save();
  }

  canDeduct(id: string, quantity: number, params?: string): boolean {
    // An item without a stack can't be deducted, whatever the amount.
    return this.getItemObj(id, params)?.canDeduct(quantity) ?? false;
  }

  deductItem(id: string, quantity: number, params?: string): boolean {
    const stack = this.getItemObj(id, params);
    // A refused deduction returns before anything is changed or saved.
    if (!stack?.deduct(quantity)) return false;
    // Removed before saving, so a used-up stack is neither stored nor listed.
    if (stack.isNeedRemove()) this.removeItemObj(stack);
    this.save();
    return true;
  }

  removeItemObj(stack: WarehouseItemData): void {
    // Doesn't save; the caller has to, as `deductItem` does.
    this.item_list.removeByObj(stack);
  }

  getItemList(): ItemRecord[] {
    return this.item_list.getValue();
  }

  getItemListByTag(tag: string): ItemRecord[] {
    return this.getItemList().filter(({ id }) => this.ConfigMgr.getItemConfig(id)?.tag === tag);
  }
}
