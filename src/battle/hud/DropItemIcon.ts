// Something that has dropped in this run, and how many of it have arrived.
import type { ItemRecord } from '../../core/helpers/lists';
import { Component, type Need } from '../../engine/component';
import { tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../../ui/itemPicture';
import { itemMgr } from '../../ui/neighbours';

/**
 * Shows one dropped item with a running count: `init` sets the item and its first quantity, then
 * `onQuantityChanged` adds later arrivals. The constant is the icon's share of the node's width
 * inside a frame: 70 of 100.
 */
const FRAMED = 0.7;

export class DropItemIcon extends Component {
  iconSprite!: Need<Sprite>;
  /** For things that lie on a tile of their own, as equipment. */
  iconFrameSprite!: Need<Sprite>;
  iconFrameIconSprite!: Need<Sprite>;
  quantityLabel!: Need<Label>;
  id = '';
  params: string | undefined;
  quantity = 0;

  init({ id, params, quantity = 1 }: ItemRecord): void {
    this.id = id;
    this.params = params;
    this.quantity = quantity;
    this.quantityLabel.text = String(quantity);
    const size = this.node.width;
    const icon = itemMgr().getItemIcon(id, params);
    const frame = itemMgr().getItemIconBg(id, params);
    // An item without a frame passes its icon to the plain sprite; one with a frame passes
    // undefined there and fills the framed pair instead.
    showIcon(this.iconSprite, size, frame ? undefined : icon);
    showIcon(this.iconFrameSprite, size, frame);
    showIcon(this.iconFrameIconSprite, size * FRAMED, frame && icon);
  }

  onQuantityChanged({ quantity = 1 }: ItemRecord): void {
    // The record holds what was added, not the new total: 3 and a record of 2 give 5.
    this.quantity += quantity;
    this.quantityLabel.text = String(this.quantity);
    tween(this.node).to(0.05, { scale: 1.2 }).to(0.05, { scale: 1 }).start();
  }
}
