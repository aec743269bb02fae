// Panel of what was collected offline: claim it as it is, or tripled for a video.
import type { OfflineReward } from '../../base/model/OfflineReward';
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import type { ItemRow } from '../../ui/rewards/ItemRow';
import { takeOffer } from '../../ui/rewards/takeOffer';
import { UiComponent } from '../../ui/UiComponent';

interface OfflineParams extends OpenParams {
  reward?: OfflineReward;
}

const SCENE = Define.EXTRA_REWARD_SCENE.DOUBLE_OFFLINE_REWARD;
const BUTTON = 'OfflineRewardDouble';

export class OfflineCollectPanel extends UiComponent {
  collectLayout!: Need<ItemRow>;
  collectTimeLabel!: Need<Label>;
  collectTimeLimitLabel!: Need<Label>;
  collectProccess!: Need<ProgressBar>;
  params: OfflineParams = {};

  override onInit(params: OfflineParams): void {
    this.params = params;
    this.collectLayout.show(params.reward?.items ?? []);
    const village = Utils.getRootModel('NewUnitMgr')!;
    const most = village.getOfflineMaxTime();
    const away = Math.min(village.getOfflineTime(), most);
    this.collectTimeLabel.text = Utils.getTimerStr(away);
    this.collectTimeLimitLabel.text = `(上限 ${Utils.getAdvanceTimerStr(most)} )`;
    this.collectProccess.progress = away / Math.max(most, 1);
    GlobalEvent.emit('ON_VIDEO_BTN_SHOW', SCENE);
    GlobalEvent.emit('FUNCTION_BTN_SHOW', BUTTON);
  }

  onClaim(): void {
    this.closePanel();
  }

  /** Closes the panel after the video. If the player has closed it before, `pay(3)` only adds what is missing. */
  onMaxClaim(): void {
    takeOffer(this, SCENE, ({ reward }) => reward?.pay(3));
    GlobalEvent.emit('FUNCTION_BTN_CLICK', BUTTON);
  }

  /** Pays the normal reward, however the panel was closed. */
  override onClosed(): void {
    this.params.reward?.pay(1);
    this.collectLayout.clear();
  }
}
