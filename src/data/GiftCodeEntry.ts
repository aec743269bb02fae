// What happens behind the panel in which a gift code is typed.

import { LogicTimer } from '../core/LogicTimer';
import { Utils } from '../core/Utils';
import { ui } from '../core/ui';

/** Seconds from an answer to the next request. */
const PAUSE = 5;

export class GiftCodeEntry {
  private isBlocked = false;

  /** The panel has opened. */
  release(): void {
    LogicTimer.cancelTimer(this.release, this);
    this.isBlocked = false;
  }

  /** `panel` says where the reward is shown, and closes with it. */
  exchange(text: string, panel: { zIndex: number; close(): void }): void {
    const code = Utils.trim(text) ?? '';
    const refusal = this.findRefusal(code);
    if (refusal) {
      Utils.showTip(refusal);
      return;
    }
    this.isBlocked = true;
    Utils.getRootModel('RedeemCodeMgr')!.checkRedeemCode(code, (itemList) => {
      LogicTimer.startTimer(this.release, this, PAUSE);
      if (!itemList) return;
      Utils.showTip('兑换成功！');
      ui.openPanel('CommonRewardPanel', { itemList, zIndex: panel.zIndex + 1, closeCallback: () => panel.close() });
    });
  }

  private findRefusal(code: string): string | undefined {
    if (!code) return '请输入兑换码！';
    if (Utils.getRootModel('RedeemCodeMgr')!.isCodeRewarded(code)) return '已兑换过该奖励！';
    return this.isBlocked ? '操作过于频繁' : undefined;
  }
}
