// Shows the selection mark with a short animation.
import type { Node } from '../../engine/node';
import { stopTweens, tween } from '../../engine/tween';

export function showChosen(mark: Node): void {
  stopTweens(mark);
  mark.active = true;
  mark.scale = 1.1;
  tween(mark).to(0.1, { scaleX: 1, scaleY: 1 }).start();
}
