// Turned into the currency named in its parameters when granted; the amount rises with the player's level.
import { ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { GameItem } from '../GameItem';

export class RewardMaterialItem extends GameItem {
  readonly type = ItemType.REWARD_MATERIAL;

  override onAdd(_id: string, quantity: number, params = ''): ItemRecord[] {
    const amount = Math.ceil(Utils.getRootModel('PlayerMgr')!.getRewardMaterialMulti() * quantity);
    Utils.getRootModel('Economic')!.addResource(params, amount);
    return [{ id: params, quantity: amount }];
  }
}
