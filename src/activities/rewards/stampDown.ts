// Stamps a claimed card with a paw print.
import type { Node } from '../../engine/node';
import { quadIn, stopTweens, tween } from '../../engine/tween';
import { playEffect } from '../../ui/playEffect';

const FALL = { from: 1.6, seconds: 0.12 };
const SHAKE = { by: 4, seconds: 0.04 };

export function stampDown(stamp: Node, card: Node): void {
  const { by, seconds } = SHAKE;
  const land = () => {
    playEffect('ui_xiangqian');
    // The steps of 4, -8 and 4 add up to 0, so the card ends where it started, after 0.12 seconds.
    tween(card)
      .by(seconds, { x: by })
      .by(seconds, { x: -2 * by })
      .by(seconds, { x: by })
      .start();
  };
  // An older tween on the stamp would compete with the new one for scale and opacity.
  stopTweens(stamp);
  stamp.scale = FALL.from;
  tween(stamp).to(FALL.seconds, { scaleX: 1, scaleY: 1, opacity: 255 }, quadIn).call(land).start();
}
