/*
 * Describes a masked thrower that stirs a ladle and flings the brew from it. The shared tribe
 * bones and body slots are extended with `ladle` and `brew`, chained from the near hand so that
 * they follow the arm. The same `bones` go to `gait` and to `figure`.
 */
import { type FigureSource, figure } from '../../../engine/figure/FigureData';
import { attackMotion, ENEMY_CRY, type Pose, withStartEvents } from '../rigs/common';
import { tribeBody, tribeBones, tribeLimb } from '../rigs/tribe';
import { gait, twoLegged } from '../rigs/twoLegged';

/**
 * Has no entry for the near arm, ladle or brew; the attack keys add what they need of these.
 */
const scoop: Pose = {
  root: { x: -4, sx: 1.04, sy: 0.95 },
  hip: { y: -4 },
  torso: 14,
  head: -12,
  'leg-near': -2,
  'leg-far': 12,
  'arm-far': 20,
};
/**
 * Leaves out the near arm too, so each key that uses it gives the arm's angle and shift itself.
 */
const fling: Pose = {
  root: { x: 14, sx: 1.08, sy: 0.93 },
  torso: -28,
  head: 20,
  'leg-near': -34,
  'foot-near': 16,
  'leg-far': 26,
  'foot-far': -26,
  'arm-far': -80,
};

/**
 * The tribe bones are spread first, so entries below win over any of the same name.
 */
const bones: FigureSource['bones'] = {
  ...tribeBones(11, 18),
  head: ['torso', 2, 36],
  'arm-far': ['torso', 15, 30, 62],
  'arm-near': ['torso', -18, 30, -100],
  ladle: ['hand-near', 0, 0, 116],
  brew: ['ladle', 0, 50],
};

/**
 * The brew swells from 1.15 to 1.8, and its slot drops from 1 to 0 between 0.58, which is also
 * `at`, and 0.59. While unseen it shrinks to 0.2, so it comes back small between 0.86 and 0.92.
 * Keep that shrinking key inside the hidden stretch.
 */
export default figure({
  base: twoLegged,
  pictures: 'poison',
  bones,
  slots: [...tribeBody, 'brew', 'ladle', tribeLimb('arm-near'), tribeLimb('hand-near'), 'head'],
  motions: {
    hit: withStartEvents(twoLegged.motions!.hit!, ENEMY_CRY),
    walk: gait({ length: 0.8, stride: 0.85, lean: 12 }, bones),
    // Stirs the poison, lets it swell, and throws it.
    attack_1: attackMotion({
      length: 1.15,
      at: 0.58,
      voice: 'playSound|enemy_base_whistling',
      more: [[0.1, 'playSound|ui_bubbles']],
      keys: {
        0.16: { ...scoop, ladle: 24, brew: { scale: 1.15 } },
        0.28: { ...scoop, ladle: -14, brew: { scale: 1.35 } },
        0.4: { ...scoop, ladle: 20, brew: { scale: 1.5 } },
        0.52: {
          ...scoop,
          root: { x: -14, sx: 0.96, sy: 1.06 },
          torso: 28,
          'arm-near': { angle: -20, x: 0 },
          brew: { scale: 1.8 },
        },
        0.58: { ...fling, 'arm-near': { angle: -142, x: 24 }, ladle: { angle: 64, sy: 1.2 }, brew: { scale: 1.8 } },
        0.66: {
          ...fling,
          root: { x: 14, sx: 1, sy: 1 },
          'arm-near': { angle: -166, x: 20 },
          ladle: { angle: 56, sy: 1 },
        },
        0.78: {
          ...fling,
          root: { x: 14, sx: 1, sy: 1 },
          'arm-near': { angle: -166, x: 20 },
          ladle: 56,
          brew: { scale: 0.2 },
        },
        0.98: { brew: { scale: 0.5 } },
      },
      slots: {
        brew: [
          [0, 1],
          [0.58, 1],
          [0.59, 0],
          [0.86, 0],
          [0.92, 1],
        ],
      },
    }),
  },
});
