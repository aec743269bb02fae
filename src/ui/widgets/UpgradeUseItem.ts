// Material of an upgrade: owned and needed amount.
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
  /** Icon inside a frame, and that frame. Items without a frame use `normalSprite`. */
  iconSprite!: Need<Sprite>;
  bgSprite!: Need<Sprite>;
  normalSprite!: Need<Sprite>;
  /** Row of the amounts. Its width sets that of the cell. */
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
