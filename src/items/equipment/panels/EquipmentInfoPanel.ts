// Details of one piece, with buttons to equip, remove and upgrade it.
import { Define } from '../../../core/Define';
import { type EquipmentBoxType, type EquipmentType, EquipmentTypeBox } from '../../../core/GameEnum';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import type { OpenParams } from '../../../core/ui';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/visuals/Label';
import type { TextButton } from '../../../ui/kit';
import { openAbove } from '../../../ui/openAbove';
import { UiComponent } from '../../../ui/UiComponent';
import type { EquipmentAttributeList } from './EquipmentAttributeList';
import type { PieceTile } from './PieceTile';

/** Width of the first button, with and without the upgrade button beside it. */
const WIDTH = { beside: 230, alone: 568 };

export interface PieceParams extends OpenParams {
  equipmentId?: string;
  equiepmentType?: EquipmentType;
  equipmentBoxType?: EquipmentBoxType;
}

/**
 * `refresh` derives everything shown from the id in `piece`, both on opening and whenever
 * equipment changes. It also settles `type` and `box`, on which the button handlers rely, so these
 * may differ from the parameters the panel was opened with.
 */
export class EquipmentInfoPanel extends UiComponent {
  panelTitel!: Need<Label>;
  tile!: Need<PieceTile>;
  equipmentBg!: Need<Node>;
  equipmentTitle!: Need<Label>;
  equipmentLevel!: Need<Label>;
  equipmentDesc!: Need<Label>;
  attributes!: Need<EquipmentAttributeList>;
  btnEquip!: Need<TextButton>;
  btnUnequip!: Need<TextButton>;
  btnUpgrade!: Need<Node>;
  private piece = '';
  private type: EquipmentType | undefined;
  private box: EquipmentBoxType | undefined;

  override onLoad(): void {
    GlobalEvent.on('UPDATE_HERO_EQUIPMENT', this.refresh, this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  override onInit({ equipmentId = '', equiepmentType, equipmentBoxType }: PieceParams): void {
    this.piece = equipmentId;
    this.type = equiepmentType;
    this.box = equipmentBoxType;
    this.refresh();
  }

  /** If the piece no longer exists, nothing changes. */
  private refresh(): void {
    const { piece } = this;
    const equipment = Utils.getRootModel('EquipmentMgr')!;
    const data = equipment.getEquipmentData(piece);
    // The tile draws the icon and also returns the table row, which saves a second lookup. If the
    // kind has no row, the tile is already emptied here while the other fields keep their content.
    const row = data && this.tile.show(data.equipmentId);
    if (!data || !row) return;
    // Must be set before `boxes` is read below, as the candidate slots follow from the type. The
    // table's type replaces the one passed in.
    this.type = row.type;
    this.panelTitel.text = Define.EQUIPMENT_TYPE_NAME[row.type] ?? '装 备';
    this.equipmentBg.color = Define.EQUIPMENT_TYPE_COLOR[row.quality] ?? 0;
    this.equipmentTitle.text = row.name;
    this.equipmentTitle.node.color = Define.QUALITY_TEXT_COLOR[row.quality] ?? 0;
    this.equipmentLevel.text = `lv ${data.level}`;
    this.equipmentDesc.text = row.desc;
    this.attributes.show(piece);

    // The slot that really holds the piece wins over the one passed in; if it isn't worn, the
    // earlier box is kept. Exactly one of the two buttons is then visible.
    const worn = this.boxes.find((box) => this.wornIn(box) === piece);
    this.box = worn ?? this.box;
    this.btnUnequip.node.active = !!worn;
    this.btnEquip.node.active = !worn;
    this.btnUpgrade.active = equipment.hasNextLevel(piece);
    // Both buttons get the same width, since either may be the visible one: 230 beside the upgrade
    // button, 568 when there is no next level.
    const width = this.btnUpgrade.active ? WIDTH.beside : WIDTH.alone;
    this.btnEquip.width = width;
    this.btnUnequip.width = width;
  }

  private get heroes() {
    return Utils.getRootModel('HeroMgr')!;
  }

  private get boxes(): readonly EquipmentBoxType[] {
    return this.type ? EquipmentTypeBox[this.type] : [];
  }

  /** Ignores a saved id whose piece no longer exists. */
  private wornIn(box: EquipmentBoxType): string | undefined {
    // A slot with an outdated id counts as free, so `onEquipment` can fill it.
    const piece = this.heroes.getHeroData(this.heroes.curr_hero)?.equipments[box];
    return piece && Utils.getRootModel('EquipmentMgr')!.isEquipmentOwnd(piece) ? piece : undefined;
  }

  onEquipment(): void {
    const { boxes, piece } = this;
    // Two simultaneous taps must not put it into two slots.
    if (!boxes.some((one) => this.wornIn(one) === piece)) {
      // A type with a single slot replaces whatever is in it. With several slots the first free
      // one is taken; if none is free, nothing is worn here and the event asks for a choice
      // instead.
      const box = boxes.length === 1 ? boxes[0] : boxes.find((one) => !this.wornIn(one));
      if (box) this.heroes.setHeroEquipment(this.heroes.curr_hero, box, piece);
      else if (this.type) GlobalEvent.emit('EQUIPMENT_SET_POSITION', piece, this.type);
    }
    this.closePanel();
  }

  unEquipment(): void {
    // Removal is a call without a piece. `refresh` has set the box to the slot that holds the
    // piece whenever the remove button is visible.
    if (!this.box) return;
    this.heroes.setHeroEquipment(this.heroes.curr_hero, this.box);
    this.closePanel();
  }

  openUpgradePanel(): void {
    openAbove(this.node, 'EquipmentNewUpgradePanel', {
      equipmentId: this.piece,
      equiepmentType: this.type,
      equipmentBoxType: this.box,
    });
  }
}
