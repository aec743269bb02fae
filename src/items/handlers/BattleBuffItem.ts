// Buff for the hero. Without a fight, it has no effect.
import { ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';
import type { BuffRow } from '../../tables/battle/BuffConfig';
import { GameItem } from '../GameItem';

/**
 * The buff's id travels in `params`, while `id` is only the item's own id, used for records and
 * logs. Name, icon and description therefore come from the buff's row.
 */
export class BattleBuffItem extends GameItem {
  readonly type = ItemType.BATTLE_BUFF;

  override onAdd(id: string, quantity: number, params?: string): ItemRecord[] {
    // The empty list reports that nothing was granted.
    if (!this.hasBuff(id, params)) return [];
    this.emit('HERO_ADD_BUFF', params, quantity);
    return [{ id, quantity, params }];
  }

  override onDeduct(id: string, quantity: number, params?: string): boolean {
    if (!this.hasBuff(id, params)) return false;
    this.emit('HERO_REMOVE_BUFF', params, quantity, params);
    // True means only that a buff was named; whether the hero had it isn't checked.
    return true;
  }

  override onGiveBack(id: string, quantity: number, params?: string): void {
    this.onAdd(id, quantity, params);
  }

  override getName(_id: string, params?: string): string | undefined {
    return this.getBuff(params)?.name;
  }

  override getIcon(_id: string, params?: string): string | undefined {
    return this.getBuff(params)?.icon;
  }

  override getDesc(_id: string, _quantity?: number, params?: string): string {
    return this.getBuff(params)?.desc ?? '';
  }

  /**
   * As a type guard it lets callers pass `params` on as a string. An empty string is refused like
   * a missing one.
   */
  private hasBuff(id: string, params?: string): params is string {
    if (!params) log.error('Battle buff item no params:', id);
    return Boolean(params);
  }

  private getBuff(id = ''): BuffRow | undefined {
    const row = Utils.getRootModel('ConfigMgr')?.getBuffConfig(id);
    // Also logged when `ConfigMgr` itself isn't available.
    if (!row) log.error('No buff config:', id);
    return row;
  }
}
