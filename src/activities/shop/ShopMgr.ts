/*
 * Sells a list of randomly drawn goods, one purchase per slot, and runs an offer of coins for a
 * video. The goods are drawn from a seeded random stream, and the seed from which a list starts is
 * stored, so the list can be drawn again after loading. Purchases are stored by slot number, so
 * they mean something only together with the current list: a refresh clears them and rolls new
 * goods in one go. The coin offer keeps its own count and cooldown, which refreshes leave alone.
 */
import { Define } from '../../core/Define';
import { EncryptUtils } from '../../core/EncryptUtils';
import { ItemId, RandomKey } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { parseItem, parseTagReference } from '../../data/cells';
import { log } from '../../engine/log';
import { watchVideo } from '../../ui/rewards/watchVideo';
import { ShopOffers } from './ShopOffers';

/** Empty if the table has no row for the slot. */
export interface ShopGoods {
  /** E.g. "gem|10". */
  costStr?: string;
  itemInfo?: ItemRecord;
}

export class ShopMgr extends ShopOffers {
  override moduleEncodeKey = 79;
  override initLock = true;
  /** Rolled on first use; only the seed is saved. */
  private shopItemList: ShopGoods[] = [];

  override onLoad(): void {
    super.onLoad();
    this.on('DAILY_RESET', this.dailyReset);
  }

  override getModuleVersion(): number {
    return 4;
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('videoTimes');
    this.addDataKey('daily_video_times');
    this.addDataKey('video_Rewarded_Times');
    this.addDataKey('purchasedRecord');
    this.addDataKey('last_Refresh_Time_Index');
    this.addDataKey('last_reward_time');
    this.addDataKey('exchange_coin_num');
    this.addDataKey('exchange_coin_time');
    this.addDataKey('shop_random_seed');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('videoTimes', {});
    this.initIntData('daily_video_times', 0);
    this.setDataByKey('video_Rewarded_Times', {});
    this.setDataByKey('purchasedRecord', {});
    this.initIntData('last_Refresh_Time_Index', 0);
    this.setDataByKey('last_reward_time', {});
    this.initIntData('exchange_coin_num', 0);
    this.initIntData('exchange_coin_time', 0);
    this.initIntData('shop_random_seed', 0);
  }

  /** Data of other versions isn't compatible, so it is reset. */
  override onModuleVersionChanged(): void {
    this.initData();
    this.save();
  }

  override onDataLoaded(): void {
    // Drops goods that belong to the previous data. The next `getShopItemList` draws them again
    // from the loaded seed.
    this.shopItemList = [];
  }

  /**
   * Without an entry in `last_reward_time` an offer has no cooldown, so clearing it makes the
   * offers free again. The final refresh also stores the hour of the new day, which
   * `checkConmodityRefresh` depends on.
   */
  private dailyReset(): void {
    this.setDataByKey('videoTimes', {});
    this.setIntData('daily_video_times', 0);
    this.setDataByKey('video_Rewarded_Times', {});
    this.setDataByKey('last_reward_time', {});
    this.refreshCommodity();
  }

  getShopItemList(): readonly ShopGoods[] {
    // An empty list means that nothing was rolled since the data was loaded. A stored seed is put
    // back first, so the same draws give the same goods and the purchases still fit their slots.
    // With a seed of 0, the roll starts from whatever `RandomMgr` holds.
    if (this.shopItemList.length === 0) {
      const seed = this.getIntData('shop_random_seed');
      if (seed) this.randomMgr.setSeedByKey(RandomKey.ShopGoods, seed);
      this.rollGoods();
    }
    return this.shopItemList;
  }

  private get randomMgr() {
    return Utils.getRootModel('RandomMgr')!;
  }

  private rollGoods(): void {
    // Read before the first draw, because it has to be the seed from which this list starts.
    this.setIntData('shop_random_seed', this.randomMgr.getSeedByKey(RandomKey.ShopGoods), true);
    // All slots share one random stream and are drawn in order. Changing the number or order of
    // draws would give players other goods for a seed they have already saved.
    this.shopItemList = Array.from({ length: Define.SHOP_ITEM_MAX_INDEX }, (_, slot) => this.drawGoods(slot));
  }

  private drawGoods(slot: number): ShopGoods {
    const rows = this.ConfigMgr.getShopItemConfig()[slot];
    // An empty entry keeps the later goods at their own slot numbers. `getCostByIndex` then
    // returns undefined for this slot, and it can't be bought.
    if (!rows) {
      log.error('No Shop Index Config', slot);
      return {};
    }
    const draw = (least: number, most: number) => this.randomMgr.random(RandomKey.ShopGoods, least, most);
    // `weightList` holds running sums, and the first one that reaches the drawn number wins. With
    // sums of 10, 30 and 60, a draw of 10 takes the first row and 11 to 30 take the second.
    // `maxWeight` may not exceed the last sum, or no row would be found.
    const drawn = draw(1, rows.maxWeight);
    const row = rows.itemList[rows.weightList.findIndex((sum) => sum >= drawn)]!;
    const itemInfo = parseItem(row.itemInfo);
    // The id in the table may refer to a group of items. One member then replaces it, while the
    // quantity stays. This second draw happens only for such rows.
    const group = this.ConfigMgr.getChildListFromTag(parseTagReference(itemInfo.id) ?? '');
    if (group) itemInfo.id = group[draw(0, group.length - 1)]!;
    return { costStr: row.costItem, itemInfo };
  }

