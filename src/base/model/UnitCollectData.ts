// Saved start of a building's collection round.
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';

export interface CollectRecord {
  room_id: string;
  /** Despite its name, the building's index. */
  unit_id: string;
  /** Server time in seconds. */
  start_time: number;
}

export class UnitCollectData extends EncryptObject<CollectRecord> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addStringDataKey('room_id');
    this.addStringDataKey('unit_id');
    this.addIntDataKey('start_time');
  }
}
