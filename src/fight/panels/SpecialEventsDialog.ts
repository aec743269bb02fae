// The cat offers presents, of which the player takes one. If they need a video, all can be declined.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import type { Need } from '../../engine/component';
import { input } from '../../engine/input';
import type { Node } from '../../engine/node';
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
  private offer = { isTaken: false };

  override onInit({ content = '', catIcon, needWatchVideo, videoPosition, choices = [] }: DialogParams): void {
    const offer = { isTaken: false };
    this.offer = offer;
    this.cat.show(catIcon);
    this.contentLabel.text = content;
    this.itemList.forEach((item, i) => {
      const choice = choices[i];
      item.node.active = !!choice;
      if (choice) item.init(choice, () => this.take(offer, choice), !!needWatchVideo, videoPosition);
    });
    this.exitBtn.active = !!needWatchVideo;
    input.multiTouch = false;
  }

  private take(offer: { isTaken: boolean }, item: ItemRecord): void {
    if (offer.isTaken) return;
    offer.isTaken = true;
    GlobalEvent.emit('ON_CHOSEN_SPECIAL_EVENTS_ITEM', item);
    // A late video may end when the panel shows another offer.
    if (offer !== this.offer) return;
    playEffect(SoundDefine.TCO_PICK);
    this.closePanel();
  }

  override onClosed(): void {
    input.multiTouch = true;
    GlobalEvent.emit('ENABLE_CTRL');
  }
}
