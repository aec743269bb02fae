/*
 * Draws a golden flare and a white bubble that stays until 0.48 of the 0.5, with nothing turning
 * around it.
 */
import { GOLD, WHITE } from '../../families/colors';
import { effect } from '../../families/effect';
import { flash, stay } from '../../families/tracks';

export default effect({
  length: 0.5,
  parts: {
    flare: { picture: 'light/glow', y: 78, color: GOLD[1], track: flash(1.5, 0, 0.2) },
    bubble: { picture: 'light/bubble', y: 78, color: WHITE[1], track: stay(1.02, 0, 0.48) },
  },
});
