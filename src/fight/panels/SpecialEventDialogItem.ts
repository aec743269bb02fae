// One of the cat's presents, and what is in it.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showItemPicture } from '../../ui/itemPicture';
import { OneVideo } from '../../ui/rewards/OneVideo';
import { afterVideo } from './afterVideo';
import { markNumbers } from './markNumbers';

export class SpecialEventDialogItem extends Component {
  iconSprite!: Need<Sprite>;
  descLabel!: Need<Label>;
  videoNode!: Need<Node>;
  iconBox = 0;
  private item: ItemRecord = { id: '', quantity: 0 };
  private readonly video = new OneVideo();
  private isForVideo = false;
  private rewardScene = '';

  init(item: ItemRecord, isForVideo: boolean, rewardScene = ''): void {
    const { id, quantity, params } = item;
    this.item = item;
    this.video.forget();
    this.isForVideo = isForVideo;
    this.rewardScene = rewardScene;
    showItemPicture(this.iconSprite, this.iconBox, id, params);
    this.descLabel.text = markNumbers(Utils.getRootModel('ItemMgr')!.getItemDesc(id, quantity, params), 'red');
    this.videoNode.active = isForVideo;
    if (isForVideo) GlobalEvent.emit('ON_VIDEO_BTN_SHOW', rewardScene);
  }

  onPressedItem(): void {
    const choose = () => this.node.dispatch('ON_CHOOSE_ITEM', this.item);
    afterVideo(this.isForVideo && this.video, this.rewardScene, choose);
  }
}
