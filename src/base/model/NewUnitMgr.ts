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
}
