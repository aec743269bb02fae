// Icon and name of something that was unlocked.
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showItemPicture } from '../itemPicture';

const ICON_BOX = 64;

export class UnlockInfoItem extends Component {
  icon!: Need<Sprite>;
  label!: Need<Label>;

  init(id: string): void {
    showItemPicture(this.icon, ICON_BOX, id);
    // The `!` is no check at run time: without an `ItemMgr` among the root models this throws,
    // when the picture has already been requested.
    this.label.text = Utils.getRootModel('ItemMgr')!.getItemName(id);
  }
}
