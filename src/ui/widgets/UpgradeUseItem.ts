// One of the materials of an upgrade: how much the player has, and how much it takes.
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { Layout } from '../../engine/widgets/Layout';
import { showIcon, showItemPicture } from '../itemPicture';

const ICON_BOX = 64;
const COLORS = { enough: 0xffffff, short: 0xff0000 };

export class UpgradeUseItem extends Component {
  /** A picture in a frame, and the frame; other items use the plain one. */
  iconSprite!: Need<Sprite>;
  bgSprite!: Need<Sprite>;
  normalSprite!: Need<Sprite>;
  /** The row of amounts; the cell is as wide as it. */
  NumLayout!: Need<Node>;
  needNumLabel!: Need<Label>;
  hasNumLabel!: Need<Label>;

  init({ itemData: { id, quantity, params } }: { itemData: ItemRecord }): void {
    const items = Utils.getRootModel('ItemMgr')!;
    const frame = items.getItemIconBg(id, params);
    showIcon(this.bgSprite, ICON_BOX, frame);
    showItemPicture(this.iconSprite, ICON_BOX, frame && id, params);
    showItemPicture(this.normalSprite, ICON_BOX, frame ? undefined : id, params);
    const owned = items.getItemQuantity(id, params);
    this.hasNumLabel.text = String(owned);
    this.hasNumLabel.node.color = owned < quantity ? COLORS.short : COLORS.enough;
    this.needNumLabel.text = `/${quantity}`;
    this.NumLayout.get(Layout)?.refresh();
    this.node.width = this.NumLayout.width;
  }
}
