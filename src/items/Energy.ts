/*
 * Keeps the player's stamina, which recovers by the server's clock, and sells refills for gems or
 * videos up to a daily number. Changes go through `setEnergy`, which limits the amount, starts or
 * stops the recovery, saves, reports and then calls `checkEnergy`. That method turns elapsed time
 * into points and sets the countdown to the next check. Because the start of the recovery is
 * saved, time spent with the game closed counts too.
 */
import { Define } from '../core/Define';
import { EncryptUtils } from '../core/EncryptUtils';
import { ItemId } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import { ui } from '../core/ui';
import { DataModule } from '../data/DataModule';
import { watchVideo } from '../ui/rewards/watchVideo';

interface EnergyRecord {
  energy: number;
  /** Start of the recovery of the next point, server time in seconds; 0 if none is recovering. */
  timer_start_time: number;
  daily_exchange_times_gem: number;
  daily_exchange_times_video: number;
}

/**
 * The kinds of refill. Each one also ends the name of its saved counter, `daily_exchange_times_…`,
 * so a new kind needs a field and a data key as well.
 */
type Refill = keyof typeof Define.DAILY_EXCHANGE_ENERGY_TIMES;
type Refilled = (items: ItemRecord[]) => void;

const SECONDS_A_POINT = EncryptUtils.quickDecodeInt(Define.ENERGY_AUTO_INCREASE_TIME);

export class Energy extends DataModule<EnergyRecord> {
  override moduleEncodeKey = 17;
  /**
   * Seconds of play until the next check; 0 stops `update` from checking. It isn't saved, because
   * `checkEnergy` works it out again.
   */
  private countdown = 0;

  override onLoad(): void {
    super.onLoad();
    this.on('DAILY_RESET', this.onDailyReset);
    this.on('OPEN_EXCHANGE_ENERGY_PANEL', this.offerRefill);
  }

  override getModuleVersion(): number {
    return 3;
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('energy');
    this.addDataKey('timer_start_time');
    this.addDataKey('daily_exchange_times_gem');
    this.addDataKey('daily_exchange_times_video');
  }

  override initData(): void {
    super.initData();
    this.initIntData('energy', Define.DEFAULT_PLAY_POINT);
    this.setDataByKey('timer_start_time', 0);
    this.setDataByKey('daily_exchange_times_gem', 0);
    this.setDataByKey('daily_exchange_times_video', 0);
  }

  /**
   * A save from an older version gets the default stamina in place of its own.
   */
  override onModuleVersionChanged(saved: number, current: number): void {
    super.onModuleVersionChanged(saved, current);
    if (saved < current) this.setEnergy(Define.DEFAULT_PLAY_POINT);
  }

  /**
   * Checks begin once the saved values are there, and the first one adds what has recovered since
   * the last session.
   */
  override onDataLoaded(): void {
    this.on('ON_GAME_SHOW', this.checkEnergy);
    this.checkEnergy();
  }

  get energy(): number {
    return this.getIntData('energy', 1);
  }

  set energy(amount: number) {
    this.setEnergy(amount);
  }

  /** Limit of the automatic recovery; refills can exceed it. */
  get max_energy(): number {
    return EncryptUtils.quickDecodeInt(Define.DEFAULT_MAX_PLAY_POINT);
  }

  isEnergyFull(): boolean {
    return this.energy >= this.max_energy;
  }

  setEnergy(amount: number): void {
    const before = this.energy;
    const now = Math.min(Math.max(amount, 0), Define.MAX_PLAY_POINT);
    // The recovery starts when stamina drops below the limit, as from 45 to 35. A further drop
    // from 37 to 30 leaves the start alone, so the progress towards the next point isn't lost.
    if (now >= this.max_energy) this.timer_start_time = 0;
    else if (before >= this.max_energy) this.timer_start_time = this.PlatformUtils.getServerTime();
    this.setIntData('energy', now, true);
    this.emit('PLAY_POINT_CHANGED', now, before);
    // Sets the countdown for the new state. When `checkEnergy` itself is the caller, this nested
    // call finds no full point left and ends there.
    this.checkEnergy();
  }

  addEnergy(amount: number): void {
    this.setEnergy(this.energy + amount);
  }

  /** Returns 0 and takes nothing if there is too little. */
  decreaseEnergy(cost: number): 0 | 1 {
    if (cost > this.energy) return 0;
    this.setEnergy(this.energy - cost);
    return 1;
  }

  consumEnergy(cost: number): 0 | 1 {
    return this.decreaseEnergy(cost);
  }

  get timer_start_time(): number {
    return this.getDataByKey('timer_start_time', 0);
  }

  set timer_start_time(time: number) {
    this.setDataByKey('timer_start_time', time, true);
  }

  getTimerStartTime(): number {
    return this.timer_start_time;
  }

  /** Seconds until the next point; 0 if none is recovering. */
  getNextEnergyTime(): number {
    return this.timer_start_time ? SECONDS_A_POINT - this.getElapsed() : 0;
  }

