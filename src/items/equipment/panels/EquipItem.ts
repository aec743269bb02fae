// Unworn piece in the list of the hero panel; a tap opens its details.
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import { ListItem } from '../../../ui/ListItem';
import { openAbove } from '../../../ui/openAbove';
import type { UnwornPiece } from '../EquipmentMgr';
import type { PieceTile } from './PieceTile';

export class EquipItem extends ListItem<UnwornPiece> {
  tile!: Need<PieceTile>;
  private piece = '';

  /**
   * The event is global and reaches this item for upgrades of other pieces too, so `onLevelUp` has
   * to compare ids.
   */
  override onLoad(): void {
    GlobalEvent.on('ON_EQUIPMENT_LEVEL_UP', this.onLevelUp, this);
  }

  /**
   * Removes the listener registered with this item as its owner; otherwise a destroyed item would
   * still react to upgrades.
   */
  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  override setData(entry: UnwornPiece): void {
    this.init(entry.id, entry);
  }

  init(piece: string, { equipmentId, level }: Pick<UnwornPiece, 'equipmentId' | 'level'>): void {
    this.piece = piece;
    this.tile.show(equipmentId, `Lv ${level}`);
  }

  onOpenWeaponUpgradePanel(): void {
    // Despite its name, `equipmentId` carries the id of the owned piece here, such as "e_3", not
    // its kind.
    openAbove(this.node, 'EquipmentInfoPanel', { equipmentId: this.piece });
  }

  /**
   * The entry from the list holds the old level, so the current one is read from the manager.
   */
  private onLevelUp(piece: string): void {
    const data = piece === this.piece && Utils.getRootModel('EquipmentMgr')!.getEquipmentData(piece);
    if (data) this.init(piece, data);
  }
}
