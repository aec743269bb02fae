/*
 * Fills one entry of an item row from its record: a picture and the quantity. `init` hides the
 * description label, so the entry shows no text but the number.
 */
import { ItemId } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon, showItemPicture } from '../itemPicture';

const ICON_BOX = 48;

export class LabelNode extends Component {
  iconSprite!: Need<Sprite>;
  descLabel!: Need<Label>;
  numLabel!: Need<Label>;

  init({ id, quantity, params }: ItemRecord): void {
    this.descLabel.node.active = false;
    // The population has its own fixed picture, so `params` matter only for the other ids.
    if (id === ItemId.POPULATION) showIcon(this.iconSprite, ICON_BOX, 'common/popul');
    else showItemPicture(this.iconSprite, ICON_BOX, id, params);
    this.numLabel.text = ` ${quantity}`;
  }
}
