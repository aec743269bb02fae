// Number of enemies left.
import { BaseModule } from '../../core/BaseModule';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';

export class EnemyCountPanel extends BaseModule {
  countLabel!: Need<Label>;

  override onLoad(): void {
    this.countLabel.text = '0';
    this.on('BATTLE_ENEMY_TOTAL_CHANGED', (total) => {
      this.countLabel.text = String(total);
    });
    // Hidden after the fight, because chests and cages count as enemies too.
    this.on('ON_ROOM_OVER', () => {
      this.node.opacity = 0;
    });
    this.on('START_INIT_ROOM', () => {
      this.node.opacity = 255;
    });
  }
}
