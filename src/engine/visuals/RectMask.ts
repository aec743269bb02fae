// Limits drawing and touches to its node's box, or to everything outside it.
import { Component } from '../component';
import type { Mask, Point } from '../node';

export class RectMask extends Component implements Mask {
  inverted = false;

  override onEnable(): void {
    this.node.mask = this;
  }

  override onDisable(): void {
    if (this.node.mask === this) this.node.mask = undefined;
  }

  shows(point: Point): boolean {
    return this.node.containsPoint(point) !== this.inverted;
  }
}
