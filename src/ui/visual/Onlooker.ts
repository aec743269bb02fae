// Figure that looks over the upper edge of a panel's frame. It rises shortly after the panel opens, and sits lower if
// the screen has too little room above.
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import { backOut, stopTweens, tween } from '../../engine/tween';
import { UiComponent } from '../UiComponent';

const RISE = { after: 0.1, by: 24, seconds: 0.2 };

export class Onlooker extends UiComponent {
  figure!: Need<Node>;
  /** Parent of the figure, placed `up` above the frame's edge. */
  place!: Need<Node>;
  up = 0;
  /** Height of the figure, including its headgear. */
  tall = 0;

  override onLoad(): void {
    this.place.parent!.on('SIZE_CHANGED', this.follow, this);
  }

  override onEnable(): void {
    screen.events.on('RESIZED', this.follow, this);
    this.follow();
  }

  override onDisable(): void {
    screen.events.offOwner(this);
  }

  override onInit(): void {
    const { figure } = this;
    stopTweens(figure);
    figure.y = -RISE.by;
    tween(figure).delay(RISE.after).to(RISE.seconds, { y: 0 }, backOut).start();
  }

  private follow(): void {
    const { up, tall } = this;
    this.place.y = Math.min(this.place.parent!.height / 2 + up, screen.height / 2 - screen.safe.top - tall);
  }
}
