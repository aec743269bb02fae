// Saved results of one main stage.
import type { KeyOwner } from '../core/EncryptData';
import { EncryptObject } from '../core/EncryptObject';

export interface StageRecord {
  /** Most normal rooms cleared in one run. */
  record: number;
  /** Server time in seconds. 0: no sweep is running; 1: finished early. */
  sweeping_start_time: number;
  star: number;
  /** 1: reward claimed; 2: extra reward claimed too. */
  reward_state: number;
  /** Folk rescued in all runs. */
  rescue_count: number;
}

export interface AdventureRecord {
  curr_stage: number;
  experience_cd: number;
  /** By stage index; entry 0 is unused. */
  main_stage_data: StageRecord[];
}

export class AdventureStageData extends EncryptObject<StageRecord> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addIntDataKey('record');
    this.addIntDataKey('sweeping_start_time');
    this.addIntDataKey('star');
    this.addIntDataKey('reward_state');
    this.addIntDataKey('rescue_count');
  }
}
