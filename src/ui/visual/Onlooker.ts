// Somebody who leans over a panel's frame. He keeps to its upper edge, however high the panel is, and comes up a moment
// after it.
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { backOut, stopTweens, tween } from '../../engine/tween';
import { UiComponent } from '../UiComponent';

const RISE = { after: 0.1, by: 24, seconds: 0.2 };

export class Onlooker extends UiComponent {
  figure!: Need<Node>;
  /** Holds him at the edge, and so high above it. */
  place!: Need<Node>;
  up = 0;

  override onLoad(): void {
    this.place.parent!.on('SIZE_CHANGED', this.follow, this);
    this.follow();
  }

  override onInit(): void {
    const { figure } = this;
    stopTweens(figure);
    figure.y = -RISE.by;
    tween(figure).delay(RISE.after).to(RISE.seconds, { y: 0 }, backOut).start();
  }

  private follow(): void {
    this.place.y = this.place.parent!.height / 2 + this.up;
  }
}
