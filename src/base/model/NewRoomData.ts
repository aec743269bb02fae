// The saved state of one room of the village: its folk, its hours and its buildings.
import { Define } from '../../core/Define';
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';
import { NewUnitData, type UnitRecord } from './NewUnitData';

export interface RoomRecord {
  room_id: string;
  create_time: number;
  /** Folk at work, and how many there are in all. */
  popul: number;
  max_popul: number;
  /** When the game was last seen running. All times are the server's seconds. */
  online_time: number;
  /** Seconds away that have not been rewarded yet. */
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
