/*
 * Shows a heal as a beam of light, a flattened ring on the ground and plus signs that fly upwards.
 */
import { HEAL } from '../../families/colors';
import { effect } from '../../families/effect';
import { spread, visible } from '../../families/tracks';

/**
 * The pluses come in one burst and live 0.75 at most, which fits into the length of 0.8. A
 * startAngle and spin of 0 keep them upright.
 */
export default effect({
  length: 0.8,
  parts: {
    beam: {
      picture: 'light/beam',
      color: HEAL[0],
      y: -4,
      scaleX: 2.6,
      track: {
        scaleY: [
          [0, 0.2],
          [0.08, 1.15],
          [0.6, 0.9],
        ],
        opacity: visible(0, 0.6, 0.4, 200),
      },
    },
    floor: { scaleY: 0.4, parts: { ring: { picture: 'light/wave', color: HEAL[1], track: spread(0.3, 0.9, 0, 0.4) } } },
    pluses: {
      y: 30,
      sparks: {
        of: ['fx/plus'],
        burst: 7,
        spread: { x: 52, y: 24 },
        speed: [90, 190],
        direction: 90,
        life: [0.45, 0.75],
        startScale: [0.45, 0.9],
        endScale: 0.3,
        startAngle: 0,
        spin: 0,
        colors: [HEAL[0], HEAL[1]],
      },
    },
  },
});
