// Saved state of one workshop: its queue and the finished pickaxes.
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';
import { EncryptString } from '../../core/EncryptString';
import { PickaxeRewardListData, type PickaxeRewardRecord } from './PickaxeRewardListData';

export interface WorkShopRecord {
  /** Building index. */
  work_shop_id: string;
  /** Start of the first pickaxe in the queue, server time in seconds; 0 if the queue is empty. */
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
