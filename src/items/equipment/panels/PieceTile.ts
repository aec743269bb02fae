// Icon of a piece of equipment, with its level, a background by quality, and a glow for rare ones.
import { Utils } from '../../../core/Utils';
import { Component, type Need } from '../../../engine/component';
import { log } from '../../../engine/log';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/visuals/Label';
import type { Sprite } from '../../../engine/visuals/Sprite';
import type { EquipmentRow } from '../../../tables/items/EquipmentNewConfig';
import type { EquipGlow } from '../../../ui/icons/EquipGlow';
import { showIcon } from '../../../ui/itemPicture';

const ICON_BOX = 80;
const EMPTY = 'grey';

export class PieceTile extends Component {
  qualitySprite!: Need<Sprite>;
  iconSprite!: Need<Sprite>;
  /** Undefined where a glow would be too much. */
  glow: EquipGlow | undefined;
  levelBg!: Need<Node>;
  levelLabel!: Need<Label>;

  /** Without `equipmentId`, shows an empty slot. */
  show(equipmentId?: string, level = ''): EquipmentRow | undefined {
    const config = Utils.getRootModel('ConfigMgr')!;
    const row = equipmentId ? config.getEquipmentConfig(equipmentId) : undefined;
    if (equipmentId && !row) log.warn('weapon not found ', equipmentId);
    showIcon(this.iconSprite, ICON_BOX, row?.icon);
    const quality = config.getQualityBg(row?.quality ?? EMPTY);
    showIcon(this.qualitySprite, this.qualitySprite.node.height, quality);
    this.glow?.show(row && equipmentId);
    this.levelLabel.text = row ? level : '';
    this.levelBg.active = !!row && level !== '';
    return row;
  }
}
