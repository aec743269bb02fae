/*
 * Describes a masked thrower that heaves a rock and then picks up another. The rock is a bone
 * chained from the near hand, so it follows the arm through every key, and only its scale and slot
 * value are set here. The `bones` table goes to both `gait` and `figure`.
 */
import { type FigureSource, figure } from '../../../engine/figure/FigureData';
import { attackMotion, ENEMY_CRY, type Pose, withStartEvents } from '../rigs/common';
import { tribeBody, tribeBones, tribeLimb } from '../rigs/tribe';
import { gait, twoLegged } from '../rigs/twoLegged';

/** On tiptoe under the rock, leaning far back. */
const lift: Pose = {
  root: { x: -8, sx: 0.95, sy: 1.07 },
  torso: 22,
  head: -18,
  'leg-near': 2,
  'leg-far': 14,
  'arm-far': 104,
  'arm-near': { angle: -16, x: 0 },
};
/**
 * Reached at 0.56, the same moment as `at` and the last at which the rock's slot is still 1.
 */
const throwing: Pose = {
  root: { x: 18, sx: 1.1, sy: 0.9 },
  hip: { y: -4 },
  torso: -34,
  head: 22,
  'leg-near': -40,
  'foot-near': 20,
  'leg-far': 28,
  'foot-far': -28,
  'arm-far': 10,
  'arm-near': { angle: -92, x: 26 },
};
/**
 * Follow-through: the near arm swings on from -92 to -112 and the root returns to scale 1. It has
 * no rock entry, since the slot is at 0 while this pose is held.
 */
const thrown: Pose = { ...throwing, root: { x: 18, sx: 1, sy: 1 }, 'arm-far': -30, 'arm-near': { angle: -112, x: 22 } };

const bones: FigureSource['bones'] = {
  ...tribeBones(13, 20),
  head: ['torso', 0, 37],
  'arm-far': ['torso', 19, 29, 56],
  'arm-near': ['torso', -21, 29, -148],
  rock: ['hand-near', 0, -20, 150],
};

/**
 * The rock's slot falls to 0 at 0.57, stays there until 0.9 and is back at 1 by 0.94. That last
 * time is also the key with rock scale 0.4, so the next rock appears small.
 */
export default figure({
  base: twoLegged,
  pictures: 'stone',
  bones,
  slots: [...tribeBody, 'rock', tribeLimb('arm-near'), tribeLimb('hand-near'), 'head'],
  motions: {
    hit: withStartEvents(twoLegged.motions!.hit!, ENEMY_CRY),
    walk: gait({ length: 0.64, bounce: 5 }, bones),
    // Lifts the rock with both hands and throws it, then takes the next one from behind.
    attack_1: attackMotion({
      length: 1.15,
      at: 0.56,
      voice: 'playSound|enemy_base_whistling',
      keys: {
        0.12: { hip: { y: -8 }, torso: -10, 'arm-near': 14, 'arm-far': 40 },
        0.3: { ...lift, rock: { scale: 1.15 } },
        0.5: {
          ...lift,
          root: { x: -14, sx: 0.95, sy: 1.07 },
          torso: 32,
          'arm-near': { angle: -4, x: 0 },
          rock: { scale: 1.3 },
        },
        0.56: { ...throwing, rock: { scale: 1.35 } },
        0.64: thrown,
        0.78: thrown,
        0.94: { hip: { y: -8 }, torso: -10, 'arm-near': 60, rock: { scale: 0.4 } },
      },
      slots: {
        rock: [
          [0, 1],
          [0.56, 1],
          [0.57, 0],
          [0.9, 0],
          [0.94, 1],
        ],
      },
    }),
  },
});
