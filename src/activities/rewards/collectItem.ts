// Icon and shortened amount of one collected resource.
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showItemPicture } from '../../ui/itemPicture';

/**
 * Passed on for every resource alike, so the icon setup does not depend on the item.
 */
const PICTURE = 84;

export class collectItem extends Component {
  iconSprite!: Need<Sprite>;
  numLabel!: Need<Label>;

  /**
   * Both children must be connected before this call. The amount is written once, so a changed
   * quantity needs another call.
   */
  init(id: string, quantity: number): void {
    showItemPicture(this.iconSprite, PICTURE, id);
    this.numLabel.text = Utils.getNumStrWithUnit(quantity);
  }
}
