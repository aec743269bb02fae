/*
 * Altar with a pulsing ring of light and a thin stream of dots and leaves.
 */
import { barrier } from '../../families/barrier';
import { HEAL } from '../../families/colors';
import { glimmer } from '../../families/tracks';

/**
 * The ring is brightest, at 190, after 1.2 s and back at 40 after 2.4 s. Keep the length of `idle`
 * equal to that of `glimmer`, or the light jumps at each repeat.
 */
export default barrier(
  {
    altar: { picture: 'barrier/altar' },
    light: { picture: 'fx/ring', scaleX: 1.9, scaleY: 1, color: HEAL[0], track: glimmer(40, 190, 2.4) },
    sparks: {
      sparks: {
        of: ['light/dot', 'fx/leaf'],
        rate: 5,
        spread: { x: 190, y: 80 },
        speed: [30, 70],
        direction: 90,
        life: [1, 1.8],
        startScale: [0.2, 0.4],
        endOpacity: 0,
        colors: [HEAL[0], HEAL[1]],
      },
    },
  },
  { idle: { length: 2.4, plays: 0 } },
);
