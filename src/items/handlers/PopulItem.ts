/*
 * Raises the population limit when granted, and takes people from the village or returns them when
 * spent or given back. All of it goes through `NewUnitMgr`; while that module is absent, checks
 * and deductions answer false.
 */
import { ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { GameItem } from '../GameItem';

const village = () => Utils.getRootModel('NewUnitMgr');

export class PopulItem extends GameItem {
  readonly type = ItemType.POPUL_ITEM;

  override onAdd(id: string, quantity: number, params?: string): ItemRecord[] {
    village()?.addMaxPopul(quantity);
    return [{ id, quantity, params }];
  }

  override canDeduct(_id: string, quantity: number): boolean {
    return village()?.canDeductPopul(quantity) ?? false;
  }

  override onDeduct(_id: string, quantity: number): boolean {
    return village()?.dedulPopul(quantity) ?? false;
  }

  /** Releases them from work; the total is unchanged. */
  override onGiveBack(_id: string, quantity: number): void {
    // Giving back is a negative deduction: 3 taken with `dedulPopul(3)` return with
    // `dedulPopul(-3)`.
    village()?.dedulPopul(-quantity);
  }
}
