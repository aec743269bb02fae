/*
 * Drops a bone from above that hits once as it lands, rocks briefly and fades out.
 */
import { blast } from '../../families/blast';
import { WHITE } from '../../families/colors';
import { magicUnit, shadow } from '../../families/magicUnit';
import { fall, visible } from '../../families/tracks';

/**
 * The fall starts at 0.2 and takes 0.2, so the attack, its sound and the blast all wait for 0.4.
 * The angle keys swing 7, -5 and back to 0 by 0.56.
 */
export default magicUnit({
  length: 0.95,
  events: [
    [0.4, 'onAttack'],
    [0.4, 'playSound|hit_stab_1'],
  ],
  parts: {
    shadow: shadow(1.2, 0.4),
    trail: {
      picture: 'light/tail',
      angle: -90,
      y: 60,
      color: WHITE[0],
      scaleX: 1.6,
      track: { ...fall(760, 0.2, 0.2), opacity: visible(0.2, 0.4, 0.02, 150) },
    },
    ...blast(WHITE, 0.7, 0.4, { smoke: false }),
    bone: {
      picture: 'thing/bone',
      track: {
        ...fall(760, 0.2, 0.2),
        angle: [
          [0.4, 0],
          [0.44, 7],
          [0.5, -5],
          [0.56, 0],
        ],
        opacity: visible(0.2, 0.95, 0.2),
      },
    },
  },
});
