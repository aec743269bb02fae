// Ring on the ground under a boss, in the colour of its medal, so that players know which health bar belongs to it.
import { Component, type Need } from '../../engine/component';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { Role } from '../fighters/Role';

export class BossRing extends Component {
  sprite!: Need<Sprite>;
  boss: Role | undefined;

  onAddToRoom(): void {
    // Telegraphs are drawn above it.
    this.node.zIndex = -1;
    this.lateUpdate();
  }

  override lateUpdate(): void {
    if (!this.boss?.valid) return;
    const { x, y } = this.boss.node;
    this.node.x = x;
    this.node.y = y;
  }
}
