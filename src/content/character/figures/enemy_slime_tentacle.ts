/*
 * Describes a slime with two tentacles on top of the `blob` rig. Inherited motions are kept and
 * extended: `mergeKeys` adds tentacle movement to idle and walk, and the hurt face is laid over
 * hit and float. Only the attack is written out in full.
 */
import { figure } from '../../../engine/figure/FigureData';
import { blob } from '../rigs/blob';
import { attackMotion, mergeKeys, shadow, withStartEvents } from '../rigs/common';

/**
 * The exclamation marks only quiet the type checker. A missing idle or walk would throw on load,
 * but a missing float would spread to nothing.
 */
const { idle, walk, hit, float } = blob.motions!;
/**
 * Spread last, so it replaces the whole `slots` of the motion. `as const` keeps the pair a tuple
 * of time and picture.
 */
const hurt = { slots: { face: [[0, 'face-hurt']] } } as const;

/**
 * Body and far tentacle swing together, from 10 and 46 at 0.47 to -10 and -52 at 0.55, the time
 * given as `at`.
 */
export default figure({
  base: blob,
  pictures: 'slime',
  bones: {
    ground: [null, 0, 0, 0, 1.25],
    'tentacle-far': ['body', 36, 26],
    'tentacle-near': ['body', -34, 24],
    torso: ['body', 0, 0],
    face: ['body', 0, 0],
  },
  slots: [shadow, 'tentacle-far', 'tentacle-near', 'torso', 'face'],
  motions: {
    idle: { ...idle!, keys: mergeKeys(idle!.keys!, { 0.3: { 'tentacle-far': -7 }, 0.6: { 'tentacle-near': 8 } }) },
    walk: { ...walk!, keys: mergeKeys(walk!.keys!, { 0.3: { 'tentacle-far': 16, 'tentacle-near': -16 } }) },
    hit: { ...withStartEvents(hit!, 'tryRoarSound|60|voice_hit_enemy_1_3'), ...hurt },
    float: { ...float!, ...hurt },
    // Swings the front tentacle back, and slaps it down in front.
    attack_1: attackMotion({
      length: 1.03,
      at: 0.55,
      tip: 'enemy_club_attack_5_tip',
      voice: 'playSound|ui_bubbles',
      keys: {
        0.16: {
          body: { sx: 1.1, sy: 0.88, angle: 6 },
          'tentacle-far': { angle: 34, scale: 1.1 },
          'tentacle-near': -14,
        },
        0.47: {
          body: { sx: 0.88, sy: 1.14, angle: 10 },
          'tentacle-far': { angle: 46, scale: 1.3 },
          'tentacle-near': -20,
        },
        0.55: {
          root: { x: 14 },
          body: { sx: 1.12, sy: 0.86, angle: -10 },
          'tentacle-far': { angle: -52, scale: 1.75 },
          'tentacle-near': 26,
        },
        0.69: {
          root: { x: 12 },
          body: { sx: 1.06, sy: 0.92, angle: -8 },
          'tentacle-far': { angle: -56, scale: 1.6 },
          'tentacle-near': 20,
        },
      },
    }),
  },
});
