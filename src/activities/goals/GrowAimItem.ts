// One row of the goal list: progress, reward, and the button for its state.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { widthOf } from '../../engine/text/font';
import { inLines } from '../../engine/text/layout';
import { backOut, stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import type { ItemIcon } from '../../items/types';
import { kitPicture, PALE, type TextButton } from '../../ui/kit';
import { ListItem } from '../../ui/ListItem';
import { openAbove } from '../../ui/openAbove';
import { watchVideo } from '../../ui/rewards/watchVideo';
import { UiMgr } from '../../ui/UiMgr';
import { stampDown } from '../rewards/stampDown';
import type { GrowAimRecord } from './GrowAimData';

/** Font sizes of the description: one line, minimum for one line, two lines. */
const FONT_SIZES = { one: 27, least: 21, two: 23 };
/** Seconds in which the bud grows. */
const GROWTH = 0.5;

/**
 * The row keeps only the goal's id and reads the rest from GrowAimMgr whenever it draws itself. An
 * event therefore just has to trigger `show`; there is no copy that could become stale.
 */
export class GrowAimItem extends ListItem<GrowAimRecord> {
  descLabel!: Need<Label>;
  progressLabel!: Need<Label>;
  progressBar!: Need<ProgressBar>;
  normalBtn!: Need<TextButton>;
  rewardBtn!: Need<TextButton>;
  doubleRewardBtn!: Need<TextButton>;
  fill!: Need<Sprite>;
  rewarded!: Need<Node>;
  /** Pales a claimed row; lies below its texts. */
  claimedOverlay!: Need<Node>;
  rim!: Need<Node>;
  bud!: Need<Node>;
  leaf!: Need<Node>;
  redPointTip!: Need<Node>;
  iconHolder!: Need<Node>;
  private id = '';
  private icon: ItemIcon | undefined;

  private get goals() {
    return Utils.getRootModel('GrowAimMgr')!;
  }

  override onLoad(): void {
    // Each row hears the events of all goals and redraws only for its own.
    const check = (id: string) => {
      if (id === this.id) this.show();
    };
    GlobalEvent.on('GROW_AIM_PROGRESS_CHANGED', check, this);
    GlobalEvent.on('GROW_AIM_REWARD_CLAIMED', check, this);
    GlobalEvent.on('GROW_AIM_DOUBLE_REWARD_CLAIMED', check, this);
  }

  override onDestroy(): void {
    // Without this, GlobalEvent would go on calling a row that is gone.
    GlobalEvent.offOwner(this);
  }

  /**
   * Takes only the id from the record. A row can be given another goal later, so `show` has to set
   * every part again.
   */
  override setData({ id }: GrowAimRecord): void {
    this.id = id;
    this.show();
  }

  private get row() {
    return Utils.getRootModel('ConfigMgr')!.getGrowAimConfig(this.id);
  }

  private show(): void {
    const { goals, id } = this;
    const aim = goals.getGrowAimAimCount(id);
    // Progress can exceed the aim while the reward is unclaimed.
    const progress = Math.min(goals.getGrowAimProgress(id), aim);
    const state = goals.getGrowAimRewardState(id);
    const extra = goals.getGrowAimExtraReward(id);
    const isOpen = state === 0;
    const isDone = goals.isGrowAimComplete(id) === 1;
    // A claimed goal without an extra reward owes nothing and counts as finished, although its
    // state stays at 1.
    const owesExtra = state === 1 && extra.length > 0;
    const isNow = isOpen && id === goals.getCurrGrowAimId();
    this.showWords(this.row?.desc ?? '');
    this.progressLabel.text = `${Utils.getNumStrWithUnit(progress)}/${Utils.getNumStrWithUnit(aim)}`;
    // An unknown goal has an aim of 0; dividing by at least 1 gives an empty bar instead of NaN.
    this.progressBar.progress = progress / Math.max(aim, 1);
    // Exactly one of normalBtn, rewardBtn, doubleRewardBtn and `rewarded` is active: first while
    // the goal is unfinished, then when it is complete, then while the extra reward is owed, and
    // last when nothing is left.
    this.normalBtn.node.active = isOpen && !isDone;
    this.rewardBtn.node.active = isOpen && isDone;
    this.redPointTip.active = isOpen && isDone;
    this.doubleRewardBtn.node.active = owesExtra;
    this.rewarded.active = !isOpen && !owesExtra;
    this.claimedOverlay.active = this.rewarded.active;
    this.iconHolder.opacity = this.claimedOverlay.active ? PALE : 255;
    this.fill.picture = kitPicture(isNow ? 'bar/honey' : 'bar/leaf');
    this.rim.active = isNow;
    this.leaf.active = !isNow;
    // Has to come before the bud is switched on, because its old state tells whether this goal has
    // just become the current one. Otherwise the bud would never grow, or would grow again at each
    // progress event.
    if (isNow && !this.bud.active) this.grow();
    this.bud.active = isNow;
    // Shows what can be claimed next: the first reward while the goal is open, then the extra one,
    // if there is any.
    this.showIcon(isOpen || extra.length === 0 ? goals.getGrowAimRewardList(id)[0] : extra[0]);
  }

  /** Uses one line if the text stays readable, otherwise two. */
  private showWords(words: string): void {
    const { node } = this.descLabel;
    // The size at which the words just fill the width, at most 27. With a width of 400, words that
    // measure 16 get size 25 on one line; words that measure 20 would get 20, below the minimum of
    // 21, and go on two lines at 23.
    const size = Math.min(node.width / widthOf(words), FONT_SIZES.one);
    const isShort = size >= FONT_SIZES.least;
    this.descLabel.size = isShort ? size : FONT_SIZES.two;
    this.descLabel.text = isShort ? words : inLines(words, FONT_SIZES.two, node.width);
  }

  private grow(): void {
    // An older growth still running would compete for the same scale. The bud ends at the leaf's
    // scale, as it takes the leaf's place.
    stopTweens(this.bud);
    const { scale } = this.leaf;
    this.bud.scale = 0;
    tween(this.bud).to(GROWTH, { scaleX: scale, scaleY: scale }, backOut).start();
  }

  private showIcon(item: ItemRecord | undefined): void {
    this.icon?.removeSelf();
    this.icon = item && Utils.getRootModel('ItemMgr')!.generateItemIcon(item, () => this.onPressedIcon());
    // Icons are pooled and keep their last position.
    if (this.icon) Object.assign(this.iconHolder.attach(this.icon.node), { x: 0, y: 0, scale: 1 });
  }

  onPressedIcon(): void {
    const iconData = this.goals.getGrowAimRewardList(this.id)[0];
    if (iconData) openAbove(this.node, 'ItemInfoPanel', { iconData, zIndex: Define.UI_POP_PANEL_ZINDEX });
  }

  /** Opens the place where the goal can be reached. */
  onPressedNormalBtn(): void {
    const { row } = this;
    // A goal that should open a panel but names no event has nowhere to lead, so the goal list
    // stays open. A goal without isOpenPanel only closes it.
    if (row?.isOpenPanel && !row.goToEvent) return;
    this.closePanel();
    if (row?.isOpenPanel) GlobalEvent.emitText(row.goToEvent, row.eventParam);
  }

  onPressedRewardBtn(): void {
    const itemList = this.goals.claimGrowAimReward(this.id);
    if (!itemList) return;
    // The claim has already redrawn the row through its event, so `rewarded` is up to date here.
    // It is inactive while an extra reward is owed, and then nothing is stamped.
    this.stamp();
    openAbove(this.node, 'CommonRewardPanel', {
      itemList,
      zIndex: Define.UI_POP_PANEL_ZINDEX,
      // The claim may have added the next goal, but the list is only told when the reward panel
      // closes. By then this row may no longer exist.
      closeCallback: () => this.valid && this.node.dispatch('UPDATE_ITEM_LIST'),
    });
  }

  onPressedDoubleRewardBtn(): void {
    // Kept for the callback, as the row may show another goal when the video ends. The reward
    // still goes to the goal for which it was requested, and the stamp is left out.
    const { id } = this;
    watchVideo(Define.EXTRA_REWARD_SCENE.GROW_AIM_DOUBLE_REWARD, () => {
      const itemList = this.goals.claimGrowAimExtraReward(id);
      if (!itemList) return;
      if (id === this.id) this.stamp();
      // Opened without reference to the row, which the video may have outlasted.
      UiMgr.openPanel('CommonRewardPanel', { itemList, zIndex: Define.UI_MAX_ZINDEX + 3 });
    });
  }

  private stamp(): void {
    if (this.rewarded.running) stampDown(this.rewarded, this.node);
  }
}
