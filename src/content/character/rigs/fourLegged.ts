// Rig of four-legged figures. The legs are attached to the body, so they follow when it rears up.
import type { FigureSource, Motion, Slot } from '../../../engine/figure/FigureData';
import { entrances, hitMotion, hitStop, holdHitPose, landing, type Pose, shadow } from './common';

/**
 * Diagonal legs swing together: front near with back far, and the other two the opposite way. Each
 * foot turns back by half the angle of its leg, so `step(24)` gives 24 and -12 for one pair, -24
 * and 12 for the other. A negative angle swaps the pairs.
 */
const step = (angle: number): Pose => ({
  'leg-front-near': angle,
  'foot-front-near': -angle / 2,
  'leg-back-far': angle,
  'foot-back-far': -angle / 2,
  'leg-front-far': -angle,
  'foot-front-far': angle / 2,
  'leg-back-near': -angle,
  'foot-back-near': angle / 2,
});

/**
 * The torso rises twice in a cycle, between the two wide steps, while the tail swings to each side
 * once.
 */
function walk(length: number, stride: number, bounce: number): Motion {
  // All times are fractions of `length`, so a faster gait keeps its rhythm: 0.6 puts the keys at
  // 0, 0.15, 0.3 and 0.45, and 0.36 at 0, 0.09, 0.18 and 0.27.
  return {
    length,
    plays: 0,
    keys: {
      0: { ...step(stride), torso: { y: 0, angle: 2 }, head: -3 },
      [length / 4]: { torso: { y: bounce }, tail: 12 },
      [length / 2]: { ...step(-stride), torso: { y: 0, angle: -2 }, head: 4 },
      [(length * 3) / 4]: { torso: { y: bounce }, tail: -12 },
    },
  };
}

/** On its back, legs in the air. */
export const lying: Pose = { torso: { angle: 172, y: -6 }, ...step(10), head: 12, ground: { sx: 1.1 } };

/**
 * First pose of `hit`, `float` and `death`. A bone that is moved here stays moved until a later
 * key sets it again.
 */
const reeling: Pose = {
  root: { x: -12, sx: 0.88, sy: 1.07 },
  torso: { angle: 11, y: 3 },
  head: 22,
  tail: 30,
  'leg-front-near': 18,
  'leg-front-far': 24,
};
/**
 * Brings back root, head and tail after `reeling`. Spread it first in a key, so that entries after
 * it win, as `head: -20` does in `death`.
 */
const straight: Pose = { root: { x: 0, sx: 1, sy: 1 }, head: 0, tail: 0 };

/** Both legs of a side look the same. */
const leg = (end: 'back' | 'front', side: 'near' | 'far'): Slot[] => [
  { name: `leg-${end}-${side}`, picture: `leg-${side}` },
  { name: `foot-${end}-${side}`, picture: `foot-${side}` },
];

/**
 * Here the torso falls, not the root, and it comes to rest at -6, the height in `lying`. That is
 * why `landing` gets -6 as its ground: its key at 0.436 has the height -6 + 2 * 82 * 0.004 / 0.24,
 * about -3.3. `float` and `death` both end in `lying`, and `stand` starts from it.
 */
export const fourLegged: FigureSource = {
  bones: {
    ground: [null, 0, 0],
    root: [null, 0, 0],
  },
  slots: [
    shadow,
    'tail',
    ...leg('back', 'far'),
    ...leg('front', 'far'),
    'torso',
    ...leg('back', 'near'),
    ...leg('front', 'near'),
    'head',
  ],
  motions: {
    ...entrances,
    idle: {
      length: 1.3,
      plays: 0,
      fade: 0.12,
      keys: { 0.3: { tail: 14 }, 0.65: { torso: { y: -2 }, head: { angle: -5, y: -2 }, tail: -6 }, 0.9: { tail: 10 } },
    },
    walk: walk(0.6, 24, 4),
    run: walk(0.36, 34, 8),
    hit: hitMotion(reeling, { 0.16: { root: { x: -8, sx: 1.05, sy: 0.95 }, torso: 4, head: 10 } }),
    float: {
      length: 0.6,
      fade: 0,
      events: [hitStop, [0.44, 'playSound|bodyfall']],
      keys: {
        ...holdHitPose(reeling),
        0.2: { ...straight, torso: { angle: 80, y: 76 }, ...step(28), ground: { scale: 0.65 } },
        ...landing('torso', 76, 0.2, 0.44, -6),
        0.44: { ...lying, head: -8 },
        0.52: { torso: { angle: 176, y: 8 } },
        0.6: lying,
      },
    },
    // Collapses and rolls onto its back.
    death: {
      length: 1.2,
      fade: 0,
      events: [hitStop, [0.95, 'playSound|bodyfall']],
      keys: {
        ...holdHitPose(reeling),
        0.4: { ...straight, torso: { angle: -8, y: -14 }, head: -20, ...step(34) },
        0.62: { torso: { angle: 30, y: 10 }, head: 10, ...step(10) },
        0.95: lying,
        1.04: { torso: { angle: 178, y: 6 } },
        1.2: lying,
      },
    },
    stand: {
      length: 0.45,
      keys: {
        0: lying,
        0.2: { torso: { angle: 70, y: 14 }, ...step(-20) },
        0.34: { torso: { angle: -6, y: -5 }, head: -12 },
      },
    },
  },
};
