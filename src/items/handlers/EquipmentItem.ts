// A kind of equipment, as in tables and rewards. Granting it creates pieces, which are `OWNED_EQUIPMENT` items.
import { ItemId, ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';
import type { EquipmentRow } from '../../tables/items/EquipmentNewConfig';
import { GameItem } from '../GameItem';

/**
 * `params` names the kind of equipment, and the getters read its table row through `getEquipment`.
 * `type` is declared as the whole enum, so a subclass can set another value.
 */
export class EquipmentItem extends GameItem {
  readonly type: ItemType = ItemType.EQUIPMENT;

  override onAdd(id: string, quantity: number, params?: string): ItemRecord[] {
    if (!params) {
      log.error('Equipment item no params:', id);
      return [];
    }
    // One record per piece, since each has its own id: a quantity of 3 calls `addEquipment` three
    // times and gives three records of quantity 1.
    const pieces = Array.from({ length: quantity }, () => ({
      id: ItemId.OWNED_EQUIPMENT,
      quantity: 1,
      params: Utils.getRootModel('EquipmentMgr')!.addEquipment(params),
    }));
    // Emitted after the loop, when all the pieces have been created.
    this.emit('ON_EQUIPMENT_ADDED', pieces);
    return pieces;
  }

  override getIcon(_id: string, params?: string): string | undefined {
    return this.getEquipment(params)?.icon;
  }

  override getQuality(_id: string, params?: string): string {
    const quality = this.getEquipment(params)?.quality;
    // An unknown kind is logged and treated as 'white', so callers always get a quality.
    if (!quality) log.error('Equipment item getQuality error: no config', params);
    return quality ?? 'white';
  }

  override getName(_id: string, params?: string): string | undefined {
    return this.getEquipment(params)?.name;
  }

  override getDesc(_id: string, _quantity?: number, params?: string): string {
    return this.getEquipment(params)?.desc ?? '';
  }

  override getSortWeight(id: string, params?: string): number {
    // The row's weight is added to the general one, which orders kinds among themselves; an
    // unknown kind adds 0.
    return super.getSortWeight(id) + (this.getEquipment(params)?.sortWeight ?? 0);
  }

  /** Id in the equipment table. */
  protected getKind(params?: string): string | undefined {
    return params;
  }

  private getEquipment(params?: string): EquipmentRow | undefined {
    // Every table lookup passes through `getKind`, so overriding that method is enough for items
    // whose `params` hold something else.
    const kind = this.getKind(params);
    return kind ? Utils.getRootModel('ConfigMgr')?.getEquipmentConfig(kind) : undefined;
  }
}