  /** Rolls new items for all slots and clears the purchases. */
  refreshCommodity(): void {
    this.setDataByKey('purchasedRecord', {});
    this.rollGoods();
    this.setIntData('last_Refresh_Time_Index', EncryptUtils.quickEncodeInt(this.getRefreshIndex()), true);
  }

  /** Refreshes the items if the hour has changed. Returns 1 if it did. */
  checkConmodityRefresh(): number {
    // With 14 stored, 14:50 changes nothing and 15:00 rolls new goods. Hours only grow within a
    // day: after midnight, 0 is below a stored 23, so the new day depends on `dailyReset` to store
    // its hour.
    if (this.getRefreshIndex() <= this.getLastRefreshTimeIndex()) return 0;
    this.refreshCommodity();
    return 1;
  }

  private getRefreshIndex(): number {
    return this.PlatformUtils.getDateTime().getHours();
  }

  getLastRefreshTimeIndex(): number {
    return EncryptUtils.quickDecodeInt(this.getIntData('last_Refresh_Time_Index'));
  }

  isItemPurchased(slot: number): number {
    return this.getDataByKey('purchasedRecord', {})[slot] ?? 0;
  }

  getCostByIndex(slot: number): ItemRecord[] | undefined {
    const cost = this.getShopItemList()[slot]?.costStr;
    return cost === undefined ? undefined : [parseItem(cost)];
  }

  onPressedGemBtn(slot: number, done?: (granted: ItemRecord[]) => void, fail?: () => void): void {
    const items = Utils.getRootModel('ItemMgr')!;
    const { itemInfo } = this.getShopItemList()[slot] ?? {};
    const cost = this.getCostByIndex(slot);
    if (!cost || !itemInfo) {
      log.error('找不到对应的消耗', slot);
      return;
    }
    const refused = (reason: string) => {
      Utils.showTip(reason);
      fail?.();
    };
    // A slot that is already bought fails without a tip, whereas a refused payment shows its
    // reason first.
    if (this.isItemPurchased(slot)) fail?.();
    else if (items.deductItems(cost, { fail: refused }, Define.ITEM_CONSUME_WAY.SHOP_GEM)) {
      // Recorded before the item is granted and `done` runs, so a card that refreshes in `done`
      // finds the slot bought.
      this.getDataByKey('purchasedRecord', {})[slot] = 1;
      this.save();
      const granted = items.addItem(itemInfo.id, itemInfo.quantity, itemInfo.params);
      done?.(granted);
    }
  }

  /** Offered at random, within a range of village levels, a daily video limit and a cooldown. */
  canExchangeCoin(): boolean {
    const mainLevel = Utils.getRootModel('NewUnitMgr')?.getUnitMaxLevel('main') ?? 0;
    // The random roll stands last, so it is made only when all fixed conditions hold, and two
    // calls in a row can give different answers. The cooldown is measured as a distance in either
    // direction, so a clock set far back doesn't block the offer until the old time returns.
    return (
      Define.EXCHANGE_COIN_OPEN !== 0 &&
      this.getExchangeCoinAmount() > 0 &&
      (Utils.getRootModel('ExtraRewardMgr')?.video_reward_times ?? 0) < Define.EXCHANGE_COIN_VIDEO_TODAY_LIMT &&
      mainLevel >= Define.EXCHANGE_COIN_UNIT_LIMIT_MIN &&
      mainLevel <= Define.EXCHANGE_COIN_UNIT_LIMIT_MAX &&
      Math.abs(this.PlatformUtils.getServerTime() - this.getExchangeCoinTime()) >= Define.EXCHANGE_COIN_CD &&
      Utils.random(100) <= Define.EXCHANGE_COIN_PROBABILITY
    );
  }

  /** Half an hour of the village's coin income, rounded down to thousands. */
  getExchangeCoinAmount(): number {
    const aMinute = Utils.getRootModel('UnitCollectMgr')?.getAllUnitCollectVelocity() ?? 0;
    // A product of 7,500 gives 7,000 coins. Anything below 1,000 gives 0, and `canExchangeCoin`
    // then turns the offer down.
    return 1000 * Math.floor((aMinute * Define.EXCHANGE_COIN_RATE) / 1000);
  }

  /** Grants the coins itself, because the panel may be closed when the video ends. */
  exchangeCoinByVideo(exchanged: () => void): void {
    watchVideo(Define.EXTRA_REWARD_SCENE.EXCHANGE_COIN, () => {
      Utils.getRootModel('ItemMgr')?.addItem(ItemId.COIN, this.getExchangeCoinAmount());
      this.setExchangeCoinTimes(this.getExchangeCoinTimes() + 1);
      exchanged();
    });
  }

  getExchangeCoinTimes(): number {
    return this.getIntData('exchange_coin_num');
  }

  setExchangeCoinTimes(times: number): void {
    this.setIntData('exchange_coin_num', times, true);
  }

  getExchangeCoinTime(): number {
    return this.getIntData('exchange_coin_time');
  }

  /**
   * `ExchangeCoinPanel` calls this when it opens, so the cooldown in `canExchangeCoin` also runs
   * for players who skip the video.
   */
  setExchangeCoinTime(time: number): void {
    this.setIntData('exchange_coin_time', time, true);
  }
}
