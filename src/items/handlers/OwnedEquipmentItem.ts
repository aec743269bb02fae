// One owned piece of equipment, by its unique id ("e_3"). Has the name and icon of its kind.
import { type IconType, ItemId, ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';
import type { ItemIcon } from '../types';
import { EquipmentItem } from './EquipmentItem';

const equipment = () => Utils.getRootModel('EquipmentMgr')!;

export class OwnedEquipmentItem extends EquipmentItem {
  override readonly type = ItemType.OWNED_EQUIPMENT;
  override readonly isLostWhenSpent = true;

  /** Only `EquipmentItem` creates pieces. */
  override onAdd(): ItemRecord[] {
    return [];
  }

  override getQuantity(_id: string, params = ''): number {
    // A unique id stands for a single piece, so the count is either 1 or 0.
    return equipment().isEquipmentOwnd(params) ? 1 : 0;
  }

  /** The type id of its kind, so that formulas accept any piece of it. */
  override getTid(_id: string, params?: string): string {
    // Replaces the id by that of plain equipment and the piece by its kind. For a piece "e_3" the
    // base class thus gets the same arguments as for ungranted equipment of that kind.
    return super.getTid(ItemId.EQUIPMENT, this.getKind(params));
  }

  override generateIcon(
    id: string,
    quantity: number,
    type: IconType,
    params = '',
    pressedCallback?: (item: ItemRecord) => void,
    options?: object,
  ): ItemIcon | undefined {
    // The record holds only the id of the piece, so the level for the icon has to be looked up.
    const level = equipment().getEquipmentLevel(params);
    return Utils.getRootModel('IconHelper')?.getIcon(type, { id, quantity, params, level, pressedCallback }, options);
  }

  override canDeduct(id: string, quantity: number, params?: string): boolean {
    // The same piece can't be taken twice, so a quantity of 2 is refused even if it is owned.
    return this.getQuantity(id, params) > 0 && quantity <= 1;
  }

  override onDeduct(id: string, quantity: number, params?: string): boolean {
    if (!params) {
      log.error('Owned Equipment item no params:', id);
      return false;
    }
    // Must come before the removal, which ignores the quantity: otherwise deducting 0 would still
    // take the piece.
    if (quantity <= 0) return true;
    const isRemoved = equipment().removeEquipment(params);
    // Emitted only once the piece is really gone.
    if (isRemoved) this.emit('ON_EQUIPMENT_REMOVE', id, quantity, params);
    return isRemoved;
  }

  protected override getKind(params = ''): string | undefined {
    return equipment().getEquipmentConfigId(params);
  }
}
