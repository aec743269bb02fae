// Rig of figures without legs: the body itself hops, stretches and squashes.
import type { FigureSource, Motion } from '../../../engine/figure/FigureData';
import { entrances, hitMotion, hitStop, holdHitPose, landing, type Pose, withLength } from './common';

/**
 * Last key of `float` and first key of `stand`. Both use this one object so that getting up starts
 * in exactly the shape in which the fall ended.
 */
const flat = { body: { sx: 1.35, sy: 0.42 }, ground: { sx: 1.3 } };

/**
 * Opens both `hit` and `float`, and is held there for the first 0.07 s, so it is the shape that
 * the hit stop freezes.
 */
const dented: Pose = { root: { x: -8 }, body: { sx: 0.78, sy: 1.14, angle: 12 } };

/**
 * The hop is over at 0.48, and the rest of the 0.62 s stays on the ground. `run` is made from the
 * same keys at a rate of 0.44 / 0.62, so the top of the hop moves from 0.3 to about 0.21 s.
 */
const walk: Motion = {
  length: 0.62,
  plays: 0,
  keys: {
    0: { body: { sx: 1.14, sy: 0.84 }, root: { y: 0 } },
    0.14: { body: { sx: 0.88, sy: 1.14 }, root: { y: 8 } },
    0.3: { body: { sx: 0.98, sy: 1.02 }, root: { y: 26 }, ground: { scale: 0.85 } },
    0.48: { body: { sx: 0.94, sy: 1.08 }, root: { y: 0 }, ground: { scale: 1 } },
  },
};

/**
 * In `float`, the 88 passed to `landing` must equal the `y` of the key at 0.2, and 0.42 the time
 * of the key with `y` 0. The helper then adds a key at 0.416 with height 2 * 88 * 0.004 / 0.22 =
 * 3.2.
 */
export const blob: FigureSource = {
  bones: { ground: [null, 0, 0], root: [null, 0, 0], body: ['root', 0, 0] },
  motions: {
    ...entrances,
    idle: {
      length: 1,
      plays: 0,
      fade: 0.12,
      keys: { 0: { body: { sx: 1.02, sy: 0.98 } }, 0.5: { body: { sx: 0.97, sy: 1.04 } } },
    },
    walk,
    run: withLength(walk, 0.44),
    hit: hitMotion(
      dented,
      {
        0.15: { root: { x: -4 }, body: { sx: 1.12, sy: 0.88, angle: -4 } },
        0.24: { body: { sx: 0.95, sy: 1.06 } },
      },
      0.32,
    ),
    float: {
      length: 0.6,
      fade: 0,
      events: [hitStop, [0.44, 'playSound|bodyfall']],
      keys: {
        ...holdHitPose(dented),
        0.2: { root: { x: 0, y: 88, angle: 30 }, body: { sx: 0.84, sy: 1.18, angle: 0 }, ground: { scale: 0.6 } },
        ...landing('root', 88, 0.2, 0.42),
        0.42: { root: { y: 0, angle: 0 }, body: { sx: 0.9, sy: 1.1 } },
        0.5: { body: { sx: 1.5, sy: 0.3 }, ground: { sx: 1.4 } },
        0.6: flat,
      },
    },
    stand: {
      length: 0.4,
      keys: {
        0: flat,
        0.2: { body: { sx: 0.82, sy: 1.22 }, ground: { sx: 0.95 } },
        0.3: { body: { sx: 1.08, sy: 0.92 } },
      },
    },
  },
};
