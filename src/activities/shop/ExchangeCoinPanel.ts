// Offers coins for a video to a player who is short of them.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import { UiComponent } from '../../ui/UiComponent';
import type { ChangeNumLabel } from '../../ui/widgets/ChangeNumLabel';

export class ExchangeCoinPanel extends UiComponent {
  videoExchangeQuantityLabel!: Need<ChangeNumLabel>;

  override onInit(): void {
    this.videoExchangeQuantityLabel._setTargetNum(0);
    this.videoExchangeQuantityLabel.setTargetNum(this.shop.getExchangeCoinAmount());
  }

  /** The cooldown starts as soon as the offer is seen. */
  override onOpened(): void {
    GlobalEvent.emit('ON_VIDEO_BTN_SHOW', Define.EXTRA_REWARD_SCENE.EXCHANGE_COIN);
    this.shop.setExchangeCoinTime(Utils.getRootModel('PlatformUtils')!.getServerTime());
  }

  onPressedExchangeFree(): void {
    this.shop.exchangeCoinByVideo(() => {
      if (this.running) this.closePanel();
    });
  }

  private get shop() {
    return Utils.getRootModel('ShopMgr')!;
  }
}
