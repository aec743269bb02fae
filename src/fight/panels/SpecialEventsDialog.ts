// The cat has presents: one may be opened. For a video, all may be left.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import type { Need } from '../../engine/component';
import { input } from '../../engine/input';
import type { Node, NodeEvent } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { playEffect } from '../../ui/playEffect';
import { UiComponent } from '../../ui/UiComponent';
import type { OfferCat } from './OfferCat';
import type { OfferParams } from './OfferPanel';
import type { SpecialEventDialogItem } from './SpecialEventDialogItem';

interface DialogParams extends OfferParams {
  choices?: readonly ItemRecord[];
}

export class SpecialEventsDialog extends UiComponent {
  cat!: Need<OfferCat>;
  contentLabel!: Need<Label>;
  itemList!: Need<readonly SpecialEventDialogItem[]>;
  exitBtn!: Need<Node>;
  private isChosen = false;

  override onLoad(): void {
    this.node.on('ON_CHOOSE_ITEM', this.onChooseItem, this);
  }

  override onInit({ content = '', catIcon, needWatchVideo, videoPosition, choices = [] }: DialogParams): void {
    this.isChosen = false;
    this.cat.show(catIcon);
    this.contentLabel.text = content;
    this.itemList.forEach((item, i) => {
      const choice = choices[i];
      item.node.active = !!choice;
      if (choice) item.init(choice, !!needWatchVideo, videoPosition);
    });
    this.exitBtn.active = !!needWatchVideo;
    input.multiTouch = false;
  }

  private onChooseItem(event: NodeEvent<unknown>): void {
    event.stop();
    if (this.isChosen) return;
    this.isChosen = true;
    GlobalEvent.emit('ON_CHOSEN_SPECIAL_EVENTS_ITEM', event.detail as ItemRecord);
    playEffect(SoundDefine.TCO_PICK);
    this.closePanel();
  }

  override onClosed(): void {
    input.multiTouch = true;
    GlobalEvent.emit('ENABLE_CTRL');
  }
}
