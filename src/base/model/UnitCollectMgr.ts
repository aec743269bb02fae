// Income of the buildings, in rounds. The view of a visible building collects it; others are collected here if they
// have auto-collect. Time offline pays a fraction.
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

const CHECK_INTERVAL = 2;
/** Seconds by which a round can be collected early, because the worker's animation may run ahead of the clock. */
const TOLERANCE = 1;

export class UnitCollectMgr extends NewDataModule<{ collect_data: CollectRecord[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.UnitCollectMgr;
  /** Indexes of buildings that are collected by their view. */
  private readonly shown = new Set<string>();

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('collect_data', UnitCollectData);
  }

  /** Also adds buildings that were finished before this module was listening. */
  override onDataLoaded(): void {
    const standing = this.village.getAllLogicUnit().filter((building) => building.getLevel() > 0);
    for (const building of standing) this.checkAddCollectItem(building);
    this.on('UNIT_BUILD_OVER', this.checkAddCollectItem);
    this.schedule(this.checkActionCollect, CHECK_INTERVAL);
  }

  private get village() {
    return Utils.getRootModel('NewUnitMgr')!;
  }

  private get records(): EncryptArray<UnitCollectData> {
    return this.getDataObj('collect_data')!;
  }

  /** Starts the first round of a new building. */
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

  /** -1 if the building collects nothing. */
  getCollectStartTime(index: string): number {
    return this.getRecord(index)?.getDataValue('start_time') ?? -1;
  }

  /** Seconds per round; -1 if the building collects nothing. */
  getCollectTime(unitId: string): number {
    const row = this.getCollectRow(unitId);
    if (!row) return -1;
    const { goTime = 0, farmTime, farmTimes, backTime = 0, sleepTime = 0 } = row;
    const spared = row.farmTimesTag ? this.getPower(this.getClass(unitId), row.farmTimesTag) : 0;
    return goTime + farmTime * Math.max(farmTimes - spared, 1) + backTime + sleepTime;
  }

  /** `isNearly` allows it `TOLERANCE` seconds early. */
  canCollect(index: string, isNearly = false): boolean {
    return this.getOverdue(index) >= (isNearly ? -TOLERANCE : 0);
  }

  /** Seconds since the end of the round; negative before it. */
  private getOverdue(index: string): number {
    const record = this.getRecord(index);
    const building = this.village.getLogicUnit(index);
    if (!record || !building?.getLevel()) return Number.NEGATIVE_INFINITY;
    return getElapsed(this, record, 'start_time') - this.getCollectTime(building.getUnitId());
  }

  /** Returns 1 and starts the next round, or -1 if it is too early. `success` receives the granted items. */
  onCollect(index: string, callbacks?: Callbacks<readonly ItemRecord[]>): number {
    if (!this.canCollect(index, true)) return -1;
    // Restarted before paying, because listeners may collect again at once.
    this.getRecord(index)!.setDataValue('start_time', this.PlatformUtils.getServerTime());
    this.save();
    const granted = Utils.getRootModel('ItemMgr')?.addItems(this.getCollectVelocity(index)) ?? [];
    callbacks?.success?.(granted);
    return 1;
  }

  /** Items of one round. Random bonuses are drawn on each call; `isPlain` leaves them out. */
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

  /** Coins per minute from all buildings. */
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

  getAutoMode(index: string): boolean {
    const building = this.village.getLogicUnit(index);
    const row = building && this.getCollectRow(building.getUnitId());
    return Boolean(row && this.getPower(building.getUnitClass(), row.autoTag));
  }

  /** From now on, the building's view collects it. */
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

  /** Undefined after a short absence, or if no building has auto-collect. */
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
