// Piece in the list of `EquipmentChangePanel`; one can be selected.
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { ListItem } from '../../../ui/ListItem';
import { showChosen } from '../../../ui/visual/showChosen';
import type { UnwornPiece } from '../EquipmentMgr';
import type { PieceChoice } from './EquipmentChangePanel';
import type { PieceTile } from './PieceTile';

/**
 * Types the event's detail as a string for both the dispatch below and the listener in
 * `EquipmentChangePanel`.
 */
declare module '../../../engine/node' {
  interface NodeEvents {
    /** Id of the tapped piece. */
    select_equipment_item: string;
  }
}

export class EquipmentNewItem extends ListItem<PieceChoice> {
  tile!: Need<PieceTile>;
  selectTipNode!: Need<Node>;
  private piece = '';
  private level = 0;

  override setData(choice: PieceChoice): void {
    // Redraws the tile only for another piece or level; when just the selection changes, only the
    // mark is touched.
    if (choice.id !== this.piece || choice.level !== this.level) this.init(choice.id, choice);
    if (choice.isChosen) this.onActive();
    else this.unActive();
  }

  init(piece: string, { equipmentId, level }: Pick<UnwornPiece, 'equipmentId' | 'level'>): void {
    this.piece = piece;
    this.level = level;
    // A reused entry may still carry the mark of its former piece. `setData` puts it back
    // afterwards if the new one is chosen.
    this.unActive();
    this.tile.show(equipmentId, `Lv ${level}`);
  }

  /** The tile loses its glow there, so the piece must be shown anew. */
  override onPooled(): void {
    // An empty id differs from that of any real piece, so the next `setData` runs `init` even for
    // the same piece.
    this.piece = '';
  }

  onClick(): void {
    this.node.dispatch('select_equipment_item', this.piece);
  }

  onActive(): void {
    // An entry that is already marked is left alone, so repeated updates don't run `showChosen`
    // again.
    if (!this.selectTipNode.active) showChosen(this.selectTipNode);
  }

  unActive(): void {
    this.selectTipNode.active = false;
  }
}
