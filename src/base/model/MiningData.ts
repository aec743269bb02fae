// Saved state of one mine.
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';

export interface MiningRecord {
  /** Building index. */
  mining_id: string | null;
  /** Server time in seconds; 0 if no dig is running. */
  mining_start_time: number;
  mining_pickaxe_id: string | null;
  /** Preselected for the next dig. */
  previous_pickaxe_id: string | null;
}

export class MiningData extends EncryptObject<MiningRecord> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addStringDataKey('mining_id');
    this.addIntDataKey('mining_start_time');
    this.addStringDataKey('mining_pickaxe_id');
    this.addStringDataKey('previous_pickaxe_id');
  }
}
