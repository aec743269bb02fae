// Panel to choose the piece for one of the hero's slots ("boxes").
import { Define } from '../../../core/Define';
import type { EquipmentBoxType, EquipmentType } from '../../../core/GameEnum';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node, NodeEvent } from '../../../engine/node';
import type { Label } from '../../../engine/visuals/Label';
import type { ScrollList } from '../../../ui/kit';
import { UiComponent } from '../../../ui/UiComponent';
import type { UnwornPiece } from '../EquipmentMgr';
import type { PieceParams } from './EquipmentInfoPanel';

export interface PieceChoice extends UnwornPiece {
  isChosen: boolean;
}

/**
 * A tap on an entry only moves the selection held here; the hero's equipment changes when
 * `clickEquipment` passes that selection on.
 */
export class EquipmentChangePanel extends UiComponent {
  titleLabel!: Need<Label>;
  list!: Need<ScrollList>;
  wearButton!: Need<Node>;
  emptyNode!: Need<Node>;
  private type: EquipmentType | undefined;
  private box: EquipmentBoxType | undefined;
  private selection: string | undefined;
  private pieces: readonly UnwornPiece[] = [];

  override onLoad(): void {
    this.node.on('select_equipment_item', this.onSelected, this);
  }

  override onInit({ equiepmentType, equipmentBoxType }: PieceParams): void {
    const heroes = Utils.getRootModel('HeroMgr')!;
    const config = Utils.getRootModel('ConfigMgr')!;
    const hero = heroes.curr_hero;
    const name = Define.EQUIPMENT_TYPE_NAME[equiepmentType ?? ''];
    this.type = equiepmentType;
    this.box = equipmentBoxType;
    this.titleLabel.text = name ? `${name} 选 择` : '装备选择';
    // Starts from what the box holds now. This must come before `choices` is read, since each
    // entry is compared with the selection; if the worn piece isn't in the list, no entry is
    // marked.
    this.select((this.box && heroes.getHeroData(hero)?.equipments[this.box]) ?? undefined);
    this.pieces = Utils.getRootModel('EquipmentMgr')!
      .getEquipmentList(hero)
      .filter(({ equipmentId }) => config.getEquipmentConfig(equipmentId)?.type === this.type);
    this.emptyNode.active = this.pieces.length === 0;
    // With an empty list the button still shows if the box already held a piece.
    this.wearButton.active = this.pieces.length > 0 || this.selection !== undefined;
    this.list.adapter.setDataSet(this.choices);
    this.list.view.setAdapter(this.list.adapter);
  }

  /**
   * Builds new objects on each read, so `isChosen` is right only for the selection at that moment.
   * The adapter must be given a new set after every change.
   */
  private get choices(): PieceChoice[] {
    return this.pieces.map((piece) => ({ ...piece, isChosen: piece.id === this.selection }));
  }

  private select(piece: string | undefined): void {
    this.selection = piece;
    // The guide finds the button by this name, which it only has with a selection.
    this.wearButton.name = piece ? 'wear' : '';
  }

  private onSelected(event: NodeEvent<string>): void {
    event.stop();
    // An entry whose id has been cleared dispatches an empty string, which must not replace the
    // selection.
    if (!event.detail) return;
    this.select(event.detail);
    this.list.adapter.setDataSet(this.choices);
    // Updates every index, because the entry that loses its mark has to be redrawn as well as the
    // one that gains it.
    this.pieces.forEach((_, index) => {
      this.list.view.updateItem(index);
    });
    GlobalEvent.emit('SELECT_CHANGE_EQUIPMENT', event.detail);
  }

  clickEquipment(): void {
    const heroes = Utils.getRootModel('HeroMgr')!;
    // Without a box nothing is worn, but the panel closes all the same.
    if (this.box) heroes.setHeroEquipment(heroes.curr_hero, this.box, this.selection);
    this.closePanel();
  }
}
