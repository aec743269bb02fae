// One of the cat's gifts, and its contents.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showItemPicture } from '../../ui/itemPicture';
import { highlightNumbers } from './highlightNumbers';

export class SpecialEventDialogItem extends Component {
  iconSprite!: Need<Sprite>;
  descLabel!: Need<Label>;
  videoNode!: Need<Node>;
  iconBox = 0;
  /**
   * Does nothing until init sets it, so an early press has no effect.
   */
  private press = () => {};

  init({ id, quantity, params }: ItemRecord, press: () => void, isForVideo: boolean, rewardScene = ''): void {
    // Each init replaces the callback, so a reused item answers for the gift it shows now.
    this.press = press;
    showItemPicture(this.iconSprite, this.iconBox, id, params);
    // ItemMgr must exist by now, since there is no fallback. The description already contains the
    // quantity, whose digits are then enlarged in red.
    this.descLabel.text = highlightNumbers(Utils.getRootModel('ItemMgr')!.getItemDesc(id, quantity, params), 'red');
    this.videoNode.active = isForVideo;
    // Announces the video button together with its reward scene, or an empty one if none was
    // passed. Free gifts announce nothing.
    if (isForVideo) GlobalEvent.emit('ON_VIDEO_BTN_SHOW', rewardScene);
  }

  onPressedItem(): void {
    this.press();
  }
}
