// What a card has paid, on a panel of its own; once that has been seen, a paw comes down on the card.
import type { OpenParams } from '../../core/ui';
import type { Node } from '../../engine/node';
import { quadIn, stopTweens, tween } from '../../engine/tween';
import { playEffect } from '../../ui/neighbours';
import { openAbove } from '../../ui/openAbove';

const FALL = { from: 1.6, seconds: 0.12 };
const SHAKE = { by: 4, seconds: 0.04 };

/** The stamp is only there when the card is done with. */
export function showReward(card: Node, stamp: Node, params: OpenParams): void {
  stamp.opacity = 0;
  const closeCallback = () => {
    if (card.running && stamp.active) stampDown(stamp, card);
  };
  openAbove(card, 'CommonRewardPanel', { isPlayFlyAnim: true, closeCallback, ...params });
}

function stampDown(stamp: Node, card: Node): void {
  const { by, seconds } = SHAKE;
  const land = () => {
    playEffect('ui_xiangqian');
    tween(card)
      .by(seconds, { x: by })
      .by(seconds, { x: -2 * by })
      .by(seconds, { x: by })
      .start();
  };
  stopTweens(stamp);
  stamp.scale = FALL.from;
  tween(stamp).to(FALL.seconds, { scaleX: 1, scaleY: 1, opacity: 255 }, quadIn).call(land).start();
}
