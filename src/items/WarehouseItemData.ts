// Saved stack of one item.
import type { KeyOwner } from '../core/EncryptData';
import { EncryptObject } from '../core/EncryptObject';
import type { ItemRecord } from '../core/helpers/lists';

/**
 * Holds an id, a quantity and parameters, and changes the quantity only by positive amounts that
 * never take it below zero.
 */
export class WarehouseItemData extends EncryptObject<ItemRecord> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addStringDataKey('id');
    this.addIntDataKey('quantity');
    this.addStringDataKey('params');
  }

  isSameItem(id: string, params?: string): boolean {
    // Missing and empty parameters count as the same.
    return this.getDataValue('id') === id && (this.getDataValue('params') || '') === (params || '');
  }

  add(quantity: number): void {
    // Zero and negative amounts are ignored silently.
    if (quantity > 0) this.setDataValue('quantity', this.getDataValue('quantity') + quantity);
  }

  canDeduct(quantity: number): boolean {
    // Taking 5 of 5 is allowed and leaves 0, which `isNeedRemove` then reports.
    return quantity > 0 && quantity <= this.getDataValue('quantity');
  }

  deduct(quantity: number): boolean {
    if (!this.canDeduct(quantity)) return false;
    this.setDataValue('quantity', this.getDataValue('quantity') - quantity);
    return true;
  }

  isNeedRemove(): boolean {
    return this.getDataValue('quantity') <= 0;
  }
}
