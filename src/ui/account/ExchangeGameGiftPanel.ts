// Input of gift codes, which the game server checks.
import { LogicTimer } from '../../core/LogicTimer';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { EditBox } from '../../engine/widgets/EditBox';
import { UiComponent } from '../UiComponent';
import { UiMgr } from '../UiMgr';

/** Seconds between an answer and the next request. */
const PAUSE = 5;

export class ExchangeGameGiftPanel extends UiComponent {
  editBox!: Need<EditBox>;
  /**
   * Set from sending a request until `PAUSE` seconds after its answer, or until the panel is
   * opened again.
   */
  private isBlocked = false;

  override onOpened(): void {
    this.release();
  }

  onPressedExchange(): void {
    const code = Utils.trim(this.editBox.text) ?? '';
    const refusal = this.findRefusal(code);
    if (refusal) {
      Utils.showTip(refusal);
      return;
    }
    this.isBlocked = true;
    Utils.getRootModel('RedeemCodeMgr')!.checkRedeemCode(code, (itemList) => {
      // Runs for refused codes too. Without an `itemList` there is no reward, and the panel stays
      // open for another try.
      LogicTimer.startTimer(this.release, this, PAUSE);
      if (!itemList) return;
      Utils.showTip('兑换成功！');
      const zIndex = this.node.zIndex + 1;
      UiMgr.openPanel('CommonRewardPanel', { itemList, zIndex, closeCallback: () => this.closePanel() });
    });
  }

  /**
   * Empty and already redeemed codes get their own message even during the pause.
   */
  private findRefusal(code: string): string | undefined {
    if (!code) return '请输入兑换码！';
    if (Utils.getRootModel('RedeemCodeMgr')!.isCodeRewarded(code)) return '已兑换过该奖励！';
    return this.isBlocked ? '操作过于频繁' : undefined;
  }

  private release(): void {
    // Stops a pending timer, so that one from before a reopening can't end a later block too
    // early.
    LogicTimer.cancelTimer(this.release, this);
    this.isBlocked = false;
  }
}
