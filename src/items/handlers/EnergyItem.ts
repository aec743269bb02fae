// Stamina. Spending it as an item takes nothing; stages take it through `Energy`.
import { ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { GameItem } from '../GameItem';

const stamina = () => Utils.getRootModel('Energy')!;

export class EnergyItem extends GameItem {
  readonly type = ItemType.ENERGY;

  override onAdd(id: string, quantity: number, params?: string): ItemRecord[] {
    stamina().addEnergy(quantity);
    return [{ id, quantity, params }];
  }

  override getQuantity(): number {
    return stamina().energy;
  }
}
