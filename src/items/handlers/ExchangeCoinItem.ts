// Turned into coins when granted, at a rate that rises with the player's level.
import { EconomicType, ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { GameItem } from '../GameItem';

export class ExchangeCoinItem extends GameItem {
  readonly type = ItemType.EXCHANGE_COIN;

  override onAdd(_id: string, quantity: number, params?: string): ItemRecord[] {
    const coins = quantity * Utils.getRootModel('PlayerMgr')!.getCoinExchangeRate();
    Utils.getRootModel('Economic')!.addResource(EconomicType.COIN, coins);
    return [{ id: EconomicType.COIN, quantity: coins, params }];
  }
}
