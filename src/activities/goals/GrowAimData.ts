// How far one goal has come.
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';

export interface GrowAimRecord {
  id: string;
  progress: number;
  /** 1: reward claimed; 2: the extra one as well. */
  reward_state: number;
  /** 1 once the player was told that it is complete. */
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
