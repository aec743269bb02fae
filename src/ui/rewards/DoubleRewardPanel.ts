// Offers the same reward again for watching a video. After closing it the player can come back to the offer.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import type { TextButton } from '../kit/TextButton';
import { UiComponent } from '../UiComponent';
import type { ItemRow } from './ItemRow';
import { takeOffer } from './takeOffer';

interface OfferParams extends OpenParams {
  itemList?: readonly ItemRecord[];
  /** Id of the offer, from `EXTRA_REWARD_SCENE`. */
  rewardScene?: string;
  tip?: string;
  contentLabel?: string;
  btnLabel?: string;
  /** Grants the reward. */
  confirmCallback?: () => void;
}

export class DoubleRewardPanel extends UiComponent {
  question!: Need<Label>;
  tipLabel!: Need<Label>;
  itemRow!: Need<ItemRow>;
  confirmButton!: Need<TextButton>;
  attention!: Need<ClipPlayer>;
  params: OfferParams = {};

  override onInit(params: OfferParams): void {
    this.params = params;
    this.question.text = params.contentLabel ?? '免费额外领取一份奖励？';
    this.confirmButton.text = params.btnLabel ?? '领 取';
    this.tipLabel.text = params.tip ?? '';
    this.tipLabel.node.active = !!params.tip;
    this.itemRow.show(params.itemList ?? []);
    this.attention.play();
  }

  override onOpened(): void {
    GlobalEvent.emit('ON_VIDEO_BTN_SHOW', this.params.rewardScene ?? '');
  }

  /** Grants the reward after a video, and closes the panel. */
  onPressedConfirm(): void {
    takeOffer(this, this.params.rewardScene ?? '', ({ confirmCallback }) => confirmCallback?.());
  }

  override onClosed(): void {
    this.itemRow.clear();
  }
}
