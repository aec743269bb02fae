// Offers stamina for a video, several times a day.

import { Define } from '../../core/Define';
import { EncryptUtils } from '../../core/EncryptUtils';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { TextButton } from '../../ui/kit';
import { Ink } from '../../ui/kit/look';
import { openAbove } from '../../ui/openAbove';
import { UiComponent } from '../../ui/UiComponent';

/**
 * Shows how much stamina a video gives and how many refills are left today, and starts the
 * exchange. The count is drawn on opening and again whenever the number of exchanges changes,
 * which the panel hears only while enabled. The exchange reports back through a callback, which
 * announces the refill and then opens a reward panel; closing that one closes this panel too.
 */
const Color = { left: 0x515151, usedUp: Ink.short };

export class ExchangeEnergyPanel extends UiComponent {
  quantityLabel!: Need<Label>;
  leftLabel!: Need<Label>;
  claimButton!: Need<TextButton>;

  override onEnable(): void {
    GlobalEvent.on('ENERGY_EXCHANGE_TIMES_CHANGED', this.showLeft, this);
  }

  override onDisable(): void {
    GlobalEvent.offOwner(this);
  }

  override onInit(): void {
    // The amount is stored encoded and has to be decoded before it is shown.
    this.quantityLabel.text = String(EncryptUtils.quickDecodeInt(Define.EXCHANGE_ENERGY_QUANTITY_VIDEO));
    this.showLeft();
  }

  override onOpened(): void {
    GlobalEvent.emit('ON_VIDEO_BTN_SHOW', Define.EXTRA_REWARD_SCENE.FREE_ENERGY);
  }

  /** Also called after the last refill of the day; then a message says so. */
  onPressedExchange(): void {
    this.energy.exchangeEnergyByVideo((items) => {
      GlobalEvent.emit('BUY_ENERGY', { taskEventType: 'energyAdd', num: 1 });
      // The stamina was granted, even if the panel is closed by now.
      if (this.running) this.showRefill(items);
    });
  }

  private showRefill(itemList: readonly ItemRecord[]): void {
    openAbove(this.node, 'CommonRewardPanel', {
      titleLabel: '兑换成功',
      itemList,
      closeCallback: () => {
        // This panel may already have been closed while the reward was on show.
        if (this.running) this.closePanel();
      },
    });
  }

  private showLeft(): void {
    // With a limit of 5 and 2 used, 3 are left. At 0 or below, the text and the colour change and
    // the button is disabled.
    const left = Define.DAILY_EXCHANGE_ENERGY_TIMES.video - this.energy.daily_exchange_times_video;
    this.leftLabel.text = left > 0 ? `免费领取剩余：${left}次` : '今日免费体力已领完';
    this.leftLabel.node.color = left > 0 ? Color.left : Color.usedUp;
    this.claimButton.disabled = left <= 0;
  }

  private get energy() {
    return Utils.getRootModel('Energy')!;
  }
}
