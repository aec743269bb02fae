// The village: which room the player is in, and each room's folk and buildings.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { NewDataModule } from '../../data/NewDataModule';
import { NewRoomData, type RoomRecord } from './NewRoomData';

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
