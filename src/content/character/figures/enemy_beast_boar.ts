/*
 * Describes the boar as data: its own bones and two motions, laid over the `fourLegged` rig. The
 * attack is built from named poses that are spread into keys by time. A spread copies whole bone
 * entries, so a bone named after the spread replaces the pose's entry and is not blended with it.
 * `attackMotion` turns keys and event times into the motion, and `figure` takes the finished
 * table.
 */
import { figure } from '../../../engine/figure/FigureData';
import { attackMotion, type Pose, withStartEvents } from '../rigs/common';
import { fourLegged } from '../rigs/fourLegged';

/** Leaning back on the hind legs, head low. */
const bracing: Pose = {
  root: { x: -14, sx: 0.92, sy: 1.04 },
  torso: { angle: -7, y: -7 },
  head: { angle: -20, y: -8 },
  'leg-back-near': -14,
  'leg-back-far': -18,
  'leg-front-near': 10,
};
/**
 * Overrides the near front leg of `bracing`, 10 becoming 44, and bends its foot. The attack
 * alternates it with keys at -24, so one paw stroke sweeps 68.
 */
const scrape: Pose = { ...bracing, 'leg-front-near': 44, 'foot-front-near': -36 };
/** Stretched from tail to snout. */
const rush: Pose = {
  root: { x: 18, sx: 1.2, sy: 0.88 },
  torso: { angle: -4, y: 8 },
  head: -24,
  'leg-front-near': 56,
  'leg-front-far': 60,
  'leg-back-near': -56,
  'leg-back-far': -52,
  tail: 30,
};
/** Tusks and front legs up. */
const toss: Pose = {
  root: { x: 26, sx: 0.98, sy: 1.06 },
  torso: { angle: 20, y: 10 },
  head: { angle: 34, y: 4 },
  'leg-front-near': 40,
  'leg-front-far': 48,
  'leg-back-near': -26,
  'leg-back-far': -22,
  tail: -20,
};

/**
 * The keys at 0.24 and 0.44 set the front foot to 0 by hand, because `bracing` has no entry for
 * it. The move event at 0.52 comes just before `rush` at 0.58, and `at` 0.6 lies between `rush`
 * and `toss` at 0.63, so shift these times together.
 */
export default figure({
  base: fourLegged,
  pictures: 'boar',
  bones: {
    ground: [null, 0, 0, 0, 1.5],
    torso: ['root', -10, 58],
    head: ['torso', 46, 2],
    tail: ['torso', -56, 6],
    'leg-back-far': ['torso', -18, -28, 16],
    'foot-back-far': ['leg-back-far', 0, -22, -16],
    'leg-front-far': ['torso', 46, -28, 16],
    'foot-front-far': ['leg-front-far', 0, -22, -16],
    'leg-back-near': ['torso', -38, -28, -14],
    'foot-back-near': ['leg-back-near', 0, -22, 14],
    'leg-front-near': ['torso', 26, -28, -14],
    'foot-front-near': ['leg-front-near', 0, -22, 14],
  },
  motions: {
    hit: withStartEvents(fourLegged.motions!.hit!, 'tryRoarSound|40|enemy_dog_attack_2'),
    // Paws the ground, rams with a lowered head, and tosses it up.
    attack_1: attackMotion({
      length: 1.1,
      at: 0.6,
      tip: 'enemy_club_attack_5_tip',
      voice: 'playSound|enemy_dog_attack_1',
      more: [[0.52, 'moveCharacter|130|90']],
      keys: {
        0.14: scrape,
        0.24: { ...bracing, 'leg-front-near': -24, 'foot-front-near': 0 },
        0.34: scrape,
        0.44: { ...bracing, 'leg-front-near': -24, 'foot-front-near': 0 },
        0.53: { ...bracing, root: { x: -22, sx: 0.86, sy: 1.08 }, tail: 30 },
        0.58: rush,
        0.63: toss,
        0.76: toss,
        0.9: { root: { x: 16, sx: 1.06, sy: 0.94 }, torso: { angle: -2, y: -4 }, head: -6 },
      },
    }),
  },
});
