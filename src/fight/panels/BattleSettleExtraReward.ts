// Offer on leaving a run: multiplies its coins for a video.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import { takeOffer } from '../../ui/rewards/takeOffer';
import { UiComponent } from '../../ui/UiComponent';

/**
 * Shows the coins of a run beside their multiplied amount, and offers the larger one for a video.
 * What happens after closing depends on `chosen`: the cancel callback at first, replaced by the
 * display of the reward once the offer has been taken. Payment therefore comes before closing, its
 * display after.
 */
interface ExtraRewardParams extends OpenParams {
  content?: string;
  coinCount?: number;
  /** Pays at once, and returns a function that shows the reward. */
  confirmCallback?: () => () => void;
  cancelCallback?: () => void;
}

const SCENE = Define.EXTRA_REWARD_SCENE.BATTLE_SETTLE_EXTRA;

export class BattleSettleExtraReward extends UiComponent {
  content!: Need<Label>;
  ownCountLabel!: Need<Label>;
  coinCountLabel!: Need<Label>;
  params: ExtraRewardParams = {};
  /** Called when the panel has closed. */
  private chosen: (() => void) | undefined;

  override onInit(params: ExtraRewardParams): void {
    const { content = '', coinCount = 0, cancelCallback } = params;
    this.params = params;
    // Holds for `onCancel` and for any other way of closing.
    this.chosen = cancelCallback;
    this.content.text = content;
    this.ownCountLabel.text = Utils.getNumStrWithUnit(coinCount);
    this.coinCountLabel.text = Utils.getNumStrWithUnit(coinCount * Define.BATTLE_SETTLE_EXTRA_REWARD_MULTI);
    GlobalEvent.emit('ON_VIDEO_BTN_SHOW', SCENE);
  }

  onConfirm(): void {
    const pay = ({ confirmCallback }: ExtraRewardParams) => confirmCallback?.();
    takeOffer(this, SCENE, pay, (show) => {
      // Replaces the cancel callback, so that only one of the two runs. Without a
      // `confirmCallback` there is nothing to show, and closing calls nothing.
      this.chosen = show;
      this.closePanel();
    });
  }

  onCancel(): void {
    this.closePanel();
  }

  override onClosed(): void {
    this.chosen?.();
  }
}
