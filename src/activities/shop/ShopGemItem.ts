// One of the six goods that the market sells for gems, once each until they change.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { ItemIcon } from '../../items/types';
import { PALE } from '../../ui/kit/look';
import type { TextButton } from '../../ui/kit/TextButton';
import { openAbove } from '../../ui/openAbove';

export interface GoodsRecord {
  /** Its slot. */
  index: number;
  costStr: string;
  itemInfo: ItemRecord;
}

export class ShopGemItem extends BaseModule {
  iconNode!: Need<Node>;
  /** With the price on it. */
  buyBtn!: Need<TextButton>;
  purchasedTip!: Need<Node>;
  mask!: Need<Node>;
  /** Told when it was bought, and the player has seen that it is his. */
  bought: (() => void) | undefined;
  private record!: GoodsRecord;
  private icon: ItemIcon | undefined;

  override onLoad(): void {
    this.on('UPDATE_ECONOMIC_VALUE', this.refresh);
  }

  init(record: GoodsRecord): void {
    this.record = record;
    this.icon = Utils.getRootModel('ItemMgr')!.generateItemIcon(record.itemInfo, ({ id, params }) => {
      openAbove(this.node, 'ItemInfoPanel', { iconData: { id, params }, zIndex: Define.UI_MAX_ZINDEX });
    });
    if (this.icon) Object.assign(this.iconNode.attach(this.icon.node), { x: 0, y: 0, scale: 1 });
    this.buyBtn.text = record.costStr.split('|')[1] ?? '';
    this.refresh();
  }

  private get shop() {
    return Utils.getRootModel('ShopMgr')!;
  }

  private refresh(): void {
    const { index } = this.record;
    const isBought = !!this.shop.isItemPurchased(index);
    this.mask.active = isBought;
    this.iconNode.opacity = isBought ? PALE : 255;
    this.purchasedTip.active = isBought;
    this.buyBtn.node.active = !isBought;
    this.buyBtn.tooDear = !this.shop
      .getCostByIndex(index)
      ?.every((cost) => Utils.getRootModel('ItemMgr')!.canDeductItem(cost));
  }

  onPressedBtn(): void {
    this.shop.onPressedGemBtn(this.record.index, (itemList) => {
      const closeCallback = this.bought;
      openAbove(this.node, 'CommonRewardPanel', { itemList, closeCallback, zIndex: Define.UI_MAX_ZINDEX });
      this.refresh();
    });
  }

  /** Before it goes: the icon belongs to all. */
  giveBack(): void {
    this.icon?.removeSelf();
    this.icon = undefined;
  }
}
