// One technology as far as a class of buildings has learnt it.
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';

export interface TechnologyRecord {
  /** Class and technology: "main-bless". */
  tech_id: string;
  level: number;
  /** Of the research for the next level, in the server's seconds; 0 when there is none. */
  start_time: number;
}

export class TechnologyData extends EncryptObject<TechnologyRecord> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addStringDataKey('tech_id');
    this.addIntDataKey('level');
    this.addIntDataKey('start_time');
  }
}
