// One mine: the dig that is running or waits to be claimed.
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';

export interface MiningRecord {
  /** The building's index. */
  mining_id: string | null;
  /** In the server's seconds; 0 when nobody digs. */
  mining_start_time: number;
  mining_pickaxe_id: string | null;
  /** The pickaxe to begin with next time. */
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
