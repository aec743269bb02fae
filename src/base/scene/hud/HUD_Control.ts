// Developer tool that shows and hides the edges of the village's HUD.
import { BaseModule } from '../../../core/BaseModule';
import type { Node } from '../../../engine/node';

export class HUD_Control extends BaseModule {
  top: Node | undefined;
  down: Node | undefined;
  left: Node | undefined;
  right: Node | undefined;
  /** Effect for growing prosperity (繁荣). */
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
