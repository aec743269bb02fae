// Wallet for coins and gems, and the only place that changes them.
import { Define } from '../core/Define';
import { EncryptUtils } from '../core/EncryptUtils';
import { EconomicType } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import { DataModule } from '../data/DataModule';
import type { Callbacks } from './types';

type Money = Record<string, number>;
type Exchange = (typeof Define.EXCHANGE_COIN_CONFIG)[number];

/**
 * Ids outside this list are refused or count as 0 throughout the wallet.
 */
const CURRENCIES = Object.values(EconomicType);

export class Economic extends DataModule<Record<EconomicType, number>> {
  override moduleEncodeKey = 13;

  override initDataKey(): void {
    super.initDataKey();
    for (const id of CURRENCIES) this.addDataKey(id);
  }

  /** True for a new player, whose wallet was never changed. */
  get isUntouched(): boolean {
    return CURRENCIES.every((id) => this._data[this.getDataKey(id)!] === undefined);
  }

  /** 0 for anything but currencies. */
  getResource(id: string): number {
    // An untouched wallet has no stored numbers to decode.
    return isCurrency(id) && !this.isUntouched ? this.getIntData(id) : 0;
  }

  /** Returns false for anything but currencies. */
  setResource(id: string, balance: number): boolean {
    if (!isCurrency(id)) return false;
    this.setIntData(id, balance, true);
    this.emit('UPDATE_ECONOMIC_VALUE', id, balance);
    return true;
  }

  /**
   * The message follows the stored balance, so listeners already read the new one. Other ids
   * change nothing and send nothing.
   */
  addResource(id: string, amount: number, obtainWay?: string): void {
    if (this.setResource(id, this.getResource(id) + amount)) this.emit('ON_RESOURCE_OBTAIN', id, amount, obtainWay);
  }

  /** Unchecked: the caller must know that there is enough. */
  deductResource(id: string, amount: number): void {
    this.setResource(id, this.getResource(id) - amount);
  }

  /**
   * The sign of `amount` doesn't matter: -30 costs 30. Too small a balance changes nothing. A cost
   * of 0 in something that isn't a currency passes the first test, but `setResource` refuses it.
   */
  consumeResource(id: string, amount: number, consumeWay?: string): boolean {
    const cost = Math.abs(amount);
    if (this.getResource(id) < cost || !this.setResource(id, this.getResource(id) - cost)) return false;
    this.emit('ON_RESOURCE_CONSUME', id, cost, consumeWay);
    return true;
  }

  /**
   * Missing costs can't be paid, whereas an empty record costs nothing and can.
   */
  canPay(costs?: Money): boolean {
    return costs !== undefined && Object.entries(costs).every(([id, amount]) => amount <= this.getResource(id));
  }

  obtain(gains: Money): void {
    for (const [id, amount] of Object.entries(gains)) this.addResource(id, amount);
  }

  /** All or nothing. `fail` receives the currency that is missing. */
  pay(costs: Money, callbacks?: Callbacks, consumeWay?: string): void {
    // What has been deducted so far. Currencies are taken one after another, so a later failure
    // has to give the earlier ones back through `obtain`, which sends its own messages.
    const taken: Money = {};
    for (const [id, amount] of Object.entries(costs)) {
      if (!this.consumeResource(id, amount, consumeWay)) {
        this.obtain(taken);
        callbacks?.fail?.(id);
        return;
      }
      // The amount really taken, without its sign; otherwise a refund could deduct again.
      taken[id] = Math.abs(amount);
    }
    callbacks?.success?.();
  }

  /**
   * Writes zeros without `UPDATE_ECONOMIC_VALUE`. A stored 0 isn't undefined, so the wallet no
   * longer counts as untouched.
   */
  clearAll(): void {
    for (const id of CURRENCIES) this.setIntData(id, 0, true);
  }

  /**
   * `gem` is encoded in the table, `extra` is not. With 50 gems, 5 extra and a rate of 276 the
   * result is 55 × 276 = 15180 coins.
   */
  calcExchangeCoin({ gem, extra }: Exchange): number {
    const rate = Utils.getRootModel('PlayerMgr')!.getCoinExchangeRate();
    return (EncryptUtils.quickDecodeInt(gem) + extra) * rate;
  }

  exchangeCoin(tier: Exchange, callbacks?: Callbacks): void {
    // Runs after the gems have been taken, so coins are never given for a failed payment.
    const success = () => {
      this.addResource(EconomicType.COIN, this.calcExchangeCoin(tier), Define.ITEM_OBTAIN_WAY.EXCHANGE_COIN);
      callbacks?.success?.();
    };
    const cost = { [EconomicType.GEM]: EncryptUtils.quickDecodeInt(tier.gem) };
    this.pay(cost, { success, fail: () => callbacks?.fail?.('钻石不足') }, Define.ITEM_CONSUME_WAY.EXCHANGE_COIN);
  }

  private get items() {
    return Utils.getRootModel('ItemMgr')!;
  }

  /** Everything that could be sold, including items the player doesn't have. */
  getMaterialList(): ItemRecord[] {
    const ids = Object.entries(this.ConfigMgr.getAllItemConfig()).flatMap(([id, row]) => (row.isShow ? [id] : []));
    return ids.map((id) => ({ id, quantity: this.items.getItemQuantity(id) }));
  }

  /**
   * Adds up the proceeds by currency: three pieces at 20 coins give 60 coins. Items without sale
   * data or with another sale type add nothing, and a total of 0 is left out. Gems come before
   * coins.
   */
  calcReturnItems(items: readonly ItemRecord[]): ItemRecord[] {
    const totals: Money = { [EconomicType.GEM]: 0, [EconomicType.COIN]: 0 };
    for (const { id, quantity } of items) {
      const { sellType = '', sellValue = 0 } = this.items.getItemSellData(id) ?? {};
      if (isCurrency(sellType)) totals[sellType]! += sellValue * quantity;
    }
    return Object.entries(totals).flatMap(([id, quantity]) => (quantity > 0 ? [{ id, quantity }] : []));
  }

  /**
   * The proceeds are calculated before the items go, and credited only if `deductItems` reports
   * success.
   */
  sellMaterial(items: readonly ItemRecord[], callbacks?: Callbacks<readonly ItemRecord[]>): void {
    const returned = this.calcReturnItems(items);
    const success = () => {
      this.items.addItems(returned, Define.ITEM_OBTAIN_WAY.SELL_ITEM);
      callbacks?.success?.(returned);
    };
    this.items.deductItems(items, { success, fail: callbacks?.fail }, Define.ITEM_CONSUME_WAY.SELL_SHOP);
  }
}

function isCurrency(id: string): id is EconomicType {
  return (CURRENCIES as string[]).includes(id);
}
