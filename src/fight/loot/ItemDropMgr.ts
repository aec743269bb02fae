// Loot of a run. It includes items from the moment they drop, and is paid out once, when the run ends.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { EncryptUtils } from '../../core/EncryptUtils';
import { ItemId, RandomKey, type StageType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { DropGroup } from '../../data/preparedTables';

const { quickDecodeInt, quickEncodeInt } = EncryptUtils;
/**
 * Drop rates are parts of this number: a rate of 25000 means 25 %.
 */
const FULL_CHANCE = 100000;

interface RunningGroup extends DropGroup {
  /** Number of items it has dropped in this run. */
  count: number;
}

/**
 * Two ledgers with encoded quantities: callers pass plain numbers in and get decoded copies out.
 * `init` must come before `setDropData`, which adds to the counts of the groups that `init`
 * creates.
 */
export class ItemDropMgr extends BaseModule {
  /** Quantities are encoded, here and in the save file. */
  dropItemList: ItemRecord[] = [];
  /**
   * Encoded like the items. addDropBuff just records a buff here; its effect is given elsewhere,
   * or by setDropData in a continued run.
   */
  dropBuffList: ItemRecord[] = [];
  readonly coinType = ItemId.COIN;
  /** Drop groups by tag, which is the item's id. */
  dropInfoList = new Map<string, RunningGroup>();

  override onLoad(): void {
    this.on('DROP_PLAYER_EXP', (quantity) => this.addDropItem({ id: Define.ITEM_ID.EXP, quantity }));
  }

  init(stageIndex: number, stageType: StageType): void {
    this.dropItemList = [];
    this.dropBuffList = [];
    const groups = Utils.getRootModel('ConfigMgr')?.getStageDropList(stageType, stageIndex) ?? {};
    // Copies the groups, so that counting starts at 0 in each run and leaves the configuration's
    // own objects alone.
    this.dropInfoList = new Map(Object.entries(groups).map(([tag, group]) => [tag, { ...group, count: 0 }]));
    this.emit('UPDATE_ITEM_DROP_COIN', this.coinType);
  }

  /** Restores the loot of a run that is continued. */
  setDropData(items: readonly ItemRecord[] = [], buffs: readonly ItemRecord[] = []): void {
    this.dropItemList = [...items];
    for (const item of this.getDropItemList()) {
      const group = this.dropInfoList.get(item.id);
      // Keeps `maxCount` in force across a continued run: with a limit of 1 and one restored key,
      // the group drops no more keys.
      if (group) group.count += item.quantity;
      this.emit('DROP_ITEM_UPDATE_QUANTITY', item);
    }
    this.dropBuffList = [...buffs];
    // Buffs act through ItemMgr, so they have to be given again, with plain quantities.
    Utils.getRootModel('ItemMgr')?.addItems(buffs.map(decodeItem));
  }

  addDropItem(item: ItemRecord): void {
    // A quantity of 0 counts as one item.
    const quantity = item.quantity || 1;
    const known = this.find(item);
    if (known) {
      // Encoded numbers can't be added directly, so the sum is made from plain ones. This branch
      // sends no event: ON_BATTLE_ITEM_DROP announces new entries only.
      known.quantity = quickEncodeInt(quickDecodeInt(known.quantity) + quantity);
      return;
    }
    const entry = { id: item.id, quantity: quickEncodeInt(quantity), params: item.params };
    this.dropItemList.push(entry);
    this.emit('ON_BATTLE_ITEM_DROP', entry);
  }

  addDropItems(items: readonly (ItemRecord | undefined)[]): void {
    for (const item of items) if (item) this.addDropItem(item);
  }

  addDropCoin(coins: ItemRecord): void {
    this.addDropItem(coins);
  }

  addDropBuff({ id, quantity = 1, params }: ItemRecord): void {
    const known = this.dropBuffList.find((buff) => buff.id === id && buff.params === params);
    if (known) known.quantity = quickEncodeInt(quickDecodeInt(known.quantity) + quantity);
    else this.dropBuffList.push({ id, quantity: quickEncodeInt(quantity), params });
  }

  /** `settles` adds the hero's settlement bonus to the coins. */
  getDropItemList(settles = false): ItemRecord[] {
    const bonus = settles ? this.heroProperty('settleCoinMulti') : 0;
    // Builds new objects, so callers may change the result without touching the ledger. With 1000
    // coins and a bonus of 20 it reports 1200, while the ledger still holds 1000.
    return this.dropItemList.map((entry) => {
      const item = decodeItem(entry);
      if (item.id === this.coinType) item.quantity += Math.round((item.quantity * bonus) / 100);
      return item;
    });
  }

  getDropItemQuantity(id: string, params?: string): number {
    return quickDecodeInt(this.find({ id, quantity: 1, params })?.quantity);
  }

  // Enemy drops. Enemies of the current stages drop nothing: their loot is in the chests

  dropItems(dropTag: string, dropMulti: number | undefined, coin: number | undefined, coinCount = 0): ItemRecord[] {
    const luck = this.heroProperty('dropExtraCoin');
    // `luck` is the percentage chance of doubling the number of coin items, not their value: 3
    // items become 6.
    const coins = coinCount > 0 && luck > 0 && Utils.random(1, 100) <= luck ? 2 * coinCount : coinCount;
    const items = Array.from({ length: coins }, () => this.rollCoin(coin));
    const today = Utils.getRootModel('PlatformUtils')?.getDateNumber() ?? 0;
    for (const [tag, group] of this.dropInfoList) {
      const { typeList, startDate, endDate, loopCount } = group;
      // The start date is included and the end date is not. A missing date sets no bound.
      if (!typeList.has(dropTag) || (startDate && today < startDate) || (endDate && today >= endDate)) continue;
      for (let i = 0; i < loopCount; i++) {
        const item = this.dropItem(tag, group, dropMulti);
        // Counted before the next roll, so that a group with two rolls and a limit of 1 can't drop
        // twice.
        if (item) group.count++;
        items.push(item);
      }
    }
    const found = items.filter((item) => item !== undefined);
    this.addDropItems(found);
    return found;
  }

  private rollCoin(coin = 0): ItemRecord | undefined {
    if (coin <= 0) return undefined;
    const amount = Math.round(coin * (1 + this.heroProperty('dropCoinMulti') / 100));
    const spread = Math.round(amount * Define.DROP_COIN_RANDOM_RANGE);
    // For 10 coins and a bonus of 50 the amount is 15. A range of 10 % makes the spread 2, so the
    // result lies between 13 and 17. With a spread of 0 no random number is drawn.
    return { id: this.coinType, quantity: amount + (spread && Utils.random(0, 2 * spread) - spread) };
  }

  dropItem(tag: string, group: RunningGroup, dropMulti = 1): ItemRecord | undefined {
    // A `maxCount` of 0 means no limit. A multiplier of 0 or less rules out the drop even if the
    // hero has bonuses.
    if ((group.maxCount && group.count >= group.maxCount) || dropMulti <= 0) return undefined;
    if (tag === Define.ITEM_ID.TICKET && (Utils.getRootModel('Economic')?.getResource(tag) ?? 0) >= Define.MAX_TICKET)
      return undefined;
    const bonus = (this.heroProperty('allDropOffset') + this.heroProperty(`${tag}DropOffset`)) / 100;
    // Bonuses are added to the multiplier, not multiplied with it: a rate of 20000, a multiplier
    // of 1 and bonuses of 50 in total give 30000, which is 30 %.
    const chance = Math.ceil(group.dropRate * (dropMulti + bonus));
    if (chance <= 0 || Utils.random(1, FULL_CHANCE) > chance) return undefined;
    return Utils.getRootModel('ConfigMgr')?.randomPoolResult(group.dropPool, RandomKey.DropItems);
  }

  private find(item: ItemRecord): ItemRecord | undefined {
    // Missing and empty params are the same item; different params make separate entries.
    return this.dropItemList.find(({ id, params }) => id === item.id && (params || '') === (item.params || ''));
  }

  private heroProperty(name: string): number {
    // Without a hero all bonuses are 0, so the plain rates apply.
    return Utils.fieldMgr('BattleMgr')?.getHero()?.getProperty(name) ?? 0;
  }
}

const decodeItem = ({ id, quantity, params }: ItemRecord): ItemRecord => ({
  id,
  quantity: quickDecodeInt(quantity),
  params,
});
