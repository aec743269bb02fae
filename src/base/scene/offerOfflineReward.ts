// Offers the offline reward to a player who comes home.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { UiMgr } from '../../ui/UiMgr';

/** `goOn` is called after the panel closes, or at once if there is no reward. The guide postpones the reward. */
export function offerOfflineReward(goOn = () => {}): void {
  const reward = Utils.getRootModel('UnitCollectMgr')?.getOfflineReward();
  if (!reward || Utils.getRootModel('GuideMgr')?.checkIsGuideNow()) {
    goOn();
    return;
  }
  UiMgr.openPanel('OfflineCollectPanel', {
    collectData: reward.items,
    reward,
    zIndex: Define.UI_TIP_ZINDEX + 10,
    closeCallback: goOn,
    failCallback: goOn,
  });
}
