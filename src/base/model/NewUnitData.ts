// Saved state of one building.
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';
import type { UnitState } from '../../core/GameEnum';

export interface UnitRecord {
  index: string;
  unit_id: string;
  /** Start of the current work, server time in milliseconds; 0 if there is none. */
  start_time: number;
  /** 0 before it is built. */
  level: number;
  state: UnitState;
}

export class NewUnitData extends EncryptObject<UnitRecord> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addStringDataKey('index');
    this.addStringDataKey('unit_id');
    this.addIntDataKey('start_time');
    this.addIntDataKey('level');
    this.addIntDataKey('state');
  }
}
