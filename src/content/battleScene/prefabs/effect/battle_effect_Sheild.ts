/*
 * Draws a golden shield: a short flare, a bubble that stays almost to the end, and a ring of six
 * leaves that turns for the whole length.
 */
import { ringOf } from '../../families/auras';
import { GOLD } from '../../families/colors';
import { effect } from '../../families/effect';
import { flash, stay, turn } from '../../families/tracks';

/**
 * Each leaf is drawn 90 further than the angle it gets from the ring, so an angle of 60 gives 150.
 */
export default effect({
  length: 0.8,
  parts: {
    flare: { picture: 'light/glow', y: 78, color: GOLD[1], track: flash(1.5, 0, 0.2) },
    bubble: { picture: 'light/bubble', y: 78, color: GOLD[1], track: stay(1.02, 0, 0.76) },
    leaves: {
      y: 78,
      parts: ringOf(6, 96, (angle) => ({ picture: 'fx/leaf', angle: angle + 90, color: GOLD[0] })),
      track: turn(-200, 0, 0.8),
    },
  },
});
