// Icon of an upgrade that was chosen in this run.
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../../ui/itemPicture';

const MAX_LEVEL_COLOR = 0xffe066;

export class TcoChosenItem extends Component {
  iconBg!: Need<Sprite>;
  iconSprite!: Need<Sprite>;
  levelLabel!: Need<Label>;
  itemId = '';

  init(id: string, level: number): void {
    // An id without a config row leaves the icon as it was.
    const row = Utils.getRootModel('ConfigMgr')?.getTcoConfig(id);
    if (!row) return;
    const isMost = level >= row.maxLevel;
    this.levelLabel.text = isMost ? 'MAX' : `Lv.${level}`;
    this.levelLabel.node.color = isMost ? MAX_LEVEL_COLOR : 0xffffff;
    // The same id comes again when its level rises. Only the label changes then; both pictures are
    // set again just for another id.
    if (id === this.itemId) return;
    this.itemId = id;
    // The icon gets 70% of the node's width, so a node 100 wide shows it at 70.
    showIcon(this.iconSprite, this.node.width * 0.7, row.icon);
    showIcon(this.iconBg, this.node.height, `skill/tco_${row.color || 'red'}`);
  }
}
