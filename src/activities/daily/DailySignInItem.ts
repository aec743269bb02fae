// One day of the sign-in calendar. Only today has a button: claim, then claim again.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import { PALE } from '../../ui/kit/look';
import type { ItemRow } from '../../ui/rewards/ItemRow';
import { watchVideo } from '../../ui/rewards/watchVideo';
import { UiMgr } from '../../ui/UiMgr';
import type { TimerLabel } from '../../ui/widgets/TimerLabel';
import { showReward } from './showReward';

const REWARD_SCENE = Define.EXTRA_REWARD_SCENE.DAILY_SIGN_DOUBLE;
const ABOVE = Define.UI_MAX_ZINDEX + 1;

export class DailySignInItem extends Component {
  title!: Need<Label>;
  /** Undefined on the last day, whose reward stays secret. */
  icon: ItemRow | undefined;
  Btn_reward!: Need<Node>;
  Btn_DoubleReward!: Need<Node>;
  /** Stamp; hidden on days that were skipped. */
  rewardedTip!: Need<Node>;
  normalTip!: Need<Node>;
  /** On tomorrow's card: time until the day starts. */
  timer!: Need<TimerLabel>;
  /** Card backgrounds; one of the three is active. */
  past!: Need<Node>;
  today!: Need<Node>;
  coming!: Need<Node>;
  private index = 0;

  private get signin() {
    return Utils.getRootModel('DailySigninMgr')!;
  }

  private get reward(): ItemRecord[] {
    return Utils.getRootModel('ConfigMgr')!.getDailySignInRewardConfig(this.index);
  }

  override onLoad(): void {
    // The card is the owner of this listener, so offOwner in onDestroy removes it; a later event
    // would otherwise update a destroyed card.
    GlobalEvent.on('UPDATE_DAILY_DOUBLE_REWARD_BTN', this.updateBtnState, this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  /**
   * Runs again on the same card after a daily reset, so it has to set everything that depends on
   * the day.
   */
  init(index: number): void {
    this.index = index;
    this.title.text = `第 ${index + 1} 天`;
    // The card shows just the first item of the day's reward, even if the list holds more.
    this.icon?.show(this.reward.slice(0, 1));
    this.updateBtnState();
  }

  /**
   * Derives the whole look from the manager, so it must run after the claim data has changed. With
   * day 3 current, card 2 is past, card 3 is open while a reward is left, and card 4 is coming and
   * shows the timer. Once nothing is left on day 3, card 3 turns past as well.
   */
  private updateBtnState(): void {
    const { signin, index } = this;
    const day = signin.getDailySignInIndex();
    const isToday = index === day;
    const canClaim = isToday && !signin.isDailySignIn();
    // The second reward opens only after the first was claimed.
    const canClaimAgain = isToday && !canClaim && this.canClaimAgain();
    const isOpen = canClaim || canClaimAgain;
    const isComing = index > day;
    this.Btn_reward.active = canClaim;
    this.Btn_DoubleReward.active = canClaimAgain;
    this.normalTip.active = isComing;
    this.past.active = !isOpen && !isComing;
    Object.assign(this.rewardedTip, { active: this.past.active && signin.isSigned(index), opacity: 255 });
    this.today.active = isOpen;
    this.coming.active = isComing;
    if (this.icon) this.icon.node.opacity = this.past.active ? PALE : 255;
    // Above the neighbours, because its glow overlaps them.
    this.node.zIndex = isOpen ? 1 : 0;
    this.showWait(index === day + 1);
    if (isOpen) GlobalEvent.emit('FUNCTION_BTN_SHOW', canClaim ? 'SignClaim' : 'SignClaimAgain');
  }

  /**
   * The card that waits today is the current one after the reset, so its timer has to be stopped,
   * not just hidden.
   */
  private showWait(isNext: boolean): void {
    this.timer.node.active = isNext;
    if (isNext) this.timer.startTimer(Utils.getRootModel('PlatformUtils')!.getTodayLeftTime());
    else this.timer.stopTimer();
  }

  private canClaimAgain(): boolean {
    return !this.signin.isDailyDoubleRewarded() && this.signin.canDailyDoubleRewarded(this.index) === 1;
  }

  /**
   * The day is read before the video starts and used for the claim after it. Confirming the reward
   * then leads to the offer of the second one.
   */
  onPressedRewardBtn(): void {
    const { signin, index } = this;
    this.watchVideo('first', () => {
      const itemList = signin.claimDailySignInReward(index);
      // The manager returns 0 when this day can't be claimed, and then no reward is shown.
      if (itemList) {
        this.showReward(itemList, () => this.checkAutoDoubleClaim(index));
        GlobalEvent.emit('DAILYSIGN_REWARDED_CHANGED');
      }
      GlobalEvent.emit('FUNCTION_BTN_CLICK', 'SignClaim');
    });
  }

  onPressedLaterCalimBtn(): void {
    const { index } = this;
    GlobalEvent.emit('FUNCTION_BTN_CLICK', 'SignClaimAgain');
    this.watchVideo('second', () => this.claimAgain(index));
  }

  /** Pays the day whose button was pressed, even if the video ends after midnight. */
  private watchVideo(reward: 'first' | 'second', success: () => void): void {
    // Noted before the video starts: if day 3 has become day 4 by its end, the manager pays day 3
    // only for a noted request, which it deletes on use.
    this.signin.awaitVideo(reward, this.index);
    watchVideo(REWARD_SCENE, success);
  }

  private checkAutoDoubleClaim(day: number): void {
    // The reward may be confirmed after midnight, or the day may have no second reward; then no
    // offer follows.
    if (day !== this.signin.getDailySignInIndex() || !this.canClaimAgain()) return;
    // The panel's confirmation calls claimAgain directly, not through watchVideo above, so the
    // request has to be noted here.
    this.signin.awaitVideo('second', day);
    UiMgr.openPanel('DoubleRewardPanel', {
      isUnasked: true,
      itemList: this.reward,
      zIndex: ABOVE,
      rewardScene: REWARD_SCENE,
      tip: '(当日内可随时在签到页面来进行额外领取)',
      confirmCallback: () => this.claimAgain(day),
    });
  }

  private claimAgain(day: number): void {
    const itemList = this.signin.claimDoubleReward(day);
    if (itemList) this.showReward(itemList);
  }

  private showReward(itemList: readonly ItemRecord[], confirmCallback?: () => void): void {
    // The claim is already stored at this point, so the used button disappears before the reward
    // is shown.
    this.updateBtnState();
    showReward(this.node, this.rewardedTip, {
      itemList,
      ...(confirmCallback && { confirmCallback }),
      // Without the fly animation, the offer of the second reward follows at once.
      isPlayFlyAnim: !this.canClaimAgain(),
    });
  }
}
