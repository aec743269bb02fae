/*
 * Describes a box with a loose lid. It has no base rig, so it lists its own bones and slots and
 * spreads in only the shared `entrances`. The lid is a child of the box bone but has keys of its
 * own.
 */
import { figure } from '../../../engine/figure/FigureData';
import { entrances, shadow } from '../rigs/common';

/**
 * In `dead` the box flattens to sy 0.05 while the lid flies off and fades from 1 at 0.4 to 0 at
 * 0.7, the end of the motion.
 */
export default figure({
  pictures: 'things',
  bones: { ground: [null, 0, 0], root: [null, 0, 0], box: ['root', 0, 0], 'box-lid': ['box', 0, 70] },
  slots: [shadow, 'box', 'box-lid'],
  motions: {
    ...entrances,
    idle: { length: 1.6, plays: 0, keys: { 0.8: { 'box-lid': { y: 7, angle: 3 } } } },
    hit: {
      length: 0.34,
      fade: 0,
      events: [[0.06, 'checkPause']],
      keys: {
        0.06: { box: { sx: 1.12, sy: 0.84, angle: 5 }, 'box-lid': { y: 16, angle: 12 } },
        0.18: { box: { sx: 0.95, sy: 1.06, angle: -3 } },
      },
    },
    dead: {
      length: 0.7,
      events: [[0.12, 'playSound|battlebox_break']],
      keys: {
        0.12: { box: { sx: 1.2, sy: 0.7 } },
        0.7: { box: { sx: 1.5, sy: 0.05 }, 'box-lid': { y: 90, x: 50, angle: -140 } },
      },
      slots: {
        'box-lid': [
          [0, 1],
          [0.4, 1],
          [0.7, 0],
        ],
      },
    },
  },
});
