// Offer on leaving a run: multiplies its coins for a video.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import { watchVideo } from '../../ui/rewards/watchVideo';
import { UiComponent } from '../../ui/UiComponent';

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
  private offer: { pay?: () => () => void } = {};
  private cancelCallback: (() => void) | undefined;
  /** Called when the panel has closed. */
  private chosen: (() => void) | undefined;

  override onInit({ content = '', coinCount = 0, confirmCallback, cancelCallback }: ExtraRewardParams): void {
    this.offer = confirmCallback ? { pay: confirmCallback } : {};
    Object.assign(this, { cancelCallback, chosen: cancelCallback });
    this.content.text = content;
    this.ownCountLabel.text = Utils.getNumStrWithUnit(coinCount);
    this.coinCountLabel.text = Utils.getNumStrWithUnit(coinCount * Define.BATTLE_SETTLE_EXTRA_REWARD_MULTI);
    GlobalEvent.emit('ON_VIDEO_BTN_SHOW', SCENE);
  }

  onConfirm(): void {
    const { offer } = this;
    watchVideo(SCENE, () => {
      // Each offer pays only once, even if several videos were started.
      const show = offer.pay?.();
      delete offer.pay;
      if (!show || offer !== this.offer) return;
      this.chosen = show;
      this.closePanel();
    });
  }

  onCancel(): void {
    this.chosen = this.cancelCallback;
    this.closePanel();
  }

  override onClosed(): void {
    this.chosen?.();
  }
}
