// One goal of the list: how far it is, what it pays, and the button that goes with that.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import type { TextButton } from '../../ui/kit/TextButton';
import { ListItem } from '../../ui/ListItem';
import { extraRewardMgr, type ItemIcon, itemMgr } from '../../ui/neighbours';
import { openAbove } from '../../ui/openAbove';
import { UiMgr } from '../../ui/UiMgr';
import type { GrowAimRecord } from './GrowAimData';

export class GrowAimItem extends ListItem<GrowAimRecord> {
  descLabel!: Need<Label>;
  progressLabel!: Need<Label>;
  progressBar!: Need<ProgressBar>;
  normalBtn!: Need<TextButton>;
  rewardBtn!: Need<TextButton>;
  doubleRewardBtn!: Need<TextButton>;
  rewarded!: Need<Node>;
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
    const [progress, aim] = [goals.getGrowAimProgress(id), goals.getGrowAimAimCount(id)];
    const state = goals.getGrowAimRewardState(id);
    const extra = goals.getGrowAimExtraReward(id);
    const isOpen = state === 0;
    const isDone = goals.isGrowAimComplete(id) === 1;
    const owesExtra = state === 1 && extra.length > 0;
    this.descLabel.text = this.row?.desc ?? '';
    this.progressLabel.text = `${Utils.getNumStrWithUnit(progress)}/${Utils.getNumStrWithUnit(aim)}`;
    this.progressBar.progress = progress / Math.max(aim, 1);
    this.normalBtn.node.active = isOpen && !isDone;
    this.rewardBtn.node.active = isOpen && isDone;
    this.redPointTip.active = isOpen && isDone;
    this.doubleRewardBtn.node.active = owesExtra;
    this.rewarded.active = !isOpen && !owesExtra;
    this.showIcon(isOpen || extra.length === 0 ? goals.getGrowAimRewardList(id)[0] : extra[0]);
  }

  private showIcon(item: ItemRecord | undefined): void {
    this.icon?.removeSelf();
    this.icon = item && itemMgr().generateItemIcon(item, () => this.onPressedIcon());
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
    openAbove(this.node, 'CommonRewardPanel', {
      itemList,
      zIndex: Define.UI_POP_PANEL_ZINDEX,
      closeCallback: () => this.valid && this.node.dispatch('UPDATE_ITEM_LIST'),
    });
  }

  onPressedDoubleRewardBtn(): void {
    const { id } = this;
    extraRewardMgr()?.getExtraReward({
      rewardScene: Define.EXTRA_REWARD_SCENE.GROW_AIM_DOUBLE_REWARD,
      rewardMode: Define.EXTRA_REWARD_MODE.VIDEO,
      success: () => {
        const itemList = this.goals.claimGrowAimExtraReward(id);
        if (itemList) UiMgr.openPanel('CommonRewardPanel', { itemList, zIndex: Define.UI_MAX_ZINDEX + 3 });
      },
      fail: (message) => UiMgr.showTip(message),
    });
  }
}
