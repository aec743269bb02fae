// Coins and gems, stored by `Economic`.
import { ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { GameItem } from '../GameItem';

/**
 * Looked up on every call, so loading this module doesn't need the model to exist yet.
 */
const wallet = () => Utils.getRootModel('Economic')!;

export class EconomicItem extends GameItem {
  readonly type = ItemType.ECONOMIC;

  override canAdd(): boolean {
    return true;
  }

  override onAdd(id: string, quantity: number, params?: string, obtainWay?: string): ItemRecord[] {
    // Balances change by whole amounts: granting 10.7 adds 10, and the returned record says 10
    // too.
    const amount = Math.floor(quantity);
    wallet().addResource(id, amount, obtainWay);
    return [{ id, quantity: amount, params }];
  }

  override getQuantity(id: string): number {
    return wallet().getResource(id);
  }

  override canDeduct(id: string, quantity: number): boolean {
    return wallet().canPay({ [id]: quantity });
  }

  override onDeduct(id: string, quantity: number, _params?: string, consumeWay?: string): boolean {
    return wallet().consumeResource(id, Math.floor(quantity), consumeWay);
  }

  /**
   * Goes through `onAdd`, so a refund is rounded down just as the cost was: 3.9 took 3 and returns
   * 3.
   */
  override onGiveBack(id: string, quantity: number): void {
    this.onAdd(id, quantity);
  }
}
