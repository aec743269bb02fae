// Shows received rewards. The caller has granted them already, or does so in `confirmCallback`.
import { addItemToItemList, type ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import { parseItems } from '../../data/cells';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import { quadIn, quadOut, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { ItemIcon } from '../../items/types';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { IconBase } from '../icons/IconBase';
import type { TextButton } from '../kit/TextButton';
import { playEffect } from '../playEffect';
import { UiComponent } from '../UiComponent';
import { UiPanel } from '../UiPanel';
import type { ItemRow } from './ItemRow';
import type { Purses } from './Purses';

interface RewardParams extends OpenParams {
  itemList?: readonly ItemRecord[];
  titleLabel?: string;
  contentLabel?: string;
  btnLabel?: string;
  isShowConfirmBtn?: boolean;
  confirmCallback?: () => void;
  /** The icons first fly to the player's coins and gems. */
  isPlayFlyAnim?: boolean;
  /** If set, confirming grants the items in `rewardConfig`, such as "coin;100|gem;5". */
  needClaim?: boolean;
  rewardConfig?: string;
}

const WIDEST_ROW = 400;
const USUAL_ICON = 90;
/** Largest number of icons at full size. */
const LARGE_ICONS = 6;
const SMALL = 0.75;
/**
 * Flight of the icons: coins and gems to their counters, everything else to the player's portrait. `top` is the
 * distance from the upper edge of the screen.
 */
const FLY = { seconds: 1, arrives: 0.8, scale: 0.45, x: -268, top: 81 };

export class CommonRewardPanel extends UiComponent {
  title!: Need<Label>;
  content!: Need<Label>;
  itemRow!: Need<ItemRow>;
  confirmButton!: Need<TextButton>;
  /** Covers the whole screen, because the icons leave the panel. */
  animLayer!: Need<Node>;
  purses!: Need<Purses>;
  itemLayOutLeft = 30;
  itemLayOutRight = 20;
  itemLayOutSpacingX = 30;
  private params: RewardParams = {};
  private chosenCallback: (() => void) | undefined;
  private flying: ItemIcon[] = [];

  override onInit(params: RewardParams): void {
    this.params = params;
    this.chosenCallback = undefined;
    this.title.text = params.titleLabel ?? '获得奖励';
    this.content.text = params.contentLabel ?? '';
    this.content.node.active = !!params.contentLabel;
    this.confirmButton.text = params.btnLabel ?? '确定';
    this.confirmButton.node.active = params.isShowConfirmBtn ?? true;
    if (params.isPlayFlyAnim) this.showPurses();
    else this.purses.hide();
    this.updateItemList(params.itemList);
  }

  updateItemList(items: readonly ItemRecord[] = []): void {
    const merged: ItemRecord[] = [];
    for (const item of items) addItemToItemList(merged, { ...item, params: item.params || undefined });
    this.itemRow.show(merged);
    const { icons, node } = this.itemRow;
    for (const icon of icons) {
      if (icons.length > LARGE_ICONS) icon.node.scale = SMALL;
      this.showGlow(icon);
    }
    const last = icons.at(-1)?.node;
    const width = last ? last.width * last.scaleX : USUAL_ICON;
    const { itemLayOutLeft: left, itemLayOutRight: right, itemLayOutSpacingX: gap } = this;
    node.width = Math.min(WIDEST_ROW, left + width * icons.length + gap * (icons.length - 1) + right);
  }

  onPressedClose(): void {
    if (this.flying.length > 0) return;
    if (this.params.isPlayFlyAnim && this.itemRow.icons.length > 0) this.flyAway();
    else this._confirm();
  }

  _confirm(): void {
    this.claim();
    this.closePanel();
  }

  override onClosed(): void {
    this.itemRow.clear();
    this.claimPending();
  }

  /** The scene may end while the panel is open. */
  override onDestroy(): void {
    this.claimPending();
  }

  private claim(): void {
    const { needClaim, rewardConfig, confirmCallback } = this.params;
    if (needClaim && rewardConfig) Utils.getRootModel('ItemMgr')?.addItems(parseItems(rewardConfig));
    this.chosenCallback = confirmCallback;
  }

  /** Grants what was confirmed, even if the panel closes while the icons still fly. */
  private claimPending(): void {
    if (this.flying.length > 0) this.claim();
    this.endFlight();
    const { chosenCallback } = this;
    this.chosenCallback = undefined;
    chosenCallback?.();
  }

  private showGlow({ node }: ItemIcon): void {
    const icon = node.get(IconBase);
    const kind = icon?.data?.params;
    if (kind && Utils.getRootModel('ConfigMgr')?.getEquipmentAllConfig()[kind]) icon.glow?.show(kind);
  }

  /** Shows the counters without the reward, which they add when the icons arrive. */
  private showPurses(): void {
    this.purses.show(this.params.itemList ?? [], !this.params.needClaim);
  }

  private flyAway(): void {
    const { animLayer, purses } = this;
    const portrait = { x: FLY.x, y: animLayer.height / 2 - FLY.top - screen.safe.top };
    this.showPurses();
    for (const { node } of this.itemRow.icons) {
      const record = node.get(IconBase)?.data;
      const copy = record && Utils.getRootModel('ItemMgr')!.generateItemIcon(record);
      if (!copy) continue;
      animLayer.attach(copy.node);
      Object.assign(copy.node, { scale: node.scaleX, ...animLayer.fromWorld(node.toWorld()) });
      const purse = purses.placeOf(record.id);
      const { x, y } = purse ? animLayer.fromWorld(purse) : portrait;
      // Different easings for x and y make a curve: up first, then sideways.
      tween(copy.node).to(FLY.seconds, { y }, quadOut).start();
      tween(copy.node).to(FLY.seconds, { x, scaleX: FLY.scale, scaleY: FLY.scale }, quadIn).start();
      this.flying.push(copy);
    }
    this.node.get(UiPanel)?.hideFrame();
    playEffect(SoundDefine.PICK_EQUIP);
    this.scheduleOnce(this.onCounted, FLY.arrives);
    this.scheduleOnce(this.onArrived, FLY.seconds);
  }

  private onCounted(): void {
    this.purses.count();
  }

  private onArrived(): void {
    this.endFlight();
    this._confirm();
  }

  private endFlight(): void {
    this.unschedule(this.onCounted);
    this.unschedule(this.onArrived);
    for (const icon of this.flying.splice(0)) icon.removeSelf();
  }
}
