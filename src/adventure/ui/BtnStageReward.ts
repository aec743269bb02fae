// Button that opens the stage rewards; glows while any are unclaimed.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import { UiMgr } from '../../ui/UiMgr';

/**
 * Shows how many stage rewards can be claimed and spins a light while there are any. The count is
 * read afresh from `AdventureMgr` on every enable and after either claim event, so the button
 * keeps no copy of its own.
 */
const TURN = 3;

export class BtnStageReward extends Component {
  lightNode!: Need<Node>;
  countNode!: Need<Node>;
  countLabel!: Need<Label>;

  override onLoad(): void {
    GlobalEvent.on('ADVENTURE_STAGE_REWARD_CLAIMED', this.updateState, this);
    GlobalEvent.on('ADVENTURE_STAGE_EXTRA_REWARD_CLAIMED', this.updateState, this);
  }

  override onEnable(): void {
    this.updateState();
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  openStageRewardPanel(): void {
    UiMgr.openPanel('StageRewardPanel', { zIndex: Define.UI_POP_PANEL_ZINDEX + 1 });
  }

  updateState(): void {
    const { lightNode, countNode } = this;
    const count = Utils.getRootModel('AdventureMgr')?.getCanClaimRewardStageCount() ?? 0;
    this.countLabel.text = String(count);
    countNode.active = lightNode.active = count > 0;
    // This method runs again while the light may still be spinning. Without the stop, a second
    // endless tween would start on the same node, and resetting the angle makes each turn run from
    // 0 to 360.
    stopTweens(lightNode);
    lightNode.angle = 0;
    if (count > 0) tween(lightNode).to(TURN, { angle: 360 }).set({ angle: 0 }).forever().start();
  }
}
