// Stand-alone icon for a cost, without pool or factory. Its colour shows whether the player has enough.
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon, showItemPicture } from '../itemPicture';

const BOX = 80;
const SHORT_FROM = 10000;
const SHORT = 0xff0000;

export class CostItemIcon extends Component {
  iconSprite!: Need<Sprite>;
  qualitySprite!: Need<Sprite>;
  ownedLabel!: Need<Label>;
  neededLabel!: Need<Label>;
  colorNode!: Need<Node>;
  /**
   * Used when `init` finds enough items. An owner who wants another colour must set it before that
   * call.
   */
  defaultColor = 0xffffff;
  private data: ItemRecord | undefined;
  private pressedCallback: ((data: ItemRecord, from: CostItemIcon) => void) | undefined;

  /**
   * Reads the owned amount once and listens to no events. After a change of the inventory, `init`
   * has to be called again to update the numbers and the colour.
   */
  init(data: ItemRecord, pressedCallback?: (data: ItemRecord, from: CostItemIcon) => void): void {
    const { id, quantity, params } = data;
    this.data = data;
    this.pressedCallback = pressedCallback;
    showItemPicture(this.iconSprite, BOX, id, params);
    const quality = Utils.getRootModel('ItemMgr')!.getItemQuality(id, params);
    // Without a `ConfigMgr` the background gets undefined in place of a picture, and the rest of
    // the icon is still filled in.
    showIcon(
      this.qualitySprite,
      this.qualitySprite.node.height,
      Utils.getRootModel('ConfigMgr')?.getQualityBg(quality),
    );
    const owned = Utils.getRootModel('ItemMgr')!.getItemQuantity(id, params);
    this.ownedLabel.text = Utils.getNumStrWithUnit(owned, 1, SHORT_FROM);
    this.neededLabel.text = Utils.getNumStrWithUnit(quantity, 1, SHORT_FROM);
    // Compares the real amounts, not the shortened texts. With 5 needed, 4 owned gives red and 5
    // gives the default colour.
    this.colorNode.color = owned < quantity ? SHORT : this.defaultColor;
  }

  /**
   * Does nothing before `init`. The handler receives this icon as its second argument.
   */
  onPressed(): void {
    if (this.data) this.pressedCallback?.(this.data, this);
  }
}
