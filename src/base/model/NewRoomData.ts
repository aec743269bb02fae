// Saved state of one room of the village: folk, times and buildings.
import { Define } from '../../core/Define';
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';
import { NewUnitData, type UnitRecord } from './NewUnitData';

export interface RoomRecord {
  room_id: string;
  create_time: number;
  /** Folk at work; `max_popul` is the total. */
  popul: number;
  max_popul: number;
  /** Last time the game was seen running. All times are server time in seconds. */
  online_time: number;
  /** Seconds offline that haven't been rewarded yet. */
  offline_time: number;
  units: UnitRecord[];
}

export class NewRoomData extends EncryptObject<RoomRecord> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addStringDataKey('room_id');
    this.addIntDataKey('create_time');
    this.addIntDataKey('popul');
    this.addIntDataKey('max_popul');
    this.addIntDataKey('online_time');
    this.addIntDataKey('offline_time');
    this.addArrayDataKey('units', NewUnitData);
  }

  override initData(value?: Partial<RoomRecord> | null): void {
    super.initData({ room_id: '1', max_popul: Define.DEFAULT_POPULE_NUM, ...value });
  }
}
