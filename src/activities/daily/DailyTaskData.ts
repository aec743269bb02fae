// How far one of today's tasks has come.
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';

export interface DailyTaskRecord {
  id: string;
  /** It may pass the aim. */
  progress: number;
  /** 1 once the reward is claimed. */
  rewarded: number;
}

export class DailyTaskData extends EncryptObject<DailyTaskRecord> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addStringDataKey('id');
    this.addIntDataKey('progress');
    this.addIntDataKey('rewarded');
  }
}
