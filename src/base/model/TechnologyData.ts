// Saved level of one technology.
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';

export interface TechnologyRecord {
  /** Building class and technology, e.g. "main-bless". */
  tech_id: string;
  level: number;
  /** Start of the research for the next level, server time in seconds; 0 if there is none. */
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
