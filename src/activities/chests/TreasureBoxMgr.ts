// Treasure chests, opened with keys or, after a cooldown, for a video. Items are granted before the animation.
import { Define } from '../../core/Define';
import { EncryptUtils } from '../../core/EncryptUtils';
import { TreasureBoxOpenCost } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { DataModule } from '../../data/DataModule';
import type { ItemMgr } from '../../items/ItemMgr';
import type { Callbacks } from '../../items/types';

export type ChestType = keyof typeof TreasureBoxOpenCost;
/** One draw, or ten in a row. */
export type DrawMode = 'single' | 'continuity';

interface TreasureRecord {
  /** Number of draws by chest type. Every tenth draw uses a better table row. */
  box_open_count: Record<string, number>;
  /** Last free opening (server time in seconds), and number of free openings. */
  box_normal_free_time: number;
  box_normal_free_times: number;
  box_rare_free_time: number;
  box_rare_free_times: number;
}

/**
 * Ties each chest to its saved fields, cooldown and video scene. The super chest is saved under
 * the `box_rare_` names.
 */
const FREE = {
  normal: {
    time: 'box_normal_free_time',
    times: 'box_normal_free_times',
    wait: Define.TREASURE_NORMAL_BOX_TIME,
    scene: Define.EXTRA_REWARD_SCENE.NORMAL_BOX,
  },
  super: {
    time: 'box_rare_free_time',
    times: 'box_rare_free_times',
    wait: Define.TREASURE_RARE_BOX_TIME,
    scene: Define.EXTRA_REWARD_SCENE.RARE_BOX,
  },
} as const;

const ROWS = {
  normal: { usual: 'materialBoxDefault', better: 'materialBoxSuper' },
  super: { usual: 'legendBoxDefault', better: 'legendBoxSuper' },
};
const BETTER_EVERY = 10;
const DRAWS: Record<DrawMode, number> = { single: 1, continuity: 10 };
const NOT_READY = '宝箱还没有准备好';

/**
 * Keys and videos both lead to grant(), which draws the items and adds them to the bag before the
 * caller's `success` runs, so callers only display them. The exchange methods are the exception:
 * they handle the video and the cooldown but draw nothing.
 */
