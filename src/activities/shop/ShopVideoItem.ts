// One gem offer of the shop: number of videos, then a claim button, then the cooldown.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { ShopCommodityType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import { showIcon } from '../../ui/itemPicture';
import type { TextButton } from '../../ui/kit/TextButton';
import { openAbove } from '../../ui/openAbove';
import type { TimerLabel } from '../../ui/widgets/TimerLabel';
import type { Commodity } from './ShopOffers';

/**
 * Shows one offer from the `ShopMgr` model and passes its taps on. `init`, a claim, a counted
 * video, the daily reset and the end of the cooldown all lead to `refresh`, which rewrites the
 * counters, works out one of four states and switches the buttons to match. The state comes from
 * the model each time. The cell keeps the last one only to notice a change that has to be
 * reported, and to decide what a tap on the reward button does.
 */
type State = 'claimable' | 'capped' | 'cooling' | 'counting';

const CLAIM = '领 取';
const TOMORROW = '明日再来';
/** Free offer. The only one whose claim is reported to analytics, because it has no video button. */
const FREE = 'GemFree';
const ICON = 92;

export class ShopVideoItem extends BaseModule {
  iconNode!: Need<Sprite>;
  rewardCount!: Need<Label>;
  leftRewardTime!: Need<Label>;
  Btn_reward!: Need<TextButton>;
  Btn_reward_red!: Need<Node>;
  /** Starts a video. Its label is the number of videos, unless the offer has a progress bar. */
  Btn_normal!: Need<TextButton>;
  cdTimeNode!: Need<Node>;
  cdTimerLabel!: Need<TimerLabel>;
  rim!: Need<Node>;
  /** Only on the offer that counts all videos of the day. */
  titleTime: Label | undefined;
  progressBar: ProgressBar | undefined;
  progressLabel: Label | undefined;

  private commodity!: Commodity;
  private state: State | undefined;

  override onLoad(): void {
    // The handler doesn't look at which offer has changed, so every cell redraws on these events.
    // It reads `commodity`, so `init` must have run before one of them arrives.
    this.on('ADD_SHOP_VIDEO_TIMES', this.refresh);
    this.on('DAILY_VIDEO_TIMES_CHANGED', this.refresh);
    this.on('DAILY_RESET', this.refresh);
  }

  init(commodity: Commodity): void {
    this.commodity = commodity;
    const { id, config } = commodity;
    showIcon(this.iconNode, ICON, config.icon);
    // Only the first reward is counted here; an offer without a reward entry shows 1.
    this.rewardCount.text = String(this.shop.getRewardById(id)[0]?.quantity ?? 1);
    this.refresh();
  }

  private get shop() {
    return Utils.getRootModel('ShopMgr')!;
  }

  private refresh(): void {
    const { shop } = this;
    const { id, config } = this.commodity;
    if (config.type === ShopCommodityType.TOTAL_VIDEO) this.showProgress(shop.getDailyLeftVideoTimes(id));
    else this.Btn_normal.text = `${shop.getVideoTimesById(id)}/${config.videoTimes}`;
    // Counts claims, not videos: with `maxTimes` 3 and one reward taken it shows 2.
    this.leftRewardTime.text = `今日剩余次数：${config.maxTimes - shop.getRewardTimesById(id)}`;
    this.showState(this.findState());
  }

  /**
   * `watched` is the count reached so far: 3 of 10 videos gives "3/10" and a bar at 0.3. The three
   * widgets are optional, so each is checked on its own.
   */
  private showProgress(watched: number): void {
    const { videoTimes } = this.commodity.config;
    if (this.titleTime) this.titleTime.text = `今日累积观看 ${videoTimes} 次视频可领取`;
    if (this.progressLabel) this.progressLabel.text = `${watched}/${videoTimes}`;
    if (this.progressBar) this.progressBar.progress = watched / videoTimes;
  }

  /**
   * The order decides when several answers hold. A reward that is due comes first, so it can be
   * claimed whatever the limit says. The daily limit comes before the cooldown, so a used-up offer
   * shows "tomorrow" instead of a timer.
   */
  private findState(): State {
    const { id } = this.commodity;
    if (this.shop.isVideoCanReward(id)) return 'claimable';
    if (this.shop.isRewardedTimesLimit(id)) return 'capped';
    return this.shop.isVideoFree(id) ? 'counting' : 'cooling';
  }

  /**
   * One of three controls is visible at a time: the reward button when claimable or capped (greyed
   * out if capped), the video button while counting, and the timer while cooling.
   */
  private showState(state: State): void {
    const { type } = this.commodity.config;
    const canClaim = state === 'claimable';
    this.rim.active = canClaim;
    this.Btn_reward.node.active = canClaim || state === 'capped';
    this.Btn_reward.disabled = !canClaim;
    this.Btn_reward.text = state === 'capped' ? TOMORROW : CLAIM;
    this.Btn_reward_red.active = canClaim && type !== ShopCommodityType.VIDEO;
    this.Btn_normal.node.active = state === 'counting';
    this.cdTimeNode.active = state === 'cooling';
    if (state === 'cooling') {
      // Each refresh during the cooldown starts the timer again with the time the model gives now.
      // When it runs out, `refresh` finds the next state.
      this.cdTimerLabel.startTimer(this.shop.getRewardNextCdTime(this.commodity.id), () => this.refresh());
    }
    // `refresh` runs on many events, so a button is reported only when the state differs from the
    // last one. The first call always counts as a change, because `state` starts undefined. The
    // new state must be stored after this comparison.
    if (state !== this.state) this.report(state);
    this.state = state;
  }

  private report(state: State): void {
    const { functionBtn, rewardScene = '' } = this.commodity.config;
    if (state === 'counting') this.emit('ON_VIDEO_BTN_SHOW', rewardScene);
    if (state === 'counting' || (state === 'claimable' && functionBtn === FREE)) {
      this.emit('FUNCTION_BTN_SHOW', functionBtn);
    }
  }

  /** Never starts a video. */
  onPressedReward(): void {
    // Uses the state of the last refresh. If nothing can be claimed, the tap shows details of the
    // first reward item, or does nothing if there is none.
    const [item] = this.shop.getRewardById(this.commodity.id);
    if (this.state === 'claimable') this.onPressedRewardBtn();
    else if (item) openAbove(this.node, 'ItemInfoPanel', { iconData: item, zIndex: Define.UI_MAX_ZINDEX });
  }

  onPressedVideoBtn(): void {
    const { id, config } = this.commodity;
    // The cell doesn't redraw here. The new count appears when one of the video events from
    // `onLoad` arrives.
    this.shop.onPressedVideoBtn(id, config.rewardScene ?? '');
    this.emit('FUNCTION_BTN_CLICK', config.functionBtn);
  }

  onPressedRewardBtn(): void {
    const { id, config } = this.commodity;
    // The reward panel needs the granted items, so it opens inside the callback. The free offer's
    // click is reported there too, so nothing is reported unless the model calls back.
    this.shop.onPressedRewardBtn(id, (itemList) => {
      openAbove(this.node, 'CommonRewardPanel', { itemList, isPlayFlyAnim: true, zIndex: Define.UI_MAX_ZINDEX });
      if (config.functionBtn === FREE) this.emit('FUNCTION_BTN_CLICK', FREE);
    });
    this.refresh();
  }
}
