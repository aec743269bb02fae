// Star effect of a touch.
import { Component, type Need } from '../../engine/component';
import type { Point } from '../../engine/node';
import { Particles } from '../../engine/visuals/Particles';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';

/**
 * Moves a node to the touched point, plays its particles and clip there, and hands itself to
 * `callback` when the clip ends. `init` may run again on the same node, as `ShowTouch` does with
 * pooled ones, so the end listener is added in `onLoad` instead.
 */
interface ClickOptions {
  position: Point;
  callback?: (effect: ClickEffect) => void;
}

export class ClickEffect extends Component {
  animation!: Need<ClipPlayer>;
  private callback: ((effect: ClickEffect) => void) | undefined;

  override onLoad(): void {
    this.animation.events.on('END', this.onEnd, this);
  }

  init({ position, callback }: ClickOptions): void {
    this.node.x = position.x;
    this.node.y = position.y;
    this.callback = callback;
    // Restarted explicitly, since a reused node has already played its particles.
    for (const particles of this.node.getAllBelow(Particles)) particles.restart();
    this.animation.play();
  }

  private onEnd(): void {
    this.callback?.(this);
  }
}
