// Greets whoever comes home with what his folk have earned meanwhile.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { UiMgr } from '../../ui/UiMgr';

/** `goOn` is called once he has read it, or at once when there is nothing to tell. While the guide speaks it stays owed. */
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
