/*
 * Sends a white shock wave over the ground: two flattened rings, one after the other, and a burst
 * of dust.
 */
import { WHITE } from '../../families/colors';
import { effect } from '../../families/effect';
import { spread } from '../../families/tracks';

/**
 * The late ring starts 0.07 after the wide one and grows less, so it trails behind. The dust
 * covers the upper half and 6 degrees more at each side.
 */
export default effect({
  length: 0.5,
  parts: {
    floor: {
      scaleY: 0.5,
      parts: {
        wide: { picture: 'light/wave', color: WHITE[0], track: spread(0.3, 3.2, 0, 0.45) },
        late: { picture: 'fx/ring', color: WHITE[1], track: spread(0.3, 2.7, 0.07, 0.4, 190) },
      },
    },
    dust: {
      sparks: {
        of: ['fx/puff'],
        burst: 10,
        spread: { x: 60, y: 10 },
        speed: [160, 380],
        direction: [-6, 186],
        life: [0.22, 0.42],
        startScale: [0.25, 0.5],
        endScale: 0.7,
        endOpacity: 0,
      },
    },
  },
});
