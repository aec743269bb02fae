// When a building began the round at whose end it can be collected.
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';

export interface CollectRecord {
  room_id: string;
  /** The building's index, in spite of the name. */
  unit_id: string;
  /** In the server's seconds. */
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
