// Moss folk in a cage. He calls for help after the fight; three hits free him, and he dances.
import { figure, type Motion } from '../../../engine/figure/FigureData';
import { entrances, type Keys, type Pose, shadow } from '../rigs/common';
import { moss } from '../rigs/moss';

/**
 * The x position of each bar. The index makes the names `bar-0` to `bar-3` for bones and slots.
 * `apart` and the key at 0.3 in `prison_out` list the bars by hand, so a new bar has to be added
 * there too.
 */
const bars = [-55, -29, 29, 55];
const free = [[0, 0]] as const;
/**
 * The slots that `prison_idle` switches off with `free`. The lock isn't among them, because its
 * slot is hidden by default.
 */
const cage = ['back', 'floor', 'roof', ...bars.map((_, i) => `bar-${i}`)];

/**
 * One shake for four motion names. It moves the cage and not the root, so he stays where he is
 * however often he is hit.
 */
const shaken: Motion = {
  length: 0.34,
  fade: 0,
  events: [
    [0.03, 'playSound|hit_stick'],
    [0.06, 'checkPause'],
  ],
  keys: {
    0.06: { cage: { angle: 7, x: -5 }, hip: { y: 10 }, 'arm-near': 130, 'arm-far': 60 },
    0.15: { cage: { angle: -5, x: 3 } },
    0.24: { cage: 2 },
  },
  slots: { face: [[0, 'face-cry']] },
};

/** x at which he lands outside the cage: behind his back, where the hero doesn't hide him. */
const OUT = -145;
/**
 * `height` is measured from his standing level: 0 puts the hip at y -10, 26 at 16, and the -8 used
 * on landing dips it to -18. The shadow has no parent bone, so it needs the same x, and it is a
 * little smaller while he is in the air.
 */
const outside = (height: number, angle = 0): Pose => ({
  hip: { x: OUT, y: height - 10, angle },
  ground: { x: OUT, scale: height > 0 ? 0.42 : 0.5 },
});

/**
 * Also used in the last key of `prison_out`, where hip, shadow and arms match the first key of
 * `dance`, so that the dance can take over without a jump.
 */
const cheering: Pose = { 'arm-near': -62, 'arm-far': 30 };

/**
 * Four equal steps of 0.18 fill the length of 0.72: he lands leaning to one side, hops, lands
 * leaning to the other and hops again.
 */
const dance: Keys = {
  0: { ...outside(0, 6), ...cheering, sprout: 10 },
  0.18: outside(26),
  0.36: { ...outside(0, -6), 'arm-near': -40, 'arm-far': 52, sprout: -10 },
  0.54: outside(26),
};

/**
 * Where the pieces end up, with the left and right bars falling in opposite directions. By 0.7
 * they have faded to 0, so nobody sees them vanish when `prison_idle` hides them.
 */
const apart: Pose = {
  roof: { y: -120, x: 96, angle: -120 },
  'bar-0': 86,
  'bar-1': 80,
  'bar-2': -80,
  'bar-3': -86,
};

/**
 * `ground` and `hip` come after `moss.bones` to replace its entries. The hip hangs from the cage,
 * so he shakes along with it; `prison_out` therefore sets the cage's scale back to 1 at 0.3,
 * before he leaps clear at 0.38. The sad face and sprout are the default pictures, so both motions
 * in which he is free must name the happy ones. In `prison_off` the lock is hidden at 0.14 and its
 * last key repeats the dropped position, so it doesn't drift back up.
 */
