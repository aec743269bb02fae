/*
 * Builds a boss figure on the two-legged rig that fights with its fists, by charging and by
 * leaping off the screen. The rig's helpers make the walk and the falls, while the attacks are
 * keyed by hand from shared poses. `raised`, `slammed` and `spent` follow each other in the ground
 * slam and in both jumps; `crouched` comes before the charge and each take-off. During a jump the
 * body and the shadow are keyed separately, because the shadow has to stay behind and mark the
 * landing.
 */
import { figure } from '../../../engine/figure/FigureData';
import {
  attackMotion,
  bossDeath,
  dust,
  type Pose,
  shadow,
  withDust,
  withLength,
  withStartEvents,
} from '../rigs/common';
import { falls, gait, twoLegged } from '../rigs/twoLegged';

/**
 * The rig makes the three falling motions from one number and one arm pose. `float` and `stand`
 * are used as they come; `dead` is first set to a length of 1.2 and then goes through `bossDeath`.
 */
const { float, stand, dead } = falls(47, { 'arm-near': 24, 'fore-near': -20, 'arm-far': 20, 'fore-far': 10 });

/** Both fists above the head. */
const raised: Pose = {
  root: { x: -18, y: 0, sx: 0.95, sy: 1.06 },
  torso: 16,
  head: -4,
  'arm-near': { angle: 186, x: 0, y: 16 },
  'fore-near': 0,
  'arm-far': { angle: 146, y: 16 },
  'fore-far': 20,
};
/**
 * The torso swings from 16 in `raised` to -30 here, and the near arm moves to x 56, which is why
 * `raised` states x 0. The pose has no ground entry, so the jumps add `scale: 1` to bring the
 * shadow back to full size on landing.
 */
const slammed: Pose = {
  root: { x: 28, y: 0, sx: 1.13, sy: 0.86 },
  hip: { y: -8 },
  torso: -30,
  head: 20,
  'leg-near': -30,
  'leg-far': 10,
  'arm-near': { angle: 82, x: 56, y: 0 },
  'fore-near': -8,
  'arm-far': { angle: 56, y: 0 },
  'fore-far': 6,
};
/** The fists stay on the ground. */
const spent: Pose = { ...slammed, root: { x: 28, y: 0, sx: 1, sy: 1 } };
/**
 * Gathers strength before a leap or a charge. In `attack_2` a copy with a new root pulls him back
 * to x -30 at 0.58, just before the dash event at 0.6.
 */
const crouched: Pose = {
  root: { x: 0, y: 0, sx: 1.08, sy: 0.88 },
  hip: { y: -14 },
  torso: -16,
  head: 12,
  'arm-near': -26,
  'arm-far': -20,
  'fore-near': 30,
  'fore-far': 30,
};
/** Outside any screen. The growing shadow shows where he will land. */
const offScreen = { root: { x: 0, y: 1300, sx: 0.94, sy: 1.08 }, ground: { scale: 0.3 } };

/**
 * One key at time 0, so the face roars for the whole motion. `as const` keeps it a tuple instead
 * of a loose array of strings and numbers. Four motions share it.
 */
const roar = [[0, 'face-roar']] as const;

/**
 * In the jumps `offScreen` must be spread after `raised`, so that its root at y 1300 wins; the
 * other way round he would stay on the ground. He hangs there until 0.12 before the landing, while
 * the shadow grows from 0.3 to 0.9. `at`, the slam key, the shake, the effect and `removeRangeTip`
 * share the landing time, 1.66 or 1.28. The range mark shows for 0.88 in both, from 0.78 or from
 * 0.4. In `death`, the `slots` after the spread replace any that `bossDeath` returns.
 */
