// Icon of an item dropped in this run, with the quantity collected.
import type { ItemRecord } from '../../core/helpers/lists';
import { Component, type Need } from '../../engine/component';
import { tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { type FramedIcon, showFramedIcon } from '../../ui/itemPicture';

export class DropItemIcon extends Component implements FramedIcon {
  iconSprite!: Need<Sprite>;
  iconFrameSprite!: Need<Sprite>;
  iconFrameIconSprite!: Need<Sprite>;
  quantityLabel!: Need<Label>;
  id = '';
  params: string | undefined;
  quantity = 0;

  /**
   * Sets the starting quantity, whereas onQuantityChanged adds to it. In both, a record without a
   * quantity counts as one: after init with 3, such a record makes 4.
   */
  init(item: ItemRecord): void {
    const { id, params, quantity = 1 } = item;
    this.id = id;
    this.params = params;
    this.quantity = quantity;
    this.quantityLabel.text = String(quantity);
    // The icon is sized by the width of this node.
    showFramedIcon(this, this.node.width, item);
  }

  onQuantityChanged({ quantity = 1 }: ItemRecord): void {
    // The record carries the amount gained, not the new total.
    this.quantity += quantity;
    this.quantityLabel.text = String(this.quantity);
    // A short pulse of a tenth of a second, ending at normal scale.
    tween(this.node).to(0.05, { scale: 1.2 }).to(0.05, { scale: 1 }).start();
  }
}
