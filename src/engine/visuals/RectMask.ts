// Shows and lets touches through only inside its node's box, or only outside it.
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
    return this.node.holds(point) !== this.inverted;
  }
}
