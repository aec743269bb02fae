// One of the six items that the shop sells for gems, once each until the stock changes.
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
  /** Slot, from 0. */
  index: number;
  costStr: string;
  itemInfo: ItemRecord;
}

export class ShopGemItem extends BaseModule {
  iconNode!: Need<Node>;
  /** Its label is the price. */
  buyBtn!: Need<TextButton>;
  purchasedTip!: Need<Node>;
  mask!: Need<Node>;
  /** Called after a purchase, when the reward panel has closed. */
  bought: (() => void) | undefined;
  private record!: GoodsRecord;
  private icon: ItemIcon | undefined;

  override onLoad(): void {
    // Any change of the player's resources can make the price affordable or not. `refresh` reads
    // the record, so `init` has to come before the first such event.
    this.on('UPDATE_ECONOMIC_VALUE', this.refresh);
  }

  init(record: GoodsRecord): void {
    this.record = record;
    this.icon = Utils.getRootModel('ItemMgr')!.generateItemIcon(record.itemInfo, ({ id, params }) => {
      openAbove(this.node, 'ItemInfoPanel', { iconData: { id, params }, zIndex: Define.UI_MAX_ZINDEX });
    });
    // A pooled icon can still have the position and scale of its last place, so they are set anew.
    if (this.icon) Object.assign(this.iconNode.attach(this.icon.node), { x: 0, y: 0, scale: 1 });
    // The amount follows the bar: "gem|10" gives "10". Without a bar the label stays empty.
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
    // If the slot has no cost, the optional call yields undefined, and the negation marks the item
    // as too expensive.
    this.buyBtn.isTooExpensive = !this.shop
      .getCostByIndex(index)
      ?.every((cost) => Utils.getRootModel('ItemMgr')!.canDeductItem(cost));
  }

  onPressedBtn(): void {
    // The callback runs only after a successful purchase, when the slot is already recorded as
    // bought. The refresh therefore switches the card to its bought look while the reward panel
    // lies above it.
    this.shop.onPressedGemBtn(this.record.index, (itemList) => {
      const closeCallback = this.bought;
      openAbove(this.node, 'CommonRewardPanel', { itemList, closeCallback, zIndex: Define.UI_MAX_ZINDEX });
      this.refresh();
    });
  }

  /** Returns the pooled icon; call it before the node is destroyed. */
  giveBack(): void {
    // Forgetting the icon afterwards makes a second call harmless.
    this.icon?.removeSelf();
    this.icon = undefined;
  }
}
