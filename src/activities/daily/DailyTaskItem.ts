// One daily task: progress, and a button to claim its reward.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import { kitPicture, type TextButton } from '../../ui/kit';
import { showReward } from './showReward';

export class DailyTaskItem extends Component {
  descLabel!: Need<Label>;
  progressLabel!: Need<Label>;
  taskProgress!: Need<ProgressBar>;
  fill!: Need<Sprite>;
  claimBtn!: Need<TextButton>;
  rewardedAnim!: Need<Node>;
  rim!: Need<Node>;
  /** Pales a claimed card; lies below its texts. */
  claimedOverlay!: Need<Node>;
  /** Sets the normal look, or the golden one of the day's final task. */
  setStyle!: Need<(isEmphatic: boolean) => void>;
  taskId = '';

  private get tasks() {
    return Utils.getRootModel('DailyTaskMgr')!;
  }

  private get row() {
    return Utils.getRootModel('ConfigMgr')!.getDailyTaskConfig(this.taskId);
  }

  /**
   * The panel reuses its cards, so this also turns an existing card into another task; the texts,
   * style and state of the old one must all be replaced.
   */
  init(taskId: string): void {
    this.taskId = taskId;
    this.descLabel.text = this.row?.desc ?? '';
    this.setStyle(this.row?.isEmphatic === 1);
    this.updateState();
  }

  /**
   * A card is claimed, claimable or unfinished. With aim 3 and progress 3 it is claimable until
   * rewarded becomes 1. The progress stays at 3 after that, so completeness alone can't decide
   * whether the button works.
   */
  updateState(): void {
    const { tasks, taskId } = this;
    const progress = tasks.getTaskProgress(taskId);
    // A task without a table row gets aim 1, which keeps the division below valid; the manager
    // doesn't report such a task as complete.
    const aim = this.row?.aim ?? 1;
    const isRewarded = tasks.isTaskRewarded(taskId) === 1;
    const canClaim = !isRewarded && tasks.isTaskComplete(taskId) === 1;
    this.progressLabel.text = `${progress}/${aim}`;
    this.taskProgress.progress = progress / aim;
    // The golden task keeps the leaf bar even when it can be claimed.
    this.fill.picture = kitPicture(canClaim && !this.row?.isEmphatic ? 'bar/honey' : 'bar/leaf');
    this.claimBtn.node.active = !isRewarded;
    this.claimBtn.disabled = !canClaim;
    this.claimBtn.text = canClaim ? '领取' : '未完成';
    this.rim.active = canClaim;
    this.claimedOverlay.active = isRewarded;
    Object.assign(this.rewardedAnim, { active: isRewarded, opacity: 255 });
  }

  onPressedClaimBtn(): void {
    const itemList = this.tasks.claimTaskReward(this.taskId);
    // The manager has already told the player why.
    if (!itemList) return;
    // Claiming sends no progress event for this task, so the card has to refresh itself.
    this.updateState();
    GlobalEvent.emit('DAILYTASK_ITEM_REWARDED_CHANGED');
    showReward(this.node, this.rewardedAnim, { itemList });
  }
}
