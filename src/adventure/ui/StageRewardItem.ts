// One stage in the reward list: its reward, then an extra one for a video, then a stamp.
import { Define } from '../../core/Define';
import { IconType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { CommonItemIcon } from '../../ui/icons/CommonItemIcon';
import { PALE, type TextButton } from '../../ui/kit';
import { ListItem } from '../../ui/ListItem';
import { watchVideo } from '../../ui/rewards/watchVideo';
import { UiMgr } from '../../ui/UiMgr';
import type { StageReward } from './StageRewardPanel';

/**
 * Shows one row of the reward list and takes it from `passed` through `extra`, if the stage has an
 * extra reward, to `claimed`. `setData` binds a reward object, and the buttons pass its stage to
 * `AdventureMgr`. On success `change` writes the new state into that same object and redraws the
 * row, then the granted items open in a panel. The state lives in the list's data and not in the
 * row, so it survives when the row is reused.
 */
const REWARD_SCENE = Define.EXTRA_REWARD_SCENE.EXTRA_STAGE_REWARD;
const STAMP = { large: 2, small: 0.8, seconds: 0.1 };

export class StageRewardItem extends ListItem<StageReward> {
  canClaimBg!: Need<Node>;
  titleLabel!: Need<Label>;
  btnClaim!: Need<TextButton>;
  btnExtraClaim!: Need<Node>;
  maskNode!: Need<Node>;
  claimedFlag!: Need<Node>;
  itemList!: Need<readonly CommonItemIcon[]>;
  private reward!: StageReward;

  override onLoad(): void {
    GlobalEvent.onText('UPDATE_STAGE_DOUBLE_REWARD_BTN', this.updateState, this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  override setData(reward: StageReward): void {
    this.reward = reward;
    this.titleLabel.text = `通关 ${reward.config.title ?? ''}`;
    this.showItems();
    this.updateState();
  }

  private showItems(): void {
    const { state, passReward, extraReward } = this.reward;
    // The pass reward is shown until it is claimed, and the extra one after that. A claimed stage
    // without an extra reward goes on showing its pass reward instead of an empty row.
    const isFirst = state === 'notPass' || state === 'passed' || extraReward.length === 0;
    const items = isFirst ? passReward : extraReward;
    for (const [i, icon] of this.itemList.entries()) {
      const item = items[i];
      // Icons beyond the number of items are hidden, since a reused row may have shown more
      // before.
      icon.node.active = item !== undefined;
      const pressedCallback = () => UiMgr.openPanel('ItemInfoPanel', { iconData: item });
      if (item) icon.init(IconType.COMMON_ITEM, { ...item, pressedCallback });
    }
  }

  private updateState(): void {
    // The event registered in `onLoad` can arrive before `setData` has bound a reward.
    if (!this.reward) return;
    const { state } = this.reward;
    // A stamp may still be landing when the row is redrawn or given another stage. Its tween has
    // to stop before the flag is put in its resting state, or it would go on changing scale and
    // opacity.
    stopTweens(this.claimedFlag);
    Object.assign(this.claimedFlag, { active: state === 'claimed', scale: STAMP.small, opacity: 255 });
    this.maskNode.active = state === 'claimed';
    for (const { node } of this.itemList) node.opacity = state === 'claimed' ? PALE : 255;
    this.btnClaim.node.active = state === 'passed' || state === 'notPass';
    // A stage that isn't won keeps the button visible but disabled, with the text saying why.
    this.btnClaim.disabled = state !== 'passed';
    // The guide finds the button by this name.
    this.btnClaim.node.name = state === 'passed' ? 'claim' : '';
    this.btnClaim.text = state === 'passed' ? '领 取' : '未通关';
    this.btnExtraClaim.active = state === 'extra';
    this.canClaimBg.active = state === 'passed' || state === 'extra';
    if (state === 'extra') GlobalEvent.emit('ON_VIDEO_BTN_SHOW', REWARD_SCENE);
  }

  onPressedClaim(): void {
    // The reward is held in a local because the answer may come after the row has been given
    // another stage.
    const { reward } = this;
    Utils.getRootModel('AdventureMgr')?.claimStageReward(reward.stageType, reward.stageIndex, {
      fail: (reason) => ui.showTip(reason),
      success: (granted) => {
        this.change(reward, reward.extraReward.length > 0 ? 'extra' : 'claimed');
        this.showGranted(granted, () => {
          // The state is checked again when the reward panel is confirmed. Nothing is offered if
          // there was no extra reward or it has been claimed in the meantime.
          if (reward.state === 'extra') this.offerExtra(reward);
        });
      },
    });
  }

  onPressedExtraClaim(): void {
    const { reward } = this;
    // The extra reward is claimed only from the video's callback, and for the stage that was shown
    // when the button was pressed.
    watchVideo(REWARD_SCENE, () => this.claimExtra(reward));
  }

  private offerExtra(reward: StageReward): void {
    UiMgr.openPanel('DoubleRewardPanel', {
      isUnasked: true,
      itemList: Utils.getRootModel('AdventureMgr')?.getStageExtraReward(reward.stageType, reward.stageIndex),
      zIndex: Define.UI_MAX_ZINDEX + 1,
      rewardScene: REWARD_SCENE,
      confirmCallback: () => this.claimExtra(reward),
    });
  }

  private claimExtra(reward: StageReward): void {
    Utils.getRootModel('AdventureMgr')?.claimStageExtraReward(reward.stageType, reward.stageIndex, {
      fail: (reason) => ui.showTip(reason),
      success: (granted) => {
        this.change(reward, 'claimed');
        this.showGranted(granted);
      },
    });
  }

  /** Rows are recycled, so this one may show another stage by now. */
  private change(reward: StageReward, state: StageReward['state']): void {
    // The data changes even if the row has moved on, so the stage appears correctly when it is
    // next bound. Only the redraw depends on the row still showing it.
    reward.state = state;
    if (reward !== this.reward) return;
    this.showItems();
    this.updateState();
    // The stamp comes after `updateState`, which stops the flag's tweens and sets it to its
    // resting scale. The other way round, the animation would be cancelled at once.
    if (state === 'claimed') this.stamp();
  }

  private stamp(): void {
    const { claimedFlag } = this;
    // Starts large and invisible, then shrinks from 2 to 0.8 while fading in, ending in the same
    // state that `updateState` sets for a claimed row.
    Object.assign(claimedFlag, { scale: STAMP.large, opacity: 0 });
    tween(claimedFlag).to(STAMP.seconds, { scaleX: STAMP.small, scaleY: STAMP.small, opacity: 255 }).start();
  }

  private showGranted(itemList: readonly ItemRecord[], confirmCallback?: () => void): void {
    UiMgr.openPanel('CommonRewardPanel', {
      itemList,
      zIndex: Define.UI_POP_PANEL_ZINDEX + 3,
      ...(confirmCallback && { confirmCallback }),
    });
  }
}
