/*
 * Lets nine thorns spring out around a short burst and shrink again.
 */
import { ringOf } from '../../families/auras';
import { HEAL, POISON } from '../../families/colors';
import { effect } from '../../families/effect';
import { flash, visible } from '../../families/tracks';

/**
 * The index makes the ring uneven: the peak at 0.06 is 0.95, 1.1 or 1.25 in turn, and the colour
 * alternates. Index 4 gives 0.95 + 0.15 = 1.1 and HEAL[2].
 */
export default effect({
  length: 0.4,
  parts: {
    star: { picture: 'fx/burst', y: 76, color: POISON[2], track: flash(0.9, 0, 0.16) },
    thorns: {
      y: 76,
      parts: ringOf(9, 46, (angle, i) => ({
        picture: 'fx/thorn',
        angle: angle - 90,
        color: i % 2 ? POISON[1] : HEAL[2],
        track: {
          scale: [
            [0, 0.3],
            [0.06, 0.95 + (i % 3) * 0.15],
            [0.2, 0.9],
            [0.36, 0.2],
          ],
        },
      })),
      track: { opacity: visible(0, 0.38, 0.12) },
    },
  },
});
