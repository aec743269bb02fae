/*
 * Describes the saved record of one daily task and registers its fields with EncryptObject, the id
 * as a string and both numbers as integers.
 */
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';

export interface DailyTaskRecord {
  id: string;
  /** Can exceed the aim. */
  progress: number;
  /**
   * 0 until the reward is claimed, then 1.
   */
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
