// One of the cat's presents, and what is in it.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { showItemPicture } from '../../ui/itemPicture';
import { watchVideo } from '../../ui/rewards/watchVideo';
import { markNumbers } from './markNumbers';

export class SpecialEventDialogItem extends Component {
  iconSprite!: Need<Sprite>;
  descLabel!: Need<Label>;
  /** The only part that starts a video; a tap elsewhere makes it jump. */
  videoNode!: Need<Node>;
  videoHint!: Need<ClipPlayer>;
  iconBox = 0;
  private item: ItemRecord = { id: '', quantity: 0 };
  private isForVideo = false;
  private rewardScene = '';

  init(item: ItemRecord, isForVideo: boolean, rewardScene = ''): void {
    const { id, quantity, params } = item;
    this.item = item;
    this.isForVideo = isForVideo;
    this.rewardScene = rewardScene;
    showItemPicture(this.iconSprite, this.iconBox, id, params);
    this.descLabel.text = markNumbers(Utils.getRootModel('ItemMgr')!.getItemDesc(id, quantity, params), 'red');
    this.videoNode.active = isForVideo;
    if (isForVideo) GlobalEvent.emit('ON_VIDEO_BTN_SHOW', rewardScene);
  }

  onPressedItem(): void {
    if (this.isForVideo) this.videoHint.play();
    else this.choose(this.item);
  }

  onPressedVideo(): void {
    const { item } = this;
    watchVideo(this.rewardScene, () => this.choose(item));
  }

  private choose(item: ItemRecord): void {
    this.node.dispatch('ON_CHOOSE_ITEM', item);
  }
}
