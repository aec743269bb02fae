// Experience of the player, not of a hero.
import { ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { GameItem } from '../GameItem';

const player = () => Utils.getRootModel('PlayerMgr')!;

export class ExpItem extends GameItem {
  readonly type = ItemType.EXP;

  override onAdd(id: string, quantity: number, params?: string): ItemRecord[] {
    // Only the amount matters here; `id` and `params` serve just for the record.
    player().addCacheExp(quantity);
    return [{ id, quantity, params }];
  }

  override getQuantity(): number {
    // Ignores the id, so every item of this type reports the player's one total.
    return player().exp;
  }
}
