// The picture of a piece of equipment: on the colour of its quality, with its level, and with the light of rare ones.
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
  /** Left out where the light would be too much. */
  glow: EquipGlow | undefined;
  /** What lies under the level, and comes and goes with it. */
  levelBg!: Need<Node>;
  levelLabel!: Need<Label>;

  /** Without a kind it is an empty box. */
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
