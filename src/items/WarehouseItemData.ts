// One stack in the warehouse.
import type { KeyOwner } from '../core/EncryptData';
import { EncryptObject } from '../core/EncryptObject';
import type { ItemRecord } from '../core/helpers/lists';

export class WarehouseItemData extends EncryptObject<ItemRecord> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addStringDataKey('id');
    this.addIntDataKey('quantity');
    this.addStringDataKey('params');
  }

  isSameItem(id: string, params?: string): boolean {
    return this.getDataValue('id') === id && (this.getDataValue('params') || '') === (params || '');
  }
}
