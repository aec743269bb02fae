/*
 * Builds a winged boss figure on the bird rig, with one attack that spits and one that flies up
 * and strikes downwards. Small helpers return partial poses for the wings and for the height in
 * the air, and the attack keys spread them together with head, jaw and leg angles. Walk, hit and
 * dead take the rig's motions and add the shared boss extras. Where partial poses name the same
 * bone, the one spread last wins.
 */
import { figure } from '../../../engine/figure/FigureData';
import { bird } from '../rigs/bird';
import { attackMotion, bossDeath, dust, type Pose, shadow, withDust, withStartEvents } from '../rigs/common';

/** Raises the wings by `angle` degrees, and stretches them by `sx`. */
const spread = (angle: number, sx: number): Pose => ({
  'wing-near': { angle: -angle, sx },
  'wing-far': { angle, sx },
});
/**
 * The base for the four gargling keys of `attack_1`. Each adds its own head and jaw: the jaw goes
 * -6, -24, -8, -26 while the head rocks between 24 and 38, which makes two gulps before the spit.
 */
const gulp: Pose = { root: { x: -8, sx: 1, sy: 1 }, body: { y: -6, angle: 7 }, ...spread(20, 1) };
/**
 * Lifts the body, not the root, to height `y` and lets the legs dangle. The shadow doesn't follow
 * by itself, so the keys shrink it by hand: 0.9 at height 34, 0.8 at 66 and 0.72 at 98.
 */
const beat = (y: number): Pose => ({ root: { sx: 1, sy: 1 }, body: { y }, 'leg-near': 20, 'leg-far': 28 });

/**
 * Legs and torso both hang from `body`, so its y carries the whole bird. In `attack_2` the first
 * downstroke, wings from 86 to -20, lifts him from 34 to 66, and he sinks to 62 while they go up
 * again. At 1.06 the wings snap down from 106 to -30, at the same time as `at` and the ground
 * shake. The key at 1.46 must return both the body to 0 and the shadow to 1, since the flight
 * changed both.
 */
export default figure({
  base: bird,
  pictures: 'crow',
  bones: {
    ground: [null, 0, 0, 0, 2.2],
    dust: [null, 0, 0, 0, 1],
    torso: ['body', 0, 50],
    tail: ['torso', -50, 10],
    'wing-near': ['torso', -50, 116],
    'wing-far': ['torso', 58, 116],
    head: ['torso', 14, 126],
    beak: ['head', 0, 0],
    jaw: ['head', 27, 16],
    crown: ['head', 2, 86, 8],
    'leg-near': ['body', -30, 42],
    'leg-far': ['body', 36, 42],
  },
  slots: [
    shadow,
    'tail',
    'wing-far',
    'leg-far',
    'leg-near',
    'torso',
    'wing-near',
    'head',
    'jaw',
    'beak',
    'crown',
    dust,
  ],
  motions: {
    walk: withDust(bird.motions!.walk!),
    hit: withStartEvents(bird.motions!.hit!, 'tryRoarSound|0|boss_sound_7'),
    dead: bossDeath(bird.motions!.dead!),
    // Gargles and spits poison at the hero.
    attack_1: attackMotion({
      length: 1.4,
      at: 0.84,
      voice: 'playSound|boss_sound_8',
      more: [[0.2, 'playSound|ui_bubbles']],
      keys: {
        0.16: { ...gulp, head: { angle: 24, y: 4 }, jaw: -6 },
        0.34: { ...gulp, head: { angle: 36, y: 10 }, jaw: -24 },
        0.46: { ...gulp, head: { angle: 28, y: 6 }, jaw: -8 },
        0.58: { ...gulp, head: { angle: 38, y: 12 }, jaw: -26, crown: 6 },
        0.78: {
          root: { x: -26, sx: 0.94, sy: 1.08 },
          body: { y: -6, angle: 14 },
          head: { angle: 44, x: -20, y: 10 },
          jaw: -4,
          ...spread(70, 1.3),
        },
        0.84: {
          root: { x: 30, sx: 1.12, sy: 0.9 },
          body: { y: 0, angle: -16 },
          head: { angle: -14, x: 34, y: -14 },
          jaw: -38,
          crown: -10,
          ...spread(-24, 1),
          tail: -24,
        },
        0.92: { root: { x: 28, sx: 1, sy: 1 }, body: { y: 0, angle: -14 }, jaw: -32 },
        1.08: {
          root: { x: 26, sx: 1, sy: 1 },
          body: { y: -4, angle: -11 },
          head: { angle: -10, x: 26, y: -10 },
          jaw: -26,
          ...spread(-14, 1),
        },
      },
    }),
    // Beats his wings, and calls feathered balls that fall from the sky.
    attack_2: attackMotion({
      length: 1.7,
      at: 1.06,
      voice: 'playSound|boss_sound_9',
      more: [
        [0.3, 'playSound|enemy_base_whistling'],
        [0.68, 'playSound|enemy_base_whistling'],
        [1.06, 'shakeGround|-8'],
      ],
      keys: {
        0.16: { root: { sx: 1.1, sy: 0.88 }, body: { y: -6 }, ...spread(-14, 1), head: -10 },
        0.36: { ...beat(34), ...spread(86, 1.45), ground: { scale: 0.9 } },
        0.52: { ...beat(66), ...spread(-20, 1.1), ground: { scale: 0.8 } },
        0.72: { ...beat(62), ...spread(90, 1.5), head: 16 },
        0.84: { ...beat(84), ...spread(60, 1.3), head: 20 },
        0.98: {
          root: { sx: 0.94, sy: 1.08 },
          body: { y: 98, angle: 8 },
          ...spread(106, 1.6),
          head: 34,
          jaw: -10,
          'leg-near': 30,
          'leg-far': 40,
          ground: { scale: 0.72 },
        },
        1.06: {
          root: { sx: 1.1, sy: 0.94 },
          body: { y: 56, angle: -12 },
          ...spread(-30, 1.3),
          head: -14,
          jaw: -38,
          'leg-near': -6,
          'leg-far': 6,
        },
        1.24: {
          root: { sx: 1, sy: 1 },
          body: { y: 52, angle: -7 },
          ...spread(-14, 1.1),
          head: -8,
          jaw: -30,
          'leg-near': 0,
          'leg-far': 6,
        },
        1.46: { body: { y: 0 }, ...spread(46, 1.2), 'leg-near': 0, 'leg-far': 0, ground: { scale: 1 } },
        1.54: { root: { sx: 1.08, sy: 0.9 }, body: { y: -4 }, ...spread(8, 1) },
      },
    }),
  },
});
