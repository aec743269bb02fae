/*
 * Keeps the id and current seed of one random stream as fields of an encrypted object. Setting the
 * seed requests no save here; `RandomMgr` does that afterwards.
 */
import type { KeyOwner } from '../core/EncryptData';
import { EncryptObject } from '../core/EncryptObject';

export interface RandomSeed {
  id: string;
  seed: number;
}

export class RandomSeedData extends EncryptObject<RandomSeed> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addStringDataKey('id');
    this.addIntDataKey('seed');
  }

  getId(): string {
    return this.getDataValue('id');
  }

  getSeed(): number {
    return this.getDataValue('seed');
  }

  setSeed(seed: number): void {
    this.setDataValue('seed', seed);
  }
}
