/*
 * Describes a two-legged boxer whose near arm stretches when it punches. The poses run from `back`
 * through `punch` to `spent`, and `attackMotion` places them in time. The `bones` table is a
 * constant because both `gait` and `figure` need it, and the walk has to be computed for the same
 * skeleton that is drawn.
 */
import { type FigureSource, figure } from '../../../engine/figure/FigureData';
import { attackMotion, ENEMY_CRY, ENEMY_SHOUT, type Pose, shadow, withStartEvents } from '../rigs/common';
import { gait, twoLegged } from '../rigs/twoLegged';

/** Near fist drawn far back, the other one aiming. */
const back: Pose = {
  root: { x: -12, sx: 1.06, sy: 0.92 },
  torso: 24,
  head: -18,
  'leg-near': 4,
  'leg-far': 10,
  'arm-far': 24,
  'arm-near': { angle: -44, sy: 1 },
  'fore-near': { angle: 56, sy: 1 },
  'hand-near': { scale: 1.25 },
};
/** Punch with an arm that stretches like rubber. */
const punch: Pose = {
  root: { x: 16, sx: 1.08, sy: 0.94 },
  torso: -22,
  head: 14,
  'leg-near': -36,
  'foot-near': 22,
  'leg-far': 24,
  'foot-far': -24,
  'arm-far': -30,
  'fore-far': 70,
  'arm-near': { angle: 162, x: 22, sy: 1.5 },
  'fore-near': { angle: 98, sy: 1.6 },
  'hand-near': { sx: 1.5, sy: 0.66 },
};
/**
 * Keeps the legs, torso and far arm of `punch` and relaxes only the stretch: the upper arm goes
 * from sy 1.5 to 1.2, the forearm from 1.6 to 1.2.
 */
const spent: Pose = {
  ...punch,
  root: { x: 16, sx: 1, sy: 1 },
  'arm-near': { angle: 158, x: 20, sy: 1.2 },
  'fore-near': { angle: 98, sy: 1.2 },
  'hand-near': { sx: 1.15, sy: 0.8 },
};

/**
 * `thrust` hangs from the root and not from the hand, so the stretched arm does not carry it
 * along.
 */
const bones: FigureSource['bones'] = {
  hip: ['root', 0, 34],
  torso: ['hip', 0, 4, -4],
  head: ['torso', 0, 38, 4],
  'arm-far': ['torso', 18, 28, 52],
  'fore-far': ['arm-far', 0, -16, 46],
  'hand-far': ['fore-far', 0, -26],
  'arm-near': ['torso', -24, 24, -46],
  'fore-near': ['arm-near', 0, -16, -98],
  'hand-near': ['fore-near', 0, -24],
  'leg-far': ['hip', 16, 0, 18],
  'foot-far': ['leg-far', 0, -23, -18],
  'leg-near': ['hip', -16, 0, -22],
  'foot-near': ['leg-near', 0, -24, 22],
  thrust: ['root', 50, 62],
};

/**
 * The wind-up deepens over three keys, the torso going 24, 27, 30 and the root x -12, -14, -17,
 * before the punch lands on the same 0.51 as `at`. The thrust slot rises from 0 at 0.47 to 1 at
 * 0.51 and is gone by 0.6, while its bone slides from 30 to 54. The key at 0.8 returns both arm
 * parts to sy 1. Upper arm and forearm share one picture.
 */
export default figure({
  base: twoLegged,
  pictures: 'boxer',
  bones,
  slots: [
    shadow,
    { name: 'arm-far' },
    { name: 'fore-far', picture: 'arm-far' },
    { name: 'hand-far', picture: 'glove' },
    'leg-far',
    'foot-far',
    'leg-near',
    'foot-near',
    'torso',
    'head',
    { name: 'thrust', picture: 'spear/thrust', hidden: true },
    { name: 'arm-near' },
    { name: 'fore-near', picture: 'arm-near' },
    { name: 'hand-near', picture: 'glove' },
  ],
  motions: {
    walk: gait({ length: 0.46, stride: 1.2, lean: 8, bounce: 6 }, bones),
    hit: withStartEvents(twoLegged.motions!.hit!, ENEMY_CRY),
    attack_1: attackMotion({
      length: 0.95,
      at: 0.51,
      tip: 'enemy_club_attack_5_tip',
      voice: ENEMY_SHOUT,
      more: [[0.46, 'moveCharacter|90|30']],
      keys: {
        0.16: back,
        0.34: { ...back, root: { x: -14, sx: 1.08, sy: 0.9 }, torso: 27 },
        0.46: { ...back, root: { x: -17, sx: 1.1, sy: 0.88 }, torso: 30, 'hand-near': { scale: 1.35 } },
        0.51: { ...punch, thrust: { x: 30 } },
        0.58: { ...spent, thrust: { x: 54 } },
        0.68: spent,
        0.8: { torso: 4, 'arm-near': { angle: 60, x: 4, sy: 1 }, 'fore-near': { angle: -10, sy: 1 } },
      },
      slots: {
        thrust: [
          [0.47, 0],
          [0.51, 1],
          [0.6, 0],
        ],
      },
    }),
  },
});
