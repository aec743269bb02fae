// The village: current room, and the folk, buildings and times of each room.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { ItemId, UnitState } from '../../core/GameEnum';
import { LogicTimer } from '../../core/LogicTimer';
import { Utils } from '../../core/Utils';
import { NewDataModule } from '../../data/NewDataModule';
import { LogicUnit } from './LogicUnit';
import { NewRoomData, type RoomRecord } from './NewRoomData';
import type { NewUnitData, UnitRecord } from './NewUnitData';

interface VillageRecord {
  curr_index: number;
  room_data: RoomRecord[];
}

const FIRST_ROOM = 1;
/** Seconds between updates of the room. */
const UPDATE_INTERVAL = 20;

export class NewUnitMgr extends NewDataModule<VillageRecord> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.NewUnitMgr;
  /** Ordered by place. */
  private buildings: readonly LogicUnit[] = [];

  override onLoad(): void {
    super.onLoad();
    this.on('GM_ALL_UNIT_UNLOCK', () => {
      for (const building of this.buildings) building.unlock();
    });
    this.on('ON_GAME_HIDE', this.updateRoom);
    this.on('ON_GAME_SHOW', this.updateRoom);
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addIntDataKey('curr_index');
    this.addArrayDataKey('room_data', NewRoomData);
  }

  override initData(): void {
    super.initData();
    this.initDataByKey('curr_index', FIRST_ROOM);
    this.initDataByKey('room_data');
    // No starting money for players who only lost the village's data: they still have their wallet.
    if (!Utils.getRootModel('Economic')?.isUntouched) return;
    Utils.getRootModel('ItemMgr')?.addItem(ItemId.COIN, Define.DEFAULT_RESCOUCE_COIN);
    Utils.getRootModel('ItemMgr')?.addItem(ItemId.GEM, Define.DEFAULT_RESCOUCE_GEM);
  }

  /** Also ends work that became due while the game was closed. */
  override onDataLoaded(): void {
    if (!this.ConfigMgr.getBuildRoomConfig(String(this.getRoomIndex()))) this.setDataByKey('curr_index', FIRST_ROOM);
    if (!this.room) this.initRoom(String(this.getRoomIndex()));
    const places = this.ConfigMgr.getBuildUnitRoomUnlockConfig(String(this.getRoomIndex()))!;
    this.buildings = Object.entries(places).map(([index, place]) => new LogicUnit(this, index, place));
    this.updateRoom();
    this.schedule(this.updateRoom, UPDATE_INTERVAL);
  }

  getRoomIndex(): number {
    return this.getDataByKey('curr_index', FIRST_ROOM);
  }

  getRoomData(id: number): NewRoomData | undefined {
    const rooms = this.getDataObj<EncryptArray<NewRoomData>>('room_data');
    return rooms?.getItemByFunc((room) => room.getDataValue('room_id') === String(id));
  }

  private get room(): NewRoomData | undefined {
    return this.getRoomData(this.getRoomIndex());
  }

  /** A new room only contains its ruins. */
  private initRoom(id: string): void {
    const ruins = Object.entries(this.ConfigMgr.getBuildUnitRoomUnlockConfig(id)!).filter(([, row]) => row.isRepair);
    const units = ruins.map(([index, { unitId: unit_id, level = 1 }]) => {
      return { index, unit_id, start_time: 0, level, state: UnitState.worn };
    });
    const now = this.PlatformUtils.getServerTime();
    this.getDataObj<EncryptArray<NewRoomData>>('room_data')!.push({
      room_id: id,
      create_time: now,
      popul: 0,
      max_popul: this.ConfigMgr.getBuildRoomConfig(id)!.defaultPopul,
      online_time: now,
      offline_time: 0,
      units,
    });
    this.save();
  }

  getLogicUnit(index: string): LogicUnit | null {
    return this.buildings.find((building) => building.getIndex() === index) ?? null;
  }

  getAllLogicUnit(): readonly LogicUnit[] {
    return this.buildings;
  }

  getUnitsByClass(unitClass: string): readonly LogicUnit[] {
    return this.buildings.filter((building) => building.getUnitClass() === unitClass);
  }

  getUnitClassList(): { id: string; sortWeight: number }[] {
    const classes = Object.entries(this.ConfigMgr.getUnitRoomUiConfig(String(this.getRoomIndex())) ?? {});
    return classes.map(([id, { sortWeight }]) => ({ id, sortWeight })).sort((a, b) => a.sortWeight - b.sortWeight);
  }

  private get units(): EncryptArray<NewUnitData> | undefined {
    return this.room?.getDataObj('units') as EncryptArray<NewUnitData> | undefined;
  }

  /** Undefined until the building is first changed. */
  getUnit(index: string): NewUnitData | undefined {
    return this.units?.getItemByFunc((unit) => unit.getDataValue('index') === index);
  }

  updateUnit(index: string, values: Pick<UnitRecord, 'unit_id'> & Partial<UnitRecord>): void {
    const unit = this.getUnit(index);
    if (unit) unit.setValue(values);
    else this.units?.push({ index, start_time: 0, level: 0, state: UnitState.none, ...values });
    this.save();
  }

  /** "kindWood;<:5" opens the first hut below level 5. */
  onClikUnit(selector: string): void {
    const found = this.buildings.find((building) => matchesSelector(building, selector));
    if (found) this.emit('ON_CLICK_UNIT', found.getIndex());
  }

  /** Of all possible upgrades, the one that the current goal asks for, otherwise the cheapest. */
  getNextUpgrade(): LogicUnit | undefined {
    const open = this.buildings.filter((building) => building.canUpgrade());
    const goals = Utils.getRootModel('GrowAimMgr');
    const goal = goals?.isCurrGrowAimUnlocked() && !goals.isCurrGrowAimComplete() && goals.getCurrGrowAimConfig();
    const aim = goal && goal.goToEvent === 'OPEN_PANEL_UNIT' && goal.eventParam;
    const wanted = aim ? open.find((building) => matchesSelector(building, aim)) : undefined;
    return wanted ?? open.sort((one, other) => one.getUpgradePrice() - other.getUpgradePrice())[0];
  }

  // Working buildings. Those being upgraded count with their old level.

  private getWorking(): UnitRecord[] {
    const units = this.room?.getDataValue('units') ?? [];
    return units.filter(({ state }) => state === UnitState.idle || state === UnitState.upgrade);
  }

  private getLevels(unitClass: string): number[] {
    const isOfClass = ({ unit_id }: UnitRecord) =>
      this.ConfigMgr.getBuildUnitConfigById(unit_id)?.unitClass === unitClass;
    return this.getWorking().flatMap((unit) => (isOfClass(unit) ? [unit.level] : []));
  }

  /** 1 if this building works at `level` or higher. */
  isUnitTargetLevel(index: string, level: number): number {
    return this.getWorking().some((unit) => unit.index === index && unit.level >= level) ? 1 : 0;
  }

  /** Number of working buildings of a class at `level` or higher. */
  getUnitNum(unitClass: string, level: number): number {
    return this.getLevels(unitClass).filter((own) => own >= level).length;
  }

  getUnitMaxLevel(unitClass: string): number {
    return Math.max(0, ...this.getLevels(unitClass));
  }

  // Folk: `popul` are at work, `max_popul` is the total.

  getPopul(): number {
    return this.room?.getDataValue('popul') ?? 0;
  }

  getMaxPopul(): number {
    return this.room?.getDataValue('max_popul') ?? 0;
  }

  addMaxPopul(count: number): boolean {
    return this.setFolk('max_popul', this.getMaxPopul() + count);
  }

  canDeductPopul(count: number): boolean {
    return this.getPopul() + count <= this.getMaxPopul();
  }

  /** Puts `count` folk to work, or none if too few are free. A negative count releases them. */
  dedulPopul(count: number): boolean {
    return this.canDeductPopul(count) && this.setFolk('popul', Math.max(0, this.getPopul() + count));
  }

  private setFolk(field: 'popul' | 'max_popul', count: number): boolean {
    if (!this.room) return false;
    this.room.setDataValue(field, count);
    this.save();
    this.emit('UPDATE_ECONOMIC_VALUE');
    return true;
  }

  /**
   * Called every few seconds, and when the game is hidden or shown. A long gap since the last call counts as time
   * offline, and is saved until it is rewarded.
   */
  updateRoom(): void {
    const { room } = this;
    if (!room) return;
    const now = this.PlatformUtils.getServerTime();
    const away = now - room.getDataValue('online_time');
    if (away >= Define.OFF_LINE_LIMIT) room.setDataValue('offline_time', this.getOfflineTime() + away);
    room.setDataValue('online_time', now);
    this.save();
    // Timers may have been suspended, and the clock may have been changed.
    LogicTimer.checkTimers();
    for (const building of this.buildings) building.checkStateTime();
  }

  /** Seconds offline that haven't been rewarded yet. */
  getOfflineTime(): number {
    return this.room?.getDataValue('offline_time') ?? 0;
  }

  getOfflineMaxTime(): number {
    const minutes = Utils.getRootModel('NewTechnologyMgr')?.checkTechnologyPower('main', 'addOfflineTime');
    return minutes ? minutes * 60 : Define.OFF_LINE_MAX_LIMIT;
  }

  resetDotOfflineTime(): void {
    this.takeOfflineTime(this.getOfflineTime());
  }

  /** Returns false if less than that is left, because it was already rewarded. */
  takeOfflineTime(seconds: number): boolean {
    const rest = this.getOfflineTime() - seconds;
    if (rest < 0) return false;
    this.room?.setDataValue('offline_time', rest);
    this.save();
    return true;
  }
}

/** `selector`: e.g. "kindWood;<:5". */
function matchesSelector(building: LogicUnit, selector: string): boolean {
  const [unitClass, filter = ''] = selector.split(';');
  const [operator = '', level] = filter.split(':');
  if (building.getUnitClass() !== unitClass || !(building.getLevel() > 0 || building.getUnitUnlock())) return false;
  return !operator || (COMPARISONS[operator]?.(building.getLevel(), Number(level)) ?? false);
}

const COMPARISONS: Record<string, (level: number, aim: number) => boolean> = {
  '<': (level, aim) => level < aim,
  '>': (level, aim) => level > aim,
  '=': (level, aim) => level === aim,
};
