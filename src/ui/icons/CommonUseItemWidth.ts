// Cost within a line of text: a small item icon with amounts beside it.

import { type IconType, ItemId } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import { Ink } from '../kit/look';
import { IconBase, type IconRecord } from './IconBase';

const SHORT_FROM = 1000;
const COLORS = { enough: 0x333333, short: Ink.short };
/** Quantities with a special meaning. */
const PICTURE_ONLY = -1;
/**
 * Checked before any amounts are formatted, so a free offer never shows an owned amount.
 */
const FREE = 0;

export class CommonUseItemWidth extends IconBase {
  tile!: Need<Node>;
  ownedLabel!: Need<Label>;
  amountLabel!: Need<Label>;

  /**
   * Replaces the base version without calling it: no options are stored and `textBg` isn't tinted.
   * The fields set here are those that `updateQuantity`, `onPressed` and `removeSelf` rely on.
   */
  override init(iconType: IconType, data: IconRecord): void {
    this.iconType = iconType;
    this.id = data.id;
    this.data = data;
    this.pressedCallback = data.pressedCallback;
    this.showPicture(data.id, data.params, Utils.getRootModel('ItemMgr')!.getItemIconBg(data.id));
    this.updateQuantity();
  }

  /**
   * The events aren't filtered by item, so each one recomputes the whole cost.
   */
  override onEnable(): void {
    for (const event of ['ITEM_ADD', 'ITEM_DEDUCT', 'UPDATE_ECONOMIC_VALUE'] as const) {
      GlobalEvent.on(event, this.updateQuantity, this);
    }
    // Item events were missed while it was inactive.
    this.updateQuantity();
  }

  override onDisable(): void {
    GlobalEvent.offOwner(this);
  }

  updateQuantity(): void {
    // `onEnable` can run before `init` has provided a record.
    if (!this.data) return;
    const { id, quantity, params } = this.data;
    this.tile.active = quantity !== FREE;
    // Undoes the red of an earlier coin shortage, which would otherwise colour the text for a free
    // offer.
    this.amountLabel.node.color = COLORS.enough;
    if (quantity === PICTURE_ONLY) this.showAmounts('', '');
    else if (quantity === FREE) this.showAmounts('', '免费');
    else {
      const needed = Utils.getNumStrWithUnit(quantity, 1, SHORT_FROM);
      const owned = Utils.getNumStrWithUnit(Utils.getRootModel('ItemMgr')!.getItemQuantity(id), 1, SHORT_FROM);
      // With 5 needed and 3 owned, items read "3" and "/5". Coins show only "5", without the owned
      // amount.
      if (id === ItemId.COIN) this.showAmounts('', needed);
      else this.showAmounts(owned, `/${needed}`);
      // Asks the manager and doesn't compare the texts, since shortened numbers can look equal
      // while the amounts differ.
      const isEnough = Utils.getRootModel('ItemMgr')!.canDeductItem({ id, quantity, params });
      // The red goes to the owned amount or, for coins, to the needed one, as that is the only
      // visible number.
      const telling = id === ItemId.COIN ? this.amountLabel : this.ownedLabel;
      telling.node.color = isEnough ? COLORS.enough : COLORS.short;
    }
  }

  override onPressed(): void {
    if (this.data) this.pressedCallback?.(this.data, this);
  }

  /**
   * An empty text also deactivates its label, so each call decides which of the two are visible.
   */
  private showAmounts(owned: string, needed: string): void {
    this.ownedLabel.text = owned;
    this.ownedLabel.node.active = owned !== '';
    this.amountLabel.text = needed;
    this.amountLabel.node.active = needed !== '';
  }
}
