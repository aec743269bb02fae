// Goal button in the village: current goal, progress, and a glow when the reward can be claimed.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import { UiMgr } from '../../ui/UiMgr';

export class BtnGrowAim extends BaseModule {
  titleLabel!: Need<Label>;
  taskNumLabel!: Need<Label>;
  progressBar!: Need<ProgressBar>;
  normal!: Need<Node>;
  complete!: Need<Node>;
  none!: Need<Node>;
  rewardTipAnim!: Need<ClipPlayer>;
  private isAfterMainSceneOpen = false;

  private get goals() {
    return Utils.getRootModel('GrowAimMgr');
  }

  override onLoad(): void {
    this.node.active = false;
    this.on('GROW_AIM_PROGRESS_CHANGED', this.updateBtnState);
    this.on('NEW_GROW_AIM_ADDED', this.updateBtnState);
    this.on('GROW_AIM_REWARD_CLAIMED', this.updateBtnState);
    this.on('ON_GUIDE_FINISHED', this.updateBtnState);
    this.on('UPDATE_BUILD_LEVEL', this.updateBtnState);
    this.on('UI_PANEL_CLOSED', this.updateBtnState);
    this.on('AFTER_MAIN_SCENE_OPEN', this.onHome);
    this.on('UI_MODULE_UNLOCK', this.onUnlock);
    this.on('START_BATTLE', () => {
      this.isAfterMainSceneOpen = false;
    });
  }

  private onHome(): void {
    this.isAfterMainSceneOpen = true;
    this.node.active = !!this.goals?.isUnlock();
    this.updateBtnState();
  }

  private onUnlock(tag: string): void {
    if (tag !== 'growAim') return;
    this.node.active = true;
    this.updateBtnState();
  }

  updateBtnState(): void {
    const { goals } = this;
    const row = goals?.getCurrGrowAimConfig();
    const hasGoal = !!goals && !!row && !goals.isCurrGrowAimRewarded() && !!goals.isCurrGrowAimUnlocked();
    const canClaim = hasGoal && !!goals.canClaimCurrGrowAimReward();
    this.complete.active = canClaim;
    this.normal.active = hasGoal && !canClaim;
    this.none.active = !hasGoal;
    this.titleLabel.text = hasGoal ? row.title : '暂无新任务';
    if (canClaim) {
      if (!this.rewardTipAnim.playing) this.rewardTipAnim.play();
    } else {
      this.rewardTipAnim.stop();
      this.rewardTipAnim.node.scale = 1;
    }
    if (!hasGoal) return;
    const [progress, aim] = [goals.getCurrGrowAimProgress(), goals.getCurrGrowAimAimCount()];
    this.taskNumLabel.text = `${Utils.getNumStrWithUnit(progress)}/${Utils.getNumStrWithUnit(aim)}`;
    this.progressBar.progress = progress / Math.max(aim, 1);
    // Delayed, because a panel may be opening at the same moment.
    if (canClaim) this.scheduleOnce(this.checkGrowAimTip, 0.3);
  }

  /** Shows the banner once per goal, but not during the guide or below a panel. */
  private checkGrowAimTip(): void {
    const { goals, isAfterMainSceneOpen } = this;
    const isGuided = Utils.getRootModel('GuideMgr')?.checkIsGuideNow();
    if (!isAfterMainSceneOpen || isGuided || !goals?.canClaimCurrGrowAimReward() || goals.isCurrTipped()) return;
    if (UiMgr.topZIndex() >= Define.UI_TIP_ZINDEX) return;
    // A lesson follows this panel, and would close whatever the banner leads to.
    if (UiMgr.isUiOpened('UpMainUnlockTipPanel')) return;
    // With the goal panel open, the banner would only cover the reward.
    if (!UiMgr.getUIPanel('GrowAimPanel')?.running) {
      UiMgr.openPanel('GrowAimOverTip', { zIndex: Define.UI_TIP_ZINDEX });
    }
    goals.setCurrTipped();
  }

  onPressedBtn(): void {
    this.emit('ON_CLICK_ACHIVEMENT_REWARD');
    UiMgr.openPanel('GrowAimPanel');
  }
}
