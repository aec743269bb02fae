// For those who make the game: each edge of the display can be taken away from over the village.
import { BaseModule } from '../../../core/BaseModule';
import type { Node } from '../../../engine/node';

export class HUD_Control extends BaseModule {
  top: Node | undefined;
  down: Node | undefined;
  left: Node | undefined;
  right: Node | undefined;
  /** What flies in when the village has prospered. */
  FanRonEffect: Node | undefined;

  override onLoad(): void {
    this.on('GM_HUD_SHOW', this.onShow);
  }

  private onShow(part: string): void {
    const { top, down, left, right, FanRonEffect: frEffect } = this;
    const node = { top, down, left, right, frEffect }[part];
    if (node) node.active = !node.active;
  }
}
