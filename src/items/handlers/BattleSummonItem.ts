// Helper for the hero in a fight. Not registered, so it can't be granted: nothing reacts to its events yet.
import { ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { log } from '../../engine/log';
import { GameItem } from '../GameItem';

export class BattleSummonItem extends GameItem {
  readonly type = ItemType.BATTLE_SUMMON;

  override onAdd(id: string, quantity: number, params?: string): ItemRecord[] {
    if (!this.hasEffect(id, params)) return [];
    this.emit('HERO_ADD_SUMMON', params, quantity, params);
    return [{ id, quantity, params }];
  }

  override onDeduct(id: string, quantity: number, params?: string): boolean {
    if (!this.hasEffect(id, params)) return false;
    this.emit('HERO_REMOVE_SUMMON', params, quantity, params);
    return true;
  }

  private hasEffect(id: string, params?: string): params is string {
    if (!params) log.error('Battle summon item no params:', id);
    return Boolean(params);
  }
}
