// Offers the offline reward when the player returns to the village.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { UiMgr } from '../../ui/UiMgr';

/** The guide postpones the reward. */
export function offerOfflineReward(): void {
  const reward = Utils.getRootModel('UnitCollectMgr')?.getOfflineReward();
  if (!reward || Utils.getRootModel('GuideMgr')?.checkIsGuideNow()) return;
  UiMgr.openPanel('OfflineCollectPanel', {
    isUnasked: true,
    collectData: reward.items,
    reward,
    zIndex: Define.UI_TIP_ZINDEX + 10,
  });
}
