// One of the hero's equipment slots: shows the piece, or a plus. A tap opens its details, or the list of pieces.
import { BaseModule } from '../../../core/BaseModule';
import type { EquipmentBoxType, EquipmentType } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { backOut, stopTweens, tween } from '../../../engine/tween';
import { openAbove } from '../../../ui/openAbove';
import type { PieceTile } from '../../equipment/panels/PieceTile';

/** The picture of the plus is small, so it is enlarged. */
const SCALE = { empty: 2, filled: 1 };

export class HeroInfoEquipmentBtn extends BaseModule {
  equipmentType: EquipmentType = 'weapon';
  equipmentBoxType: EquipmentBoxType = 'weapon';
  tile!: Need<PieceTile>;
  /** Contains the plus and the icon of the piece. */
  iconNode!: Need<Node>;
  defaultIcon!: Need<Node>;
  upgradeMark!: Need<Node>;
  private piece: string | undefined;

  override onLoad(): void {
    this.on('UPDATE_HERO_EQUIPMENT', this.onChanged);
    this.on('EQUIPED_EQUIPMENT_REMOVE', this.onRemoved);
  }

  override onEnable(): void {
    this.refresh();
  }

  private onChanged(): void {
    const before = this.piece;
    this.refresh();
    if (this.piece && this.piece !== before) this.land();
  }

  /** Drop animation of a piece that was just put on. */
  private land(): void {
    const { node } = this;
    stopTweens(node);
    node.scale = 1.4;
    tween(node).to(0.25, { scaleX: 1, scaleY: 1 }, backOut).start();
  }

  private refresh(): void {
    const heroes = Utils.getRootModel('HeroMgr')!;
    this.show(heroes.getHeroData(heroes.curr_hero)?.equipments[this.equipmentBoxType] ?? undefined);
  }

  private onRemoved(piece: string): void {
    if (piece === this.piece) this.show(undefined);
  }

  private show(piece: string | undefined): void {
    const equipment = Utils.getRootModel('EquipmentMgr')!;
    const data = piece ? equipment.getEquipmentData(piece) : null;
    this.piece = data ? piece : undefined;
    this.tile.show(data?.equipmentId, data ? `Lv. ${data.level}` : '');
    this.defaultIcon.active = !data;
    this.iconNode.scale = data ? SCALE.filled : SCALE.empty;
    this.upgradeMark.active = !!this.piece && equipment.canUpgradeEquipment(this.piece);
  }

  onOpenWeaponUpgradePanel(): void {
    const { piece, equipmentType, equipmentBoxType } = this;
    if (piece) {
      openAbove(this.node, 'EquipmentInfoPanel', {
        equipmentId: piece,
        equiepmentType: equipmentType,
        equipmentBoxType,
      });
    } else this.onOpenWeapnChangePanel();
  }

  onOpenWeapnChangePanel(): void {
    const { equipmentType, equipmentBoxType } = this;
    openAbove(this.node, 'EquipmentChangePanel', { equiepmentType: equipmentType, equipmentBoxType });
  }
}
