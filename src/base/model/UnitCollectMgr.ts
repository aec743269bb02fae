// What the huts earn, round by round. Whoever sees a hut collects from it; where nobody looks, the huts that have learnt it
// are collected from here. For the time away there is a part of it.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { ItemId, UnitClass, UnitType } from '../../core/GameEnum';
import { addItemToItemList, type ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { parseItems } from '../../data/cells';
import { getElapsed } from '../../data/getElapsed';
import { NewDataModule } from '../../data/NewDataModule';
import type { Callbacks } from '../../items/types';
import type { MainSceneUnitCollectRow } from '../../tables/base/MainSceneUnitCollectConfig';
import type { Building } from '../types';
import { OfflineReward } from './OfflineReward';
import { type CollectRecord, UnitCollectData } from './UnitCollectData';

const LOOK_INTERVAL = 2;
/** Seconds before the end of a round from which on it pays: the worker may be that much ahead of the clock. */
const TOLERANCE = 1;

export class UnitCollectMgr extends NewDataModule<{ collect_data: CollectRecord[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.UnitCollectMgr;
  /** Of buildings that the player sees. */
  private readonly shown = new Set<string>();

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('collect_data', UnitCollectData);
  }

  /** Buildings may have been finished before anybody was listening. */
  override onDataLoaded(): void {
    const standing = this.village.getAllLogicUnit().filter((building) => building.getLevel() > 0);
    for (const building of standing) this.checkAddCollectItem(building);
    this.on('UNIT_BUILD_OVER', this.checkAddCollectItem);
    this.schedule(this.checkActionCollect, LOOK_INTERVAL);
  }

  private get village() {
    return Utils.getRootModel('NewUnitMgr')!;
  }

  // Rounds

  private get records(): EncryptArray<UnitCollectData> {
    return this.getDataObj('collect_data')!;
  }

  /** The first round begins when the building stands. */
  checkAddCollectItem(building: Building): void {
    const unit_id = building.getIndex();
    if (building.getUnitType() !== UnitType.COLLECT || this.getRecord(unit_id)) return;
    this.records.push({ room_id: this.getRoomId(), unit_id, start_time: this.PlatformUtils.getServerTime() });
    this.save();
  }

  private getRoomId(): string {
    return String(this.village.getRoomIndex());
  }

  private getRecord(index: string): UnitCollectData | undefined {
    const room = this.getRoomId();
    return this.records.getItemByFunc(
      (record) => record.getDataValue('unit_id') === index && record.getDataValue('room_id') === room,
    );
  }

  /** -1 for a building that collects nothing. */
  getCollectStartTime(index: string): number {
    return this.getRecord(index)?.getDataValue('start_time') ?? -1;
  }

  /** Seconds of a round; -1 for a kind that collects nothing. */
  getCollectTime(unitId: string): number {
    const row = this.getCollectRow(unitId);
    if (!row) return -1;
    const { goTime = 0, farmTime, farmTimes, backTime = 0, sleepTime = 0 } = row;
    const spared = row.farmTimesTag ? this.getPower(this.getClass(unitId), row.farmTimesTag) : 0;
    return goTime + farmTime * Math.max(farmTimes - spared, 1) + backTime + sleepTime;
  }

  /** Nearly: as soon as it pays. */
  canCollect(index: string, isNearly = false): boolean {
    return this.getOverdue(index) >= (isNearly ? -TOLERANCE : 0);
  }

  /** Seconds since the round was over. */
  private getOverdue(index: string): number {
    const record = this.getRecord(index);
    const building = this.village.getLogicUnit(index);
    if (!record || !building?.getLevel()) return Number.NEGATIVE_INFINITY;
    return getElapsed(this, record, 'start_time') - this.getCollectTime(building.getUnitId());
  }

  /** 1: paid, and the next round begins; -1: too early. `success` hears what came in. */
  onCollect(index: string, callbacks?: Callbacks<readonly ItemRecord[]>): number {
    if (!this.canCollect(index, true)) return -1;
    // Before it pays: whoever hears of the coins may want to collect at once.
    this.getRecord(index)!.setDataValue('start_time', this.PlatformUtils.getServerTime());
    this.save();
    const granted = Utils.getRootModel('ItemMgr')?.addItems(this.getCollectVelocity(index)) ?? [];
    callbacks?.success?.(granted);
    return 1;
  }

  // Yields

  /** Of one round. Luck is drawn anew each time, unless it is left out. */
  getCollectVelocity(index: string, isPlain = false, level?: number): ItemRecord[] {
    const building = this.village.getLogicUnit(index);
    if (!building) return [];
    const unitClass = building.getUnitClass();
    const row = building.getLevelConfig()[Math.max((level || building.getLevel()) - 1, 0)];
    const isLucky = (key: string) => !isPlain && Utils.random(0, 100) < this.getPower(unitClass, key);
    const factor = (1 + this.getPower(unitClass, 'addCollectNumMul') / 100) * (isLucky('addLivingCrit') ? 2 : 1);
    const items = parseItems(row?.collect).map(({ id, quantity }) => ({ id, quantity: Math.round(quantity * factor) }));
    if (isLucky('addFishCrit')) items.push({ id: ItemId.GEM, quantity: 1 });
    return items;
  }

  /** Coins a minute from all huts. */
  getAllUnitCollectVelocity(): number {
    return this.getEarning().reduce((sum, building) => {
      const seconds = this.getCollectTime(building.getUnitId());
      const coins = this.getCollectVelocity(building.getIndex(), true).find(({ id }) => id === ItemId.COIN);
      return sum + Math.floor((60 * (coins?.quantity ?? 0)) / seconds);
    }, 0);
  }

  private getEarning(): Building[] {
    const all = this.village.getAllLogicUnit();
    return all.filter((building) => building.getLevel() > 0 && this.getRecord(building.getIndex()));
  }

  private getClass(unitId: string): string {
    return this.ConfigMgr.getBuildUnitConfigById(unitId)?.unitClass ?? '';
  }

  private getCollectRow(unitId: string): MainSceneUnitCollectRow | undefined {
    return this.ConfigMgr.getUnitCollectConfig(this.ConfigMgr.getBuildUnitConfigById(unitId)?.collectTag ?? '');
  }

  private getPower(unitClass: string, key: string): number {
    return Utils.getRootModel('NewTechnologyMgr')?.checkTechnologyPower(unitClass, key) ?? 0;
  }

  // By itself

  getAutoMode(index: string): boolean {
    const building = this.village.getLogicUnit(index);
    const row = building && this.getCollectRow(building.getUnitId());
    return Boolean(row && this.getPower(building.getUnitClass(), row.autoTag));
  }

  /** From now on its view collects from it. */
  addActionCollect(index: string): void {
    this.shown.add(index);
  }

  delActionCollect(index: string): void {
    this.shown.delete(index);
  }

  private checkActionCollect(): void {
    for (const building of this.getEarning()) {
      const index = building.getIndex();
      if (!this.shown.has(index) && this.getAutoMode(index) && this.canCollect(index)) this.onCollect(index);
    }
  }

  // Time away

  /** Nothing after a moment away, or as long as no hut collects by itself. */
  getOfflineReward(): OfflineReward | undefined {
    const away = this.village.getOfflineTime();
    if (away < Define.OFF_LINE_LIMIT) return undefined;
    const earning = this.getEarning().filter((building) => this.getAutoMode(building.getIndex()));
    if (earning.length === 0) {
      this.village.resetDotOfflineTime();
      return undefined;
    }
    const seconds = Math.min(away, this.village.getOfflineMaxTime());
    const rate =
      (Define.OFFLINE_RESOURCE_RATE * (100 + (this.getPower(UnitClass.MAIN, 'addOfflineEfficient') || 1))) / 100;
    const items: ItemRecord[] = [];
    for (const building of earning) {
      const rounds = Math.floor(seconds / this.getCollectTime(building.getUnitId()));
      for (const { id, quantity } of this.getCollectVelocity(building.getIndex())) {
        addItemToItemList(items, { id, quantity: Math.floor(rounds * quantity * rate) });
      }
    }
    return new OfflineReward(items, () => this.village.takeOfflineTime(away));
  }
}
