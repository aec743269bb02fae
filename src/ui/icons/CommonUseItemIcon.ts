// Item icon for a cost: the needed amount and the owned one, which updates live.

import { ItemId } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import { Ink } from '../kit/look';
import { AmountIcon } from './AmountIcon';

const SHORT_FROM = 1000;
/** The light outline keeps red readable on the dark background. */
const SHORT = { color: Ink.short, outline: { color: 0xffffff, width: 4 } };
/**
 * Background for qualities without an entry below.
 */
const PLAIN = 0x1f2f3d;
const BY_QUALITY: Record<string, number> = {
  green: 0x3b7c5b,
  blue: 0x0d8ae6,
  purple: 0x6c11c0,
  orange: 0xd78600,
  red: 0xe90060,
};

export class CommonUseItemIcon extends AmountIcon {
  /** Hidden for coins, whose amount the player always sees. */
  separator!: Need<Label>;
  ownedLabel!: Need<Label>;

  /**
   * Listens only while enabled. `onDisable` drops both subscriptions at once through the owner, so
   * the two methods must stay a pair.
   */
  override onEnable(): void {
    GlobalEvent.on('ITEM_ADD', this.onItemChanged, this);
    GlobalEvent.on('ITEM_DEDUCT', this.onItemChanged, this);
    // Item events were missed while it was inactive.
    if (this.data) this.updateOwned();
  }

  override onDisable(): void {
    GlobalEvent.offOwner(this);
  }

  /**
   * Runs from `init` and sets everything that depends on the item: needed amount, background and
   * the coin case. Unlike in the other amount icons, a quantity of zero isn't replaced by an empty
   * text.
   */
  updateQuantity(): void {
    const { id = '', quantity = 0, params } = this.data ?? {};
    this.showAmount(Utils.getNumStrWithUnit(quantity, 1, SHORT_FROM));
    this.amountBg.color = BY_QUALITY[Utils.getRootModel('ItemMgr')!.getItemQuality(id, params)] ?? PLAIN;
    this.separator.node.active = id !== ItemId.COIN;
    this.ownedLabel.node.active = id !== ItemId.COIN;
    this.updateOwned();
  }

  /**
   * Needs `data` for a useful result, so callers outside `init` check it first. With 5 needed, 4
   * owned turns the number red with a light outline, while 5 owned is enough.
   */
  updateOwned(): void {
    const { id = '', quantity = 0, params } = this.data ?? {};
    const owned = Utils.getRootModel('ItemMgr')!.getItemQuantity(id, params);
    this.ownedLabel.text = Utils.getNumStrWithUnit(owned, 1, SHORT_FROM);
    const { node, outline } = this.amountLabel;
    // With enough items the label borrows colour and outline from the amount beside it, which also
    // undoes an earlier red.
    const look = owned < quantity ? SHORT : { color: node.color, outline };
    this.ownedLabel.node.color = look.color;
    this.ownedLabel.outline = look.outline;
  }

  override onPressed(): void {
    if (this.data) this.pressedCallback?.(this.data, this);
  }

  private onItemChanged(item: ItemRecord): void {
    // Compares whole items and not just ids, because the owned amount depends on the params as
    // well.
    if (this.data && Utils.getRootModel('ItemMgr')!.isSameItem(item, this.data)) this.updateOwned();
  }
}
