// Central access to items: grants, costs, counts, names and icons. Stores nothing: a handler for each item type talks
// to the module that does. Handlers are added to the same node, after this component.
import { BaseModule } from '../core/BaseModule';
import { IconType, ItemId, type ItemType } from '../core/GameEnum';
import { addItemToItemList, type ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import { parseNames } from '../data/cells';
import { director } from '../engine/director';
import { log } from '../engine/log';
import { SoundDefine } from '../tables/common/SoundDefine';
import type { ItemRow } from '../tables/items/ItemConfig';
import { playEffect } from '../ui/playEffect';
import type { GameItem } from './GameItem';
import type { Callbacks, ItemAccess, ItemIcon } from './types';

/**
 * Answers questions about an item by finding its table row, choosing the handler registered for
 * the row's type and passing the call on with parameters from `parseParams`. Where no handler is
 * found, the result is a neutral value such as 0, false, an empty list or the id itself. Spending
 * asks the handler's `canDeduct` before its `onDeduct`. A list of costs is paid one by one, and
 * what was already paid is returned through `onGiveBack` if a later cost fails. `ITEM_ADD` and
 * `ITEM_DEDUCT` go out after the handler has done its work.
 */
const MONEY: readonly string[] = [ItemId.COIN, ItemId.GEM];
/** Feature that `FocusUI` links lead to. */
const BLESSING = 'manualCollection';

export class ItemMgr extends BaseModule {
  /**
   * Keyed by the type in the item's row. A second handler for the same type replaces the first.
   */
  private readonly handlers = new Map<string, GameItem>();

  override onLoad(): void {
    director.persist(this.node);
    this.on('ADD_GAME_ITEM', this.addItem);
    this.on('ADD_GAME_ITEMS', this.addItems);
  }

  addItemClass(type: ItemType, handler: GameItem): void {
    this.handlers.set(type, handler);
  }

  /** Undefined for unknown items and types; these can't be granted or spent. */
  getItemClass(id: string): GameItem | undefined {
    // An unknown id is logged by `row`, but a known item whose type has no handler gives undefined
    // without a log line.
    return this.handlers.get(this.row(id, 'getItemClass')?.type ?? '');
  }

  getItemConfig(id: string): ItemRow | undefined {
    // Logs nothing, unlike `row`, so callers can ask about an id that may have no row.
    return Utils.getRootModel('ConfigMgr')?.getItemConfig(id);
  }

  getItemType(id: string): string | undefined {
    return this.row(id, 'getItemType')?.type;
  }

  getItemTag(id: string): string | undefined {
    return this.row(id, 'getItemTag')?.tag;
  }

  getItemParams(id: string): string | undefined {
    return this.row(id, 'getItemParams')?.params;
  }

  getItemIsShow(id: string): number | undefined {
    return this.getItemConfig(id)?.isShow;
  }

  getItemGivenAccess(id: string): boolean {
    return Boolean(this.getItemConfig(id)?.giveAccess);
  }

  /**
   * Sources of the item that are unlocked now. Format: "openPanel;ShopPanel;集市购买;treasureBox|…", where the last field
   * is the feature that must be unlocked.
   */
  getOpenAccess(id: string): ItemAccess[] {
    return parseNames(this.getItemConfig(id)?.giveAccess).flatMap((entry) => {
      // The default for `part` applies only if the fourth field is absent. An empty fourth field
      // means no lock, even for `FocusUI`.
      const [kind, target = '', text = '', part = kind === 'FocusUI' ? BLESSING : undefined] = entry.split(';');
      // An empty entry is skipped. Without `UiUnlockMgr`, a feature counts as unlocked.
      const isOpen = entry && (!part || (Utils.getRootModel('UiUnlockMgr')?.checkUnlock(part) ?? true));
      // The first entry of the format above gives the text 集市购买 and the link
      // "openPanel|ShopPanel".
      return isOpen ? [{ text, link: kind && `${kind}|${target}` }] : [];
    });
  }

  getItemSellData(id: string): Pick<ItemRow, 'sellType' | 'sellValue'> | undefined {
    const { sellType, sellValue } = this.getItemConfig(id) ?? {};
    return sellType ? { sellType, sellValue } : undefined;
  }

  /** Defaults to the parameters in the table. */
  parseParams(id: string, params?: string): string | undefined {
    // An empty string counts as missing too. `mineral2` without parameters becomes `mineral2` with
    // "UpgradeWorth;100".
    return params || this.getItemParams(id);
  }

  isSameItem(a: ItemRecord, b: ItemRecord): boolean {
    // Defaults are filled in first, so an item that spells out the table's parameters equals one
    // that omits them.
    return a.id === b.id && (this.parseParams(a.id, a.params) || '') === (this.parseParams(b.id, b.params) || '');
  }

  getItemName(id: string, params?: string): string {
    const name = this.getItemConfig(id)?.name;
    // The row's name wins; the handler is asked only if that is missing or empty.
    return name || (this.getItemClass(id)?.getName(id, this.parseParams(id, params)) ?? '');
  }

  getItemDesc(id: string, quantity?: number, params?: string): string {
    const desc = this.getItemConfig(id)?.desc;
    return desc || (this.getItemClass(id)?.getDesc(id, quantity, this.parseParams(id, params)) ?? '');
  }

  getItemIcon(id: string, params?: string): string | undefined {
    return this.getItemClass(id)?.getIcon(id, this.parseParams(id, params));
  }

  getItemIconBg(id: string, params?: string): string | undefined {
    return this.getItemClass(id)?.getIconBg(id, this.parseParams(id, params));
  }

  getItemQuality(id: string, params?: string): string {
    // Grey covers both an unknown item and a handler that knows no quality.
    return this.getItemClass(id)?.getQuality(id, this.parseParams(id, params)) ?? 'grey';
  }

  getItemQuantity(id: string, params?: string): number {
    return this.getItemClass(id)?.getQuantity(id, this.parseParams(id, params)) ?? 0;
  }

  /** Type id: the same for two pieces of the same sword. */
  getItemTid(id: string, params?: string): string {
    return this.getItemClass(id)?.getTid(id, this.parseParams(id, params)) ?? id;
  }

  /** Unique id: different for two such pieces. */
  getItemUid(id: string, params?: string): string {
    return this.getItemClass(id)?.getUid(id, this.parseParams(id, params)) ?? id;
  }

  getItemSortWeight(id: string, params?: string): number {
    return this.getItemClass(id)?.getSortWeight(id, this.parseParams(id, params)) ?? 0;
  }

  generateItemIcon(
    { id, quantity, params }: ItemRecord,
    pressed?: (item: ItemRecord) => void,
    type: IconType = IconType.COMMON_ITEM,
    options?: object,
  ): ItemIcon | undefined {
    return this.getItemClass(id)?.generateIcon(id, quantity, type, this.parseParams(id, params), pressed, options);
  }

  getFinalItem(id: string, quantity: number, params?: string): ItemRecord[] {
    return this.getItemClass(id)?.getFinalItem(id, quantity, this.parseParams(id, params)) ?? [];
  }

  /** Replaces random packs by their contents. */
  getFinalItemList(items: readonly ItemRecord[] = []): ItemRecord[] {
    return items.flatMap(({ id, quantity, params }) => this.getFinalItem(id, quantity, params));
  }

  canAdd(id: string, quantity: number, params?: string): boolean {
    return this.getItemClass(id)?.canAdd(id, quantity, this.parseParams(id, params)) ?? false;
  }

  /** Returns what the player actually got, e.g. the contents of a pack or new pieces of equipment. */
  addItem(id: string, quantity: number, params?: string, obtainWay?: string): ItemRecord[] {
    const handler = this.getItemClass(id);
    // Returning before `parseParams` keeps an unknown id to one log line.
    if (!handler) return [];
    const parsed = this.parseParams(id, params);
    const granted = handler.onAdd(id, quantity, parsed, obtainWay);
    // Sent after `onAdd`, so listeners find the item already stored. It carries what was asked
    // for, not what was granted: three packs of 50 gems announce 150 gems from within `onAdd`,
    // then the 3 packs.
    this.emit('ITEM_ADD', { id, quantity, params: parsed });
    return granted;
  }

  addItems(items: readonly ItemRecord[] = [], obtainWay?: string): ItemRecord[] {
    return items.flatMap(({ id, quantity, params }) => this.addItem(id, quantity, params, obtainWay));
  }

  canDeductItem(item: ItemRecord, callbacks?: Callbacks): boolean {
    if (this.has(item)) return true;
    callbacks?.fail?.(this.tellShort(item));
    // Offers a way to get the item only if its row lists sources, whether or not they are
    // unlocked.
    if (this.getItemGivenAccess(item.id)) callbacks?.failGoto?.(item);
    return false;
  }

  /** Checks each entry separately, even if an item is listed twice. */
  canDeductItems(items: readonly ItemRecord[] = [], callbacks?: Callbacks): boolean {
    // Stops at the first item that is short, so `fail` is called at most once.
    if (!items.every((item) => this.canDeductItem(item, callbacks))) return false;
    callbacks?.success?.();
    return true;
  }

  deductItem(id: string, quantity: number, params?: string, consumeWay?: string): boolean {
    // A cost may be written as 3 or -3; both take 3.
    const item = { id, quantity: Math.abs(quantity), params: this.parseParams(id, params) };
    if (!this.has(item)) return false;
    // The handler exists here, because `has` is false without one.
    const isSpent = this.getItemClass(id)!.onDeduct(id, item.quantity, item.params, consumeWay);
    this.emit('ITEM_DEDUCT', item);
    return isSpent;
  }

  /** All or nothing. */
  deductItems(items: readonly ItemRecord[] = [], callbacks?: Callbacks, consumeWay?: string): boolean {
    const spent: ItemRecord[] = [];
    const short =
      this.findShortBeforeLoss(items) ??
      items.find((item) => {
        // `find` stops at the first cost that can't be paid. With 4 wood and two costs of 3, the
        // first leaves 1 and the second fails, so 3 are returned.
        if (!this.deductItem(item.id, item.quantity, item.params, consumeWay)) return true;
        if (MONEY.includes(item.id)) playEffect(SoundDefine.COSUME_COIN);
        // Only paid items get here, so the one that failed is never refunded.
        spent.push(item);
        return false;
      });
    if (short) {
      // Refunds come before `fail`, so the callback sees the amounts as they were before.
      this.giveBack(spent);
      callbacks?.fail?.(this.tellShort(short));
      return false;
    }
    callbacks?.success?.();
    return true;
  }

  /** If one of the costs can't be refunded, checks the totals before anything is spent. */
  private findShortBeforeLoss(items: readonly ItemRecord[]): ItemRecord | undefined {
    // Without such a cost, paying and refunding is enough, and the totals aren't needed.
    if (!items.some(({ id }) => this.getItemClass(id)?.isLostWhenSpent)) return undefined;
    const sums: ItemRecord[] = [];
    for (const { id, quantity, params } of items) {
      // Absolute amounts keep -5 and 5 from cancelling out, and filled-in parameters let equal
      // items be summed together. A piece of equipment listed twice is thus refused before it is
      // lost.
      addItemToItemList(sums, { id, quantity: Math.abs(quantity), params: this.parseParams(id, params) });
    }
    return sums.find((item) => !this.has(item));
  }

  private giveBack(items: readonly ItemRecord[]): void {
    for (const { id, quantity, params } of items) {
      const item = { id, quantity: Math.abs(quantity), params: this.parseParams(id, params) };
      // Relies on the list holding only items that `deductItem` accepted, which all have a
      // handler.
      this.getItemClass(id)!.onGiveBack(id, item.quantity, item.params);
      // Balances the `ITEM_DEDUCT` that listeners have already received for this item.
      this.emit('ITEM_ADD', item);
    }
  }

  private has({ id, quantity, params }: ItemRecord): boolean {
    return this.getItemClass(id)?.canDeduct(id, quantity, this.parseParams(id, params)) ?? false;
  }

  tellShort({ id, params }: ItemRecord): string {
    return `${this.getItemName(id, params)}不足！`;
  }

  private row(id: string, asked: string): ItemRow | undefined {
    const row = this.getItemConfig(id);
    // `asked` is the name of the public method, so the log shows which question failed.
    if (!row) log.error(`${asked} no item config`, id);
    return row;
  }
}
