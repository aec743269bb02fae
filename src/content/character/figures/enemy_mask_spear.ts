/*
 * Describes a masked spearman with a standing thrust and a charge. Both attacks draw on the same
 * poses, `back`, `thrust` and `spent`, and differ in timing, events and leg work. The `bones`
 * table serves both `gait` and `figure`, so a change to it reaches the walk as well.
 */
import { type FigureSource, figure } from '../../../engine/figure/FigureData';
import { attackMotion, ENEMY_CRY, ENEMY_SHOUT, type Pose, withStartEvents } from '../rigs/common';
import { tribeBody, tribeBones, tribeLimb } from '../rigs/tribe';
import { gait, twoLegged } from '../rigs/twoLegged';

/**
 * Holds no arm or weapon angles, because each wind-up key sets its own.
 */
const back: Pose = {
  root: { x: -12, sx: 1.05, sy: 0.93 },
  hip: { y: -3 },
  torso: 20,
  head: -14,
  'leg-near': -2,
  'leg-far': 10,
  'arm-far': 20,
};
/**
 * Common body of `thrust` and `spent`, so an edit here changes both attacks.
 */
const forward: Pose = {
  root: { x: 18, sx: 1.08, sy: 0.93 },
  hip: { y: -6 },
  torso: -26,
  head: 20,
  'leg-near': -40,
  'foot-near': 20,
  'leg-far': 28,
  'foot-far': -28,
  'arm-far': -96,
};
/** Spear thrust forward and stretched. */
const thrust: Pose = { ...forward, 'arm-near': 188, weapon: { angle: -180, sy: 1.2 } };
/**
 * Same reach as `thrust` with the stretch taken out. Arm and weapon angles nearly cancel, 182 -
 * 180 = 2, so the spear stays almost level with its wind-up while the arm swings round.
 */
const spent: Pose = {
  ...forward,
  root: { x: 18, sx: 1, sy: 1 },
  'arm-near': 182,
  weapon: { angle: -180, sy: 1 },
};

/**
 * `thrust` hangs from the root, so the spear's own turning does not move it.
 */
const bones: FigureSource['bones'] = {
  ...tribeBones(11, 24),
  head: ['torso', 2, 36],
  'arm-far': ['torso', 15, 30, 82],
  'arm-near': ['torso', -16, 30, -128],
  weapon: ['hand-near', 0, 0, 58],
  thrust: ['root', 74, 27],
};

/**
 * `{ ...thrust, thrust: { x: 30 } }` uses one name twice: the spread is the pose, the key is the
 * bone. The charge swaps the legs at 0.68 (20 and -30) and returns to the pose's -40 and 28 at
 * 0.78, which reads as one running step. Its dash event at 0.56 falls between the last wind-up key
 * at 0.54 and the thrust at 0.6.
 */
export default figure({
  base: twoLegged,
  pictures: 'spear',
  bones,
  slots: [
    ...tribeBody,
    tribeLimb('arm-near'),
    'weapon',
    tribeLimb('hand-near'),
    'head',
    { name: 'thrust', hidden: true },
  ],
  motions: {
    walk: gait({ length: 0.52 }, bones),
    hit: withStartEvents(twoLegged.motions!.hit!, ENEMY_CRY),
    // Thrust.
    attack_1: attackMotion({
      length: 0.95,
      at: 0.51,
      tip: 'enemy_club_attack_5_tip',
      voice: ENEMY_SHOUT,
      keys: {
        0.16: { ...back, 'arm-near': 20, weapon: 0 },
        0.46: { ...back, root: { x: -16, sx: 1.08, sy: 0.9 }, 'arm-near': 30, weapon: -8 },
        0.51: { ...thrust, thrust: { x: 30 } },
        0.58: { ...spent, thrust: { x: 54 } },
        0.7: spent,
      },
      slots: {
        thrust: [
          [0.46, 0],
          [0.51, 1],
          [0.62, 0],
        ],
      },
    }),
    // Charge from a distance, spear first.
    attack_2: attackMotion({
      length: 1.35,
      at: 0.78,
      tip: 'enemy_club_attack_7_tip',
      voice: 'playSound|enemy_base_whistling',
      more: [[0.56, 'skillDash|0.26|155']],
      keys: {
        0.16: { ...back, hip: { y: -8 }, 'arm-near': 30, weapon: -12 },
        0.54: { ...back, root: { x: -18, sx: 1.1, sy: 0.88 }, hip: { y: -9 }, 'arm-near': 34, weapon: -16 },
        0.6: { ...thrust, thrust: { x: 20 } },
        0.68: { ...thrust, 'leg-near': 20, 'leg-far': -30 },
        0.78: { ...thrust, thrust: { x: 40, sx: 1.3 } },
        0.86: spent,
        1.02: spent,
      },
      slots: {
        thrust: [
          [0.56, 0],
          [0.6, 0.8],
          [0.8, 1],
          [0.92, 0],
        ],
      },
    }),
  },
});