  /** At least 0, because the clock may have been set back. */
  private getElapsed(): number {
    return Math.max(0, this.PlatformUtils.getServerTime() - this.timer_start_time);
  }

  /** Adds the points recovered since the last check. */
  checkEnergy(): void {
    this.countdown = 0;
    if (this.isEnergyFull()) return;
    const now = this.PlatformUtils.getServerTime();
    const start = this.timer_start_time;
    // Without a start, or with one in the future after the clock was set back, recovery begins
    // now. Otherwise it would stand still until the clock caught up.
    if (!start || start > now) this.timer_start_time = now;
    const elapsed = this.getElapsed();
    const grown = Math.floor(elapsed / SECONDS_A_POINT);
    if (grown > 0) {
      // Keeps the remainder: after 1500 seconds at 720 a point, two points are added and 60
      // seconds stay counted. It must come before `setEnergy`, whose own check would otherwise add
      // the same points again.
      this.timer_start_time = now - (elapsed % SECONDS_A_POINT);
      // Recovery stops at `max_energy`, whereas `setEnergy` alone would allow up to
      // `MAX_PLAY_POINT`.
      this.setEnergy(Math.min(this.max_energy, this.energy + grown));
    } else this.countdown = this.getNextEnergyTime();
  }

  /** Only decides when to check again; the server's clock decides what has recovered. */
  override update(seconds: number): void {
    if (this.countdown <= 0) return;
    this.countdown -= seconds;
    if (this.countdown <= 0) this.checkEnergy();
  }

  get daily_exchange_times_gem(): number {
    return this.getDataByKey('daily_exchange_times_gem', 0);
  }

  get daily_exchange_times_video(): number {
    return this.getDataByKey('daily_exchange_times_video', 0);
  }

  canExchangeEnergy(kind: Refill): boolean {
    return this.getDataByKey(`daily_exchange_times_${kind}`, 0) < Define.DAILY_EXCHANGE_ENERGY_TIMES[kind];
  }

  /**
   * The daily limit is tested before anything is paid, and stamina is added only once the gems are
   * gone. A failed payment shows its reason and doesn't use up a refill.
   */
  exchangeEnergyByGem(callback?: Refilled): void {
    if (this.isRefusedToday('gem')) return;
    const cost = { id: ItemId.GEM, quantity: EncryptUtils.quickDecodeInt(Define.EXCHANGE_ENERGY_COST_GEM) };
    const success = () => this.refill(Define.EXCHANGE_ENERGY_QUANTITY, 'gem', callback);
    const callbacks = { success, fail: (reason: string) => Utils.showTip(reason) };
    Utils.getRootModel('ItemMgr')?.deductItems([cost], callbacks, Define.ITEM_CONSUME_WAY.EXCHANGE_ENERGY);
  }

  exchangeEnergyByVideo(callback?: Refilled): void {
    if (this.isRefusedToday('video')) return;
    watchVideo(Define.EXTRA_REWARD_SCENE.FREE_ENERGY, () =>
      this.refill(Define.EXCHANGE_ENERGY_QUANTITY_VIDEO, 'video', callback),
    );
  }

  /** No effect once today's refills are used up. */
  private offerRefill(): void {
    // Above the panel that needed the stamina, such as the confirmation of a sweep.
    const zIndex = Math.max(Define.UI_POP_PANEL_ZINDEX, ui.topZIndex()) + 1;
    if (this.canExchangeEnergy('video')) ui.openPanel('ExchangeEnergyPanel', { isUnasked: true, zIndex });
  }

  /**
   * Decodes the quantity from the settings, grants it and tells the caller what was granted.
   */
  private refill(bentQuantity: number, kind: Refill, callback?: Refilled): void {
    const granted = this.exchangeEnergy(EncryptUtils.quickDecodeInt(bentQuantity), kind);
    callback?.(granted);
  }

  /**
   * Tests neither the daily limit nor the payment; callers do both first. The refill is counted
   * here, so it must run once for each one granted.
   */
  exchangeEnergy(quantity: number, kind: Refill): ItemRecord[] {
    this.addEnergy(quantity);
    this.countRefills(kind, this.getDataByKey(`daily_exchange_times_${kind}`, 0) + 1);
    return [{ id: ItemId.ENERGY, quantity }];
  }

  /**
   * Also tells the player why, so callers just return.
   */
  private isRefusedToday(kind: Refill): boolean {
    if (this.canExchangeEnergy(kind)) return false;
    Utils.showTip('每日兑换次数达到上限');
    return true;
  }

  private countRefills(kind: Refill, count: number): void {
    this.setDataByKey(`daily_exchange_times_${kind}`, count, true);
    this.emit('ENERGY_EXCHANGE_TIMES_CHANGED', count);
  }

  /**
   * Goes through `countRefills`, so that listeners hear of the new counts and the zeros are saved.
   */
  private onDailyReset(): void {
    this.countRefills('gem', 0);
    this.countRefills('video', 0);
  }
}
