// One workshop: what it is making, what comes after, and what is done.
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';
import { EncryptString } from '../../core/EncryptString';
import { PickaxeRewardListData, type PickaxeRewardRecord } from './PickaxeRewardListData';

export interface WorkShopRecord {
  /** The building's index. */
  work_shop_id: string;
  /** Of the first pickaxe in the queue, in the server's seconds; 0 when nothing is being made. */
  start_time: number;
  pickaxe_List: string[];
  reward_List: PickaxeRewardRecord[];
}

export class WorkShopData extends EncryptObject<WorkShopRecord> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addStringDataKey('work_shop_id');
    this.addIntDataKey('start_time');
    this.addArrayDataKey('pickaxe_List', EncryptString);
    this.addArrayDataKey('reward_List', PickaxeRewardListData);
  }
}
