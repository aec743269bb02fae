/*
 * Describes a statue without a base rig. It stands still when idle, shakes when hit and sinks when
 * it dies.
 */
import { figure } from '../../../engine/figure/FigureData';
import { entrances, shadow } from '../rigs/common';

/**
 * The shake dies down, x going -4, 3, -2, and `checkPause` fires at 0.05, together with the first
 * and widest offset.
 */
export default figure({
  pictures: 'things',
  bones: { ground: [null, 0, 0, 0, 1.25], root: [null, 0, 0], statue: ['root', 0, 0] },
  slots: [shadow, 'statue'],
  motions: {
    ...entrances,
    idle: { length: 1, plays: 0 },
    hit: {
      length: 0.3,
      fade: 0,
      events: [
        [0.03, 'playSound|enemy_shield_hit'],
        [0.05, 'checkPause'],
      ],
      keys: {
        0.05: { statue: { x: -4, angle: 1.5 } },
        0.11: { statue: { x: 3, angle: -1 } },
        0.18: { statue: { x: -2 } },
      },
    },
    dead: {
      length: 0.6,
      events: [[0.1, 'playSound|battlebox_break']],
      keys: { 0.1: { statue: 6 }, 0.6: { statue: { y: -70, sy: 0.2, sx: 1.2 } } },
    },
  },
});
