// Shield that closes around the body and bursts.
import { GOLD } from '../../families/colors';
import { effect } from '../../families/effect';
import { flash, spread, stay } from '../../families/tracks';

/**
 * The bubble swells to 1.12, holds its size until 0.4 s and is gone at 0.5 s. Ring and stars start
 * at 0.4 s, as it begins to shrink; the ring ends at 0.6 s with the effect. Move these times
 * together.
 */
export default effect({
  length: 0.6,
  parts: {
    flare: { picture: 'light/glow', y: 78, color: GOLD[1], track: flash(1.5, 0, 0.2) },
    bubble: { picture: 'light/bubble', y: 78, color: GOLD[0], track: stay(1, 0, 0.5) },
    ring: { picture: 'fx/ring', y: 78, color: GOLD[0], track: spread(0.9, 1.7, 0.4, 0.2) },
    stars: { y: 78, sparks: { of: ['fx/star4'], at: 0.4, burst: 10, speed: [140, 320], colors: [GOLD[0], GOLD[1]] } },
  },
});
