// Buffs of the enemies in this room, shown after their announcement.
import { BaseModule } from '../../core/BaseModule';
import type { Prefab } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import { EnemyBuffShowItem } from './EnemyBuffShowItem';

export class EnemyBattleBuffList extends BaseModule {
  buffShowItem!: Need<Prefab>;

  override onLoad(): void {
    this.on('ON_BATTLE_ENEMY_BUFF_CHANGED', this.updateBatlleEnemyBuffList);
    this.on('START_INIT_ROOM', this.clearBuffList);
  }

  /**
   * Replaces the whole list, so buffIds must name every buff to show, and an empty array just
   * clears it.
   */
  updateBatlleEnemyBuffList(buffIds: readonly string[]): void {
    this.clearBuffList();
    for (const id of buffIds) this.node.attach(this.buffShowItem()).need(EnemyBuffShowItem).init(id);
  }

  clearBuffList(): void {
    // Loops over a copy, because children that leave the list while being destroyed would make a
    // direct loop skip some.
    for (const item of [...this.node.children]) item.destroy();
  }
}
