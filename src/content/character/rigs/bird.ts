// Rig of two-legged birds: the body bobs above the legs, and the wings hang from the shoulders.
import type { FigureSource, Motion } from '../../../engine/figure/FigureData';
import { entrances, hitMotion, hitStop, holdHitPose, landing, type Pose } from './common';

/**
 * Mirrors one angle onto both wings: `wings(44)` gives -44 near and 44 far. Spread it into a key;
 * a wing named after it overrides it.
 */
const wings = (angle: number): Pose => ({ 'wing-near': -angle, 'wing-far': angle });

/** Lies on its back, feet up. */
const lying: Pose = {
  body: { angle: 92, x: 70, y: 76 },
  'leg-near': 56,
  'leg-far': 84,
  head: 14,
  tail: 40,
  'wing-near': 62,
  'wing-far': 30,
  ground: { sx: 1.3 },
};

/**
 * Shared first pose of `hit`, `float` and `dead`, so an edit here changes all three.
 */
const reeling: Pose = { root: { x: -10 }, body: 10, head: 26, ...wings(44) };

/**
 * Sets four keys a quarter of the length apart, with the legs trading places at the half.
 * `walk(0.8, 26)` puts them at 0, 0.2, 0.4 and 0.6. The body dips to -4 when the legs are spread
 * and rises to 5 as one leg passes.
 */
function walk(length: number, angle: number): Motion {
  return {
    length,
    plays: 0,
    keys: {
      0: {
        'leg-near': { angle, x: 10 },
        'leg-far': { angle: -angle, x: -12 },
        body: { y: -4, angle: 3 },
        head: { x: 6 },
        ...wings(4),
      },
      [length / 4]: { 'leg-far': { angle: 0, y: 9 }, body: { y: 5 }, tail: 6 },
      [length / 2]: {
        'leg-near': { angle: -angle, x: -8 },
        'leg-far': { angle, x: 8, y: 0 },
        body: { y: -4, angle: -3 },
        head: { x: -4 },
        ...wings(-2),
      },
      [(length * 3) / 4]: { 'leg-near': { angle: 0, y: 9 }, body: { y: 5 }, tail: -6 },
    },
  };
}

/**
 * Declares only ground, root and body, though the motions also move legs, wings, head and tail,
 * which a figure built on this rig has to add. In `float`, the `landing` arguments repeat the
 * neighbouring keys: height 90 at 0.2, and 76 at 0.44 as in `lying`, so change them together. The
 * fall sound shares the time of the first `lying` key, and a small bounce to 92 follows. `stand`
 * starts from `lying`, where `float` ends.
 */
export const bird: FigureSource = {
  bones: { ground: [null, 0, 0], root: [null, 0, 0], body: ['root', 0, 0] },
  motions: {
    ...entrances,
    idle: {
      length: 1.6,
      plays: 0,
      fade: 0.14,
      keys: {
        0.5: { ...wings(5), tail: 5 },
        0.8: { body: { y: -4 }, head: { y: -3, angle: -3 } },
        1.2: { ...wings(1), tail: -3 },
      },
    },
    walk: walk(0.8, 26),
    run: walk(0.5, 34),
    hit: hitMotion(reeling, { 0.16: { root: { x: -6 }, body: 4, head: 8, ...wings(10) } }),
    float: {
      length: 0.6,
      fade: 0,
      events: [hitStop, [0.44, 'playSound|bodyfall']],
      keys: {
        ...holdHitPose(reeling),
        0.2: {
          root: { x: 0 },
          head: 0,
          body: { angle: 40, y: 90 },
          'leg-near': 30,
          'leg-far': 44,
          ...wings(70),
          ground: { scale: 0.6 },
        },
        ...landing('body', 90, 0.2, 0.44, 76),
        0.44: lying,
        0.52: { body: { angle: 96, x: 70, y: 92 } },
        0.6: lying,
      },
    },
    stand: {
      length: 0.5,
      keys: {
        0: lying,
        0.24: { body: { angle: 20, y: 10 }, ...wings(60) },
        0.36: { body: { angle: -5, y: -6 }, ...wings(16) },
      },
    },
    dead: {
      length: 1.3,
      fade: 0,
      events: [hitStop, [1.05, 'playSound|bodyfall']],
      keys: {
        ...holdHitPose(reeling),
        0.34: { root: { x: 0 }, body: { y: 34, angle: 6 }, head: 10, ...wings(-10), ground: { scale: 0.85 } },
        0.56: { body: { y: 30, angle: -4 }, head: 30, ...wings(66) },
        0.78: { body: { y: 10, angle: 12 }, head: -16, ...wings(0) },
        1.05: lying,
        1.13: { body: { angle: 96, x: 70, y: 92 } },
        1.3: lying,
      },
    },
  },
};