export default figure({
  base: twoLegged,
  pictures: 'ape',
  bones: {
    ground: [null, 0, 0, 0, 2.2],
    dust: [null, 0, 0, 0, 1.1],
    hip: ['root', 0, 46],
    torso: ['hip', 0, 4],
    head: ['torso', 16, 116],
    face: ['head', 0, 0],
    crown: ['head', 4, 86, 4],
    'arm-near': ['torso', -72, 98, -10],
    'fore-near': ['arm-near', 0, -56, 22],
    'fist-near': ['fore-near', 0, -54],
    'arm-far': ['torso', 74, 98, 6],
    'fore-far': ['arm-far', 0, -54, 16],
    'fist-far': ['fore-far', 0, -50],
    'leg-near': ['hip', -36, 0],
    'leg-far': ['hip', 34, 0],
  },
  slots: [
    shadow,
    'arm-far',
    'fist-far',
    'fore-far',
    'leg-far',
    'leg-near',
    'torso',
    'head',
    'face',
    { name: 'crown', picture: 'crow/crown' },
    'arm-near',
    'fist-near',
    'fore-near',
    dust,
  ],
  motions: {
    walk: withDust(gait({ length: 0.62, stride: 0.9, lean: 10, bounce: 8 })),
    hit: withStartEvents(twoLegged.motions!.hit!, 'tryRoarSound|0|boss_sound_5'),
    float: float!,
    stand: stand!,
    death: { ...bossDeath(withLength(dead!, 1.2)), slots: { face: roar } },
    // Slams both fists down in front of him.
    attack_1: attackMotion({
      length: 1.34,
      at: 0.75,
      tip: 'boss_titan_attack_2_tip',
      voice: 'playSound|boss_sound_4',
      sound: 'boss_zadi2',
      more: [[0.75, 'addBattleEffect|battle_effect_zadi|170|0|1.2']],
      keys: {
        0.16: raised,
        0.68: { ...raised, root: { x: -26, y: 8, sx: 0.92, sy: 1.1 } },
        0.75: slammed,
        0.82: spent,
        1.02: spent,
      },
      slots: { face: roar },
    }),
    // Charges on all fours, shoulder first.
    attack_2: attackMotion({
      length: 1.5,
      at: 0.86,
      tip: 'enemy_ram_attack_1_tip',
      voice: 'playSound|boss_sound_5',
      more: [[0.6, 'skillDash|0.4|420']],
      keys: {
        0.16: crouched,
        0.58: { ...crouched, root: { x: -30, y: 0, sx: 0.94, sy: 0.96 } },
        0.68: {
          root: { x: 10, y: 18 },
          torso: -38,
          head: 28,
          'leg-near': 40,
          'leg-far': 46,
          'arm-near': 70,
          'arm-far': 64,
        },
        0.78: {
          root: { x: 10, y: 4 },
          torso: -30,
          head: 22,
          'leg-near': -34,
          'leg-far': -26,
          'arm-near': -30,
          'arm-far': -24,
        },
        0.88: {
          root: { x: 20, y: 18 },
          torso: -38,
          head: 28,
          'leg-near': 40,
          'leg-far': 46,
          'arm-near': 96,
          'fore-near': -10,
          'arm-far': 40,
        },
        1.1: {
          root: { x: 16, y: 0 },
          hip: { y: -10 },
          torso: -22,
          head: 16,
          'leg-near': -20,
          'arm-near': 60,
          'arm-far': 30,
        },
      },
    }),
    // Drums on his chest, jumps off the screen, and lands on the hero's position.
    attack_3_1: attackMotion({
      length: 2.06,
      at: 1.66,
      voice: 'playSound|boss_sound_6',
      sound: 'boss_zadi3',
      more: [
        [0.54, 'playSound|boss_jump'],
        [0.56, 'moveToTarget|0|0|200'],
        [0.78, 'addRangeTip|skilleffect_dynamite_tip'],
        [1.66, 'removeRangeTip'],
        [1.66, 'shakeGround|-15'],
        [1.66, 'addBattleEffect|battle_effect_zadi|0|0|1.8'],
      ],
      keys: {
        0.12: { torso: 6, 'arm-near': 60, 'fore-near': 66, 'arm-far': -20, 'fore-far': -70 },
        0.22: { torso: 4, 'arm-near': 30, 'fore-near': 60, 'arm-far': -36, 'fore-far': -96 },
        0.32: { torso: 6, 'arm-near': 60, 'fore-near': 66, 'arm-far': -20, 'fore-far': -70 },
        0.42: { torso: 4, 'arm-near': 30, 'fore-near': 60, 'arm-far': -36, 'fore-far': -96 },
        0.52: crouched,
        0.74: { ...raised, ...offScreen },
        1.54: { ...raised, ...offScreen, ground: { scale: 0.9 } },
        1.66: { ...slammed, ground: { scale: 1 } },
        1.74: spent,
        1.88: spent,
      },
      slots: { face: roar },
    }),
    // The same jump again, without the drumming.
    attack_3_2: attackMotion({
      length: 1.88,
      at: 1.28,
      voice: 'playSound|boss_sound_5',
      sound: 'boss_zadi3',
      more: [
        [0.14, 'playSound|boss_jump'],
        [0.18, 'moveToTarget|0|0|200'],
        [0.4, 'addRangeTip|skilleffect_dynamite_tip'],
        [1.28, 'removeRangeTip'],
        [1.28, 'shakeGround|-15'],
        [1.28, 'addBattleEffect|battle_effect_zadi|0|0|1.8'],
      ],
      keys: {
        0.12: crouched,
        0.34: { ...raised, ...offScreen },
        1.16: { ...raised, ...offScreen, ground: { scale: 0.9 } },
        1.28: { ...slammed, ground: { scale: 1 } },
        1.36: spent,
        1.6: spent,
      },
      slots: { face: roar },
    }),
  },
});
