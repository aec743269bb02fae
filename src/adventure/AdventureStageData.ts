// The best that the player did in one main stage, and what it still owes him.
import type { KeyOwner } from '../core/EncryptData';
import { EncryptObject } from '../core/EncryptObject';

export interface StageRecord {
  /** The most normal rooms cleared in one run. */
  record: number;
  /** In the server's seconds; 0: no sweep runs; 1: it was ended early. */
  sweeping_start_time: number;
  star: number;
  /** 1: reward claimed; 2: the extra one as well. */
  reward_state: number;
  /** Folk set free in all runs. */
  rescue_count: number;
}

/** What is saved of the stages. */
export interface AdventureRecord {
  curr_stage: number;
  experience_cd: number;
  /** By the stage's index; 0 stands for none. */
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
