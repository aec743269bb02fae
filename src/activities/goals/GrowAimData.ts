// Saved progress of one goal.
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';

export interface GrowAimRecord {
  id: string;
  progress: number;
  /** 1: reward claimed; 2: extra reward claimed too. */
  reward_state: number;
  /** 1 once the player was told that the goal is complete. */
  is_tipped: number;
}

export class GrowAimData extends EncryptObject<GrowAimRecord> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addStringDataKey('id');
    this.addIntDataKey('progress');
    this.addIntDataKey('reward_state');
    this.addIntDataKey('is_tipped');
  }
}
