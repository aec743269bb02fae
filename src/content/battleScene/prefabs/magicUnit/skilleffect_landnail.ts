// Spike that shoots out of the ground and sinks back.
import { EARTH } from '../../families/colors';
import { magicUnit } from '../../families/magicUnit';
import { visible } from '../../families/tracks';

/**
 * The crack opens to its full size by 0.1, the moment of the attack, the chips and the dust. The
 * nail has a second zero key at 0.09 to keep it underground; without it the nail would start
 * growing at 0. It then overshoots to 1.3 at 0.14, settles at 1 by 0.2, stands until 0.55 and
 * sinks by 0.75. Chips live up to 0.5 seconds, so the last are gone by 0.6, before the unit ends.
 */
export default magicUnit({
  length: 0.75,
  events: [
    [0.1, 'onAttack'],
    [0.1, 'playSound|hit_stab_1'],
  ],
  parts: {
    crack: {
      scaleY: 0.5,
      parts: {
        star: {
          picture: 'fx/burst',
          color: EARTH[2],
          track: {
            scale: [
              [0, 0.3],
              [0.1, 1.3],
            ],
            opacity: visible(0, 0.75, 0.25, 170),
          },
        },
      },
    },
    nail: {
      picture: 'thing/nail',
      track: {
        scaleY: [
          [0, 0],
          [0.09, 0],
          [0.14, 1.3],
          [0.2, 1],
          [0.55, 1],
          [0.75, 0],
        ],
        scaleX: [
          [0, 0.8],
          [0.14, 0.9],
          [0.2, 1],
        ],
        opacity: visible(0.09, 0.75, 0.08),
      },
    },
    chips: {
      sparks: {
        of: ['fx/chip'],
        at: 0.1,
        burst: 8,
        speed: [200, 420],
        direction: [40, 140],
        gravity: { x: 0, y: -1300 },
        life: [0.3, 0.5],
        colors: [EARTH[1], EARTH[2]],
      },
    },
    dust: {
      sparks: {
        of: ['fx/puff'],
        at: 0.1,
        burst: 5,
        spread: { x: 40, y: 6 },
        speed: [40, 140],
        direction: [10, 170],
        life: [0.25, 0.4],
        startScale: [0.25, 0.45],
        endScale: 0.6,
        endOpacity: 0,
        colors: [EARTH[0], EARTH[0]],
      },
    },
  },
});
