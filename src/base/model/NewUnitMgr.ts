// The village: which room the player is in, and each room's folk and buildings.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { UnitState } from '../../core/GameEnum';
import { NewDataModule } from '../../data/NewDataModule';
import { NewRoomData, type RoomRecord } from './NewRoomData';
import type { UnitRecord } from './NewUnitData';

interface VillageRecord {
  curr_index: number;
  room_data: RoomRecord[];
}

export class NewUnitMgr extends NewDataModule<VillageRecord> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.NewUnitMgr;

  override initDataKey(): void {
    super.initDataKey();
    this.addIntDataKey('curr_index');
    this.addArrayDataKey('room_data', NewRoomData);
  }

  override initData(): void {
    super.initData();
    this.initDataByKey('curr_index', 1);
    this.initDataByKey('room_data');
  }

  getRoomIndex(): number {
    return this.getDataByKey('curr_index', 1);
  }

  getRoomData(id: number): NewRoomData | undefined {
    const rooms = this.getDataObj<EncryptArray<NewRoomData>>('room_data');
    return rooms?.getItemByFunc((room) => room.getDataValue('room_id') === String(id));
  }

  // Buildings that work: those that are being raised too, at the level that they still have

  private getWorking(): UnitRecord[] {
    const units = this.room?.getDataValue('units') ?? [];
    return units.filter(({ state }) => state === UnitState.idle || state === UnitState.upgrade);
  }

  private getLevels(unitClass: string): number[] {
    const isOfClass = ({ unit_id }: UnitRecord) =>
      this.ConfigMgr.getBuildUnitConfigById(unit_id)?.unitClass === unitClass;
    return this.getWorking().flatMap((unit) => (isOfClass(unit) ? [unit.level] : []));
  }

  isUnitTargetLevel(index: string, level: number): number {
    return this.getWorking().some((unit) => unit.index === index && unit.level >= level) ? 1 : 0;
  }

  getUnitNum(unitClass: string, level: number): number {
    return this.getLevels(unitClass).filter((own) => own >= level).length;
  }

  getUnitMaxLevel(unitClass: string): number {
    return Math.max(0, ...this.getLevels(unitClass));
  }

  // Folk: some are at work, and the village has room for so many

  private get room(): NewRoomData | undefined {
    return this.getRoomData(this.getRoomIndex());
  }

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

  /** Puts so many to work, or none; a count below 0 lets them go. */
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
}
