// One goal of the list: how far it is, what it pays, and the button that goes with that.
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

/** Sizes of a goal's words in one line, at least, and in two. */
const LETTERS = { one: 27, least: 21, two: 23 };
/** Seconds in which a bud comes up. */
const GROWTH = 0.5;

export class GrowAimItem extends ListItem<GrowAimRecord> {
  descLabel!: Need<Label>;
  progressLabel!: Need<Label>;
  progressBar!: Need<ProgressBar>;
  normalBtn!: Need<TextButton>;
  rewardBtn!: Need<TextButton>;
  doubleRewardBtn!: Need<TextButton>;
  /** Of the bar; honey for the goal to reach now. */
  fill!: Need<Sprite>;
  rewarded!: Need<Node>;
  /** Over the paper of what has been claimed, under its words. */
  veil!: Need<Node>;
  /** Round the goal to reach now, which is the vine's bud; all others are its leaves. */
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
    const check = (id: string) => {
      if (id === this.id) this.show();
    };
    GlobalEvent.on('GROW_AIM_PROGRESS_CHANGED', check, this);
    GlobalEvent.on('GROW_AIM_REWARD_CLAIMED', check, this);
    GlobalEvent.on('GROW_AIM_DOUBLE_REWARD_CLAIMED', check, this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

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
    // It may go on while the reward waits.
    const progress = Math.min(goals.getGrowAimProgress(id), aim);
    const state = goals.getGrowAimRewardState(id);
    const extra = goals.getGrowAimExtraReward(id);
    const isOpen = state === 0;
    const isDone = goals.isGrowAimComplete(id) === 1;
    const owesExtra = state === 1 && extra.length > 0;
    const isNow = isOpen && id === goals.getCurrGrowAimId();
    this.showWords(this.row?.desc ?? '');
    this.progressLabel.text = `${Utils.getNumStrWithUnit(progress)}/${Utils.getNumStrWithUnit(aim)}`;
    this.progressBar.progress = progress / Math.max(aim, 1);
    this.normalBtn.node.active = isOpen && !isDone;
    this.rewardBtn.node.active = isOpen && isDone;
    this.redPointTip.active = isOpen && isDone;
    this.doubleRewardBtn.node.active = owesExtra;
    this.rewarded.active = !isOpen && !owesExtra;
    this.veil.active = this.rewarded.active;
    this.iconHolder.opacity = this.veil.active ? PALE : 255;
    this.fill.picture = kitPicture(isNow ? 'bar/honey' : 'bar/leaf');
    this.rim.active = isNow;
    this.leaf.active = !isNow;
    if (isNow && !this.bud.active) this.grow();
    this.bud.active = isNow;
    this.showIcon(isOpen || extra.length === 0 ? goals.getGrowAimRewardList(id)[0] : extra[0]);
  }

  /** In one line if it can be read like that. */
  private showWords(words: string): void {
    const { node } = this.descLabel;
    const size = Math.min(node.width / widthOf(words), LETTERS.one);
    const isShort = size >= LETTERS.least;
    this.descLabel.size = isShort ? size : LETTERS.two;
    this.descLabel.text = isShort ? words : inLines(words, LETTERS.two, node.width);
  }

  private grow(): void {
    stopTweens(this.bud);
    const { scale } = this.leaf;
    this.bud.scale = 0;
    tween(this.bud).to(GROWTH, { scaleX: scale, scaleY: scale }, backOut).start();
  }

  private showIcon(item: ItemRecord | undefined): void {
    this.icon?.removeSelf();
    this.icon = item && Utils.getRootModel('ItemMgr')!.generateItemIcon(item, () => this.onPressedIcon());
    // It may have lain elsewhere before.
    if (this.icon) Object.assign(this.iconHolder.attach(this.icon.node), { x: 0, y: 0, scale: 1 });
  }

  onPressedIcon(): void {
    const iconData = this.goals.getGrowAimRewardList(this.id)[0];
    if (iconData) openAbove(this.node, 'ItemInfoPanel', { iconData, zIndex: Define.UI_POP_PANEL_ZINDEX });
  }

  /** Leads to where it can be reached. */
  onPressedNormalBtn(): void {
    const { row } = this;
    if (row?.isOpenPanel && !row.goToEvent) return;
    this.closePanel();
    if (row?.isOpenPanel) GlobalEvent.emitText(row.goToEvent, row.eventParam);
  }

  onPressedRewardBtn(): void {
    const itemList = this.goals.claimGrowAimReward(this.id);
    if (!itemList) return;
    this.stamp();
    openAbove(this.node, 'CommonRewardPanel', {
      itemList,
      zIndex: Define.UI_POP_PANEL_ZINDEX,
      closeCallback: () => this.valid && this.node.dispatch('UPDATE_ITEM_LIST'),
    });
  }

  onPressedDoubleRewardBtn(): void {
    const { id } = this;
    watchVideo(Define.EXTRA_REWARD_SCENE.GROW_AIM_DOUBLE_REWARD, () => {
      const itemList = this.goals.claimGrowAimExtraReward(id);
      if (!itemList) return;
      if (id === this.id) this.stamp();
      UiMgr.openPanel('CommonRewardPanel', { itemList, zIndex: Define.UI_MAX_ZINDEX + 3 });
    });
  }

  private stamp(): void {
    if (this.rewarded.running) stampDown(this.rewarded, this.node);
  }
}
