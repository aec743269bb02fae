// Lies on the ground under a king, in the colour of his medal: so the player knows whose bar is whose.
import { Component, type Need } from '../../engine/component';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { Role } from '../fighters/Role';

export class KingRing extends Component {
  sprite!: Need<Sprite>;
  king: Role | undefined;

  onAddToRoom(): void {
    // Marks of blows lie over it.
    this.node.zIndex = -1;
    this.lateUpdate();
  }

  override lateUpdate(): void {
    if (!this.king?.valid) return;
    const { x, y } = this.king.node;
    this.node.x = x;
    this.node.y = y;
  }
}
