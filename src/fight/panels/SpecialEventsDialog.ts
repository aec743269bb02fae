// The cat offers presents, of which the player takes one. If they need a video, all can be declined.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import type { Need } from '../../engine/component';
import { input } from '../../engine/input';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { playEffect } from '../../ui/playEffect';
import { takeOffer } from '../../ui/rewards/takeOffer';
import { UiComponent } from '../../ui/UiComponent';
import type { OfferCat } from './OfferCat';
import { type OfferParams, videoOf } from './OfferPanel';
import type { SpecialEventDialogItem } from './SpecialEventDialogItem';

interface DialogParams extends OfferParams {
  choices?: readonly ItemRecord[];
}

/**
 * onInit hands each choice to one of the prepared items along with a callback to take. A press on
 * an item thus leads to take, which runs the gift through takeOffer and then closes the panel.
 */
export class SpecialEventsDialog extends UiComponent {
  cat!: Need<OfferCat>;
  contentLabel!: Need<Label>;
  itemList!: Need<readonly SpecialEventDialogItem[]>;
  exitBtn!: Need<Node>;
  params: DialogParams = {};

  override onInit(params: DialogParams): void {
    const { content = '', catIcon, needWatchVideo, videoPosition, choices = [] } = params;
    this.params = params;
    this.cat.show(catIcon);
    this.contentLabel.text = content;
    this.itemList.forEach((item, i) => {
      // Items and choices are matched by position. With two choices and three items the third item
      // is hidden; choices beyond the last item aren't shown.
      const choice = choices[i];
      item.node.active = !!choice;
      // The callback holds on to its own choice, so take needs no index and no lookup when the
      // item is pressed.
      if (choice) item.init(choice, () => this.take(choice), !!needWatchVideo, videoPosition);
    });
    // A free gift has to be taken, so the way out appears only if a video is needed.
    this.exitBtn.active = !!needWatchVideo;
    input.multiTouch = false;
  }

  private take(item: ItemRecord): void {
    // Runs the grant without closing anything; the last callback below plays the sound and closes
    // the panel.
    const give = () => GlobalEvent.emit('ON_CHOSEN_SPECIAL_EVENTS_ITEM', item);
    takeOffer(this, videoOf(this.params), give, () => {
      playEffect(SoundDefine.TCO_PICK);
      this.closePanel();
    });
  }

  override onClosed(): void {
    // Undoes the setting of onInit. Without it the battle would stay limited to one finger,
    // although moving and attacking need two.
    input.multiTouch = true;
    GlobalEvent.emit('ENABLE_CTRL');
  }
}