export default figure({
  base: moss,
  bones: {
    ...moss.bones,
    ground: [null, 0, 0, 0, 1.5],
    cage: ['root', 0, 0],
    back: ['cage', 0, 0],
    floor: ['cage', 0, 0],
    roof: ['cage', 0, 146],
    lock: ['cage', 0, 30],
    hip: ['cage', -8, 32],
    ...Object.fromEntries(bars.map((x, i) => [`bar-${i}`, ['cage', x, 10] as const])),
  },
  slots: [
    shadow,
    { name: 'back', picture: 'cage/back' },
    'arm-far',
    'foot-far',
    'foot-near',
    'torso',
    'arm-near',
    'head',
    { name: 'face', picture: 'face-sad' },
    { name: 'sprout', picture: 'sprout-sad' },
    ...bars.map((_, i) => ({ name: `bar-${i}`, picture: 'cage/bar' })),
    { name: 'floor', picture: 'cage/floor' },
    { name: 'roof', picture: 'cage/roof' },
    // Only visible while he can't be freed yet.
    { name: 'lock', picture: 'cage/lock', hidden: true },
  ],
  motions: {
    ...entrances,
    prison_on: {
      length: 1.6,
      plays: 0,
      keys: { 0.4: { head: -5, hip: { y: -1 } }, 0.8: { head: 2, sprout: -8 }, 1.2: { head: 6, hip: { y: -1 } } },
      slots: { lock: [[0, 1]] },
    },
    // The lock falls off at the end of the fight.
    prison_off: {
      length: 0.3,
      fade: 0,
      keys: {
        0.04: { lock: { y: 8, angle: 14 } },
        0.08: { hip: { y: -4 }, head: 8 },
        0.14: { lock: { y: -60, angle: 70 } },
        0.18: { cage: { y: 10 }, hip: { y: 14 }, 'arm-near': -40, 'arm-far': 30, sprout: 20 },
        0.24: { cage: { y: 0, angle: 3 }, hip: { y: 0 } },
        0.3: { lock: { y: -60, angle: 70 } },
      },
      slots: {
        face: [[0.08, 'face']],
        lock: [
          [0, 1],
          [0.08, 1],
          [0.14, 0],
        ],
      },
    },
    prison_ground: {
      length: 0.8,
      plays: 0,
      keys: {
        0: { 'arm-near': -62, 'arm-far': 30, hip: { y: 0 } },
        0.2: { 'arm-near': -40, 'arm-far': 52, hip: { y: 12 }, sprout: 12 },
        0.4: { 'arm-near': -62, 'arm-far': 30, hip: { y: 0 }, cage: 1.5 },
        0.6: { 'arm-near': -40, 'arm-far': 52, hip: { y: 12 }, sprout: -12, cage: -1.5 },
      },
    },
    prison_hit: shaken,
    // A cage can't be launched; it only shakes.
    float_g: shaken,
    float_f: shaken,
    stand_up: shaken,
    // The roof flies off, the bars fall apart, and he jumps out.
    prison_out: {
      length: 0.72,
      fade: 0,
      events: [
        [0.08, 'checkPause'],
        [0.08, 'playSound|battlebox_break'],
        [0.3, 'playSound|ui_levelup'],
      ],
      keys: {
        0.08: { cage: { sx: 1.1, sy: 0.9 }, roof: { y: 0 } },
        0.2: { hip: { x: 0, y: -6 }, ground: { x: 0, scale: 1 } },
        0.3: {
          cage: { sx: 1, sy: 1 },
          roof: { y: 70, x: 26, angle: -40 },
          'bar-0': 24,
          'bar-1': 10,
          'bar-2': -10,
          'bar-3': -24,
        },
        0.38: { hip: { x: OUT / 2, y: 74, angle: 14 }, ground: { x: OUT / 2, scale: 0.4 }, ...cheering },
        0.56: outside(-8),
        0.62: apart,
        0.72: { ...outside(0, 6), ...apart, ...cheering },
      },
      slots: {
        back: [
          [0, 1],
          [0.12, 0],
        ],
        ...Object.fromEntries(
          ['floor', 'roof', ...bars.map((_, i) => `bar-${i}`)].map((name) => [
            name,
            [
              [0, 1],
              [0.5, 1],
              [0.7, 0],
            ] as const,
          ]),
        ),
        face: [[0, 'face']],
        sprout: [[0, 'sprout']],
      },
    },
    prison_idle: {
      length: 0.72,
      plays: 0,
      keys: dance,
      slots: { ...Object.fromEntries(cage.map((name) => [name, free])), face: [[0, 'face']], sprout: [[0, 'sprout']] },
    },
  },
});
