// One kind of crystal that can be spent on a piece: number owned, and number selected.
import { GlobalEvent } from '../../../core/GlobalEvent';
import type { ItemRecord } from '../../../core/helpers/lists';
import { Utils } from '../../../core/Utils';
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/visuals/Label';
import type { Sprite } from '../../../engine/visuals/Sprite';
import { showIcon, showItemPicture } from '../../../ui/itemPicture';

declare module '../../../engine/node' {
  interface NodeEvents {
    /** One more or one less was selected; the value is its experience. */
    addExp: number;
    subExp: number;
  }
}

const ICON_BOX = 80;

export class EquipXpItem extends Component {
  qualitySprite!: Need<Sprite>;
  iconSprite!: Need<Sprite>;
  unactiveSprite!: Need<Node>;
  activeSprite!: Need<Node>;
  numLabel!: Need<Label>;
  bagLabel!: Need<Label>;
  private itemId = '';
  private count = 0;
  /**
   * Blocks only adding. Crystals already selected can still be taken back while this is false.
   */
  private canPick = true;

  init({ id }: ItemRecord): void {
    this.itemId = id;
    const quality = Utils.getRootModel('ItemMgr')!.getItemQuality(id);
    showItemPicture(this.iconSprite, ICON_BOX, id);
    showIcon(
      this.qualitySprite,
      this.qualitySprite.node.height,
      Utils.getRootModel('ConfigMgr')!.getQualityBg(quality),
    );
    // Must come after `itemId` is set, because `setCount` uses it to look up the owned number.
    this.reset();
  }

  /**
   * Sends no `subExp`, so whoever sums up the selected experience must clear that sum separately.
   */
  reset(): void {
    this.canPick = true;
    this.setCount(0);
  }

  notAddExp(): void {
    this.canPick = false;
  }

  canAddExp(): void {
    this.canPick = true;
  }

  getItemId(): string {
    return this.itemId;
  }

  getQuantity(): number {
    return this.count;
  }

  getExpValue(): number {
    return Utils.getRootModel('EquipmentMgr')!.getExpValue(this.itemId);
  }

  /**
   * Selecting spends nothing; it stops at the number owned. With 3 owned, a fourth tap does
   * nothing. The count changes before the events go out, so listeners that call `getQuantity` get
   * the new number.
   */
  onClickAddItemNum(): void {
    if (!this.canPick || this.count >= this.owned) return;
    this.setCount(this.count + 1);
    GlobalEvent.emit('EQUIPMENT_ADD_EXP_ITEM');
    this.node.dispatch('addExp', this.getExpValue());
  }

  /**
   * Ignores `canPick`, and stops at 0, so each `subExp` undoes an earlier `addExp` of the same
   * value.
   */
  onClickSubItemNum(): void {
    if (this.count === 0) return;
    this.setCount(this.count - 1);
    this.node.dispatch('subExp', this.getExpValue());
  }

  /**
   * Read anew on each use, so the limit follows the current stock.
   */
  private get owned(): number {
    return Utils.getRootModel('ItemMgr')!.getItemQuantity(this.itemId);
  }

  private setCount(count: number): void {
    this.count = count;
    this.activeSprite.active = count > 0;
    this.unactiveSprite.active = count === 0;
    this.numLabel.text = count > 0 ? String(count) : '';
    // Shows the full stock, not what would remain: with 3 owned and 2 selected, it still says 3.
    // It's refreshed only here, so a change in stock appears at the next tap that changes the
    // count, or at a reset.
    this.bagLabel.text = String(this.owned);
  }
}