export class TreasureBoxMgr extends DataModule<TreasureRecord> {
  override moduleEncodeKey = 83;
  override initLock = true;

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('box_open_count');
    for (const { time, times } of Object.values(FREE)) {
      this.addDataKey(time);
      this.addDataKey(times);
    }
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('box_open_count', {});
    for (const { time, times } of Object.values(FREE)) {
      this.initIntData(time, 0);
      this.initIntData(times, 0);
    }
  }

  private get items(): ItemMgr {
    return Utils.getRootModel('ItemMgr')!;
  }

  getBoxOpenCount(type: ChestType): number {
    // A chest that was never opened has no entry and counts as 0.
    return Number(this.getDataByKey('box_open_count', {})[type]) || 0;
  }

  addBoxOpenCount(type: ChestType, count: number): void {
    this.getDataByKey('box_open_count', {})[type] = this.getBoxOpenCount(type) + count;
    this.save();
  }

  /** Table row for the next draw. */
  getBoxId(type: ChestType): string {
    const { usual, better } = ROWS[type];
    // Looks at the number that the coming draw will have: after 8 draws the ninth uses the usual
    // row, after 9 the tenth uses the better one.
    return (this.getBoxOpenCount(type) + 1) % BETTER_EVERY === 0 ? better : usual;
  }

  /** One draw: one item from each pool, at most `rewardCount`. */
  getRandomItem(randomKey: string, pools: readonly string[], rewardCount = pools.length): ItemRecord[] {
    const drawn: ItemRecord[] = [];
    for (const pool of pools) {
      if (drawn.length >= rewardCount) break;
      // A pool that yields nothing is passed over without using up the limit, so a later pool can
      // still fill the place.
      const item = this.ConfigMgr.randomPoolResult(pool, randomKey);
      if (item) drawn.push(item);
    }
    return drawn;
  }

  /** Draws the items without granting them. */
  openTreasureBox(randomKey: string, type: ChestType, mode: DrawMode): ItemRecord[] {
    const draws = DRAWS[mode];
    // Each draw picks its row before it is counted, and is counted before the next one picks. Ten
    // in a row therefore include exactly one better row wherever the count stood: starting from 4
    // draws, it is the sixth of them. Counting all ten at the end would give every draw the same
    // row.
    const drawn = Array.from({ length: draws }, () => {
      const row = this.ConfigMgr.getTreasureBoxConfig(this.getBoxId(type));
      this.addBoxOpenCount(type, 1);
      return row ? this.getRandomItem(randomKey, row.poolList, row.rewardCount) : [];
    });
    const items = this.items.getFinalItemList(drawn.flat());
    // Sent before grant() adds the items, so listeners can't expect to find them in the bag yet.
    this.emit('TREASURE_BOX_OPENED', type, draws);
    return items;
  }

  /**
   * The chest type serves as the random key as well. The mode is appended to the obtain way, so
   * single and tenfold draws are recorded apart.
   */
  private grant(type: ChestType, mode: DrawMode): ItemRecord[] {
    return this.items.addItems(this.openTreasureBox(type, type, mode), Define.ITEM_OBTAIN_WAY.SHOP_BOX + mode);
  }

  canOpenBox(): boolean {
    return true;
  }

  /** The first price that the player can pay; otherwise the last one, to say what is missing. */
  getOpenBoxCost(mode: DrawMode, type: ChestType): ItemRecord {
    // Prices are stored encoded and must be decoded before they are multiplied. A price of 1
    // becomes 10 for ten draws. Their order in the table is the order of preference.
    const prices: ItemRecord[] = TreasureBoxOpenCost[type].map(({ id, quantity }) => ({
      id,
      quantity: EncryptUtils.quickDecodeInt(quantity) * DRAWS[mode],
    }));
    return prices.find(({ id, quantity }) => this.items.getItemQuantity(id) >= quantity) ?? prices.at(-1)!;
  }

  openBox(mode: DrawMode, type: ChestType, costMultiplier = 1, callbacks: Callbacks<ItemRecord[]> = {}): void {
    const { id, quantity, params } = this.getOpenBoxCost(mode, type);
    // Rounds up, so a discount never makes a price fractional: 10 keys at 0.25 cost 3. The price
    // was chosen before the multiplier, by the full amount.
    const keys = Math.ceil(quantity * costMultiplier);
    // Nothing is drawn unless the deduction succeeds, so a refused payment leaves the draw count
    // untouched.
    if (this.items.deductItem(id, keys, params, Define.ITEM_CONSUME_WAY.OPEN_BOX + type)) {
      const granted = this.grant(type, mode);
      callbacks.success?.(granted);
    } else callbacks.fail?.(`${this.items.getItemName(id, params)}不足`);
  }

  /**
   * Takes the same parameters as openBox(), but the multiplier has no effect here. During the
   * cooldown it shows a tip itself and calls neither callback.
   */
  openBoxByVideo(
    mode: DrawMode,
    type: ChestType,
    _costMultiplier?: number,
    callbacks: Callbacks<ItemRecord[]> = {},
  ): void {
    if (this.getLastTime(type) > 0) {
      Utils.showTip(NOT_READY);
      return;
    }
    this.watch(type, {
      ...callbacks,
      success: () => {
        // Another video, requested before this one ended, has already opened the chest.
        if (this.getLastTime(type) > 0) {
          callbacks.fail?.(NOT_READY);
          return;
        }
        // The cooldown is saved before the items are granted, so a second video that ends later is
        // turned down by the check above.
        this.startWait(type);
        const granted = this.grant(type, mode);
        callbacks.success?.(granted);
      },
    });
  }

  exchangeNormalBoxByVideo(callbacks: Callbacks = {}): void {
    this.exchangeByVideo('normal', callbacks);
  }

  exchangeRareBoxByVideo(callbacks: Callbacks = {}): void {
    this.exchangeByVideo('super', callbacks);
  }

  /** Only starts the cooldown; opening the chest is up to `success`. */
  private exchangeByVideo(type: ChestType, callbacks: Callbacks): void {
    this.watch(type, {
      ...callbacks,
      // Here the callback runs first and still sees the chest as ready; the cooldown starts once
      // it returns. If it throws, no cooldown starts.
      success: () => {
        callbacks.success?.();
        this.startWait(type);
      },
    });
  }

  /**
   * `success` and `fail` are passed on as they are. Without an `ExtraRewardMgr` neither of them is
   * called.
   */
  private watch(type: ChestType, { success, fail }: Callbacks): void {
    Utils.getRootModel('ExtraRewardMgr')?.getExtraReward({
      rewardScene: FREE[type].scene,
      rewardMode: Define.EXTRA_REWARD_MODE.VIDEO,
      success,
      fail,
    });
  }

  private startWait(type: ChestType): void {
    const { time, times } = FREE[type];
    this.setIntData(time, this.PlatformUtils.getServerTime(), true);
    this.setIntData(times, this.getIntData(times) + 1, true);
  }

  /** Seconds until the next free opening. */
  private getLastTime(type: ChestType): number {
    const { time, wait } = FREE[type];
    const now = this.PlatformUtils.getServerTime();
    // The clock was set back. Restart the cooldown, or it would last until the old time.
    if (this.getIntData(time) > now) this.setIntData(time, now, true);
    // A chest that was never opened for free has time 0, which lies so far back that the result is
    // 0 and it is ready at once.
    return Math.max(0, this.getIntData(time) + wait - now);
  }

  getNormalBoxLastTime(): number {
    return this.getLastTime('normal');
  }

  /** Seconds until the super chest can be opened for a video. */
  getRareBoxLastTime(): number {
    return this.getLastTime('super');
  }

  canExchangeNormalBox(): boolean {
    return this.getNormalBoxLastTime() === 0;
  }

  canExchangeRareBox(): boolean {
    return this.getRareBoxLastTime() === 0;
  }

  getNormalBoxTime(): number {
    return this.getIntData('box_normal_free_time');
  }

  /**
   * Moves the start of the cooldown, not its end. A time in the future is pulled back to the
   * present at the next query.
   */
  setNormalBoxTime(time: number): void {
    this.setIntData('box_normal_free_time', time, true);
  }

  getNormalBoxTimes(): number {
    return this.getIntData('box_normal_free_times');
  }

  setNormalBoxTimes(times: number): void {
    this.setIntData('box_normal_free_times', times, true);
  }

  getRareBoxTime(): number {
    return this.getIntData('box_rare_free_time');
  }

  setRareBoxTime(time: number): void {
    this.setIntData('box_rare_free_time', time, true);
  }

  getRareBoxTimes(): number {
    return this.getIntData('box_rare_free_times');
  }

  setRareBoxTimes(times: number): void {
    this.setIntData('box_rare_free_times', times, true);
  }
}
