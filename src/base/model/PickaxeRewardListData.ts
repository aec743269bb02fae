// Finished pickaxes of one kind in a workshop.
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';

/**
 * finishFirst keeps one record per `reward_id`: three finished pickaxes of the same kind are a
 * single record with a `reward_quantity` of 3.
 */
export interface PickaxeRewardRecord {
  reward_id: string;
  reward_quantity: number;
}

export class PickaxeRewardListData extends EncryptObject<PickaxeRewardRecord> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addStringDataKey('reward_id');
    this.addIntDataKey('reward_quantity');
  }
}
