// Poses of the hero, and the white trails of her sword. Values that a pose leaves out continue from the previous pose.
import type { Motion } from '../../../engine/figure/FigureData';
import type { Keys, Pose } from './common';

/** A long step forward. */
export const lunge: Pose = {
  root: { x: 14, y: 0, sx: 1.06, sy: 0.95 },
  hip: { y: -10 },
  torso: -18,
  cape: -28,
  head: 12,
  'leg-far': 40,
  'foot-far': -40,
  'leg-near': -56,
  'foot-near': 36,
  'arm-near': -44,
  'fore-near': 26,
};

/** Weight on the back leg. The sword is raised beside the hood, which would otherwise cover it. */
export const drawn: Pose = {
  root: { x: -9, y: 0, sx: 0.96, sy: 1.05 },
  hip: { y: -6 },
  torso: 20,
  cape: 14,
  head: -12,
  'leg-near': 10,
  'leg-far': 24,
  'foot-far': -20,
  'arm-near': 30,
  'arm-far': 66,
  'fore-far': -14,
  weapon1: -30,
};

/** Bent over the sword, which is held low and far back. */
export const coiled: Pose = {
  root: { x: -8, y: 0, sx: 1.05, sy: 0.93 },
  hip: { y: -10 },
  torso: -24,
  cape: -14,
  head: 14,
  'leg-near': -22,
  'foot-near': 18,
  'leg-far': 30,
  'foot-far': -26,
  'arm-near': 40,
  'arm-far': -96,
  'fore-far': 10,
  weapon1: -60,
};

/** Stretched upwards after a cut from below. */
export const risen: Pose = {
  root: { x: 14, y: 0, sx: 0.95, sy: 1.07 },
  hip: { y: 4 },
  torso: 8,
  cape: -30,
  head: 4,
  'leg-far': 24,
  'foot-far': -20,
  'leg-near': -34,
  'foot-near': 6,
  'arm-near': -50,
  'fore-near': 20,
  'arm-far': 92,
  'fore-far': -24,
  weapon1: { angle: -50, sy: 1 },
};

/** Middle of a cut; the blade is stretched. */
export const cut: Pose = { ...lunge, 'arm-far': 60, 'fore-far': -24, weapon1: { angle: -60, sy: 1.25 } };
export const scooped: Pose = { ...lunge, 'arm-far': 40, 'fore-far': -20, weapon1: { angle: -40, sy: 1.25 } };
export const cutThrough: Pose = { ...lunge, 'arm-far': 4, 'fore-far': -20, weapon1: { angle: -58, sy: 1 } };

/** High in the air, knees drawn up, both hands above the head. */
export const leap: Pose = {
  ...drawn,
  root: { x: 10, y: 84, sx: 0.95, sy: 1.07 },
  torso: 20,
  'leg-near': 54,
  'foot-near': -30,
  'leg-far': 70,
  'foot-far': -40,
  'arm-near': 150,
  'fore-near': 30,
};
/** The sword hits the ground, and the knees give way. */
export const smash: Pose = {
  ...cut,
  root: { x: 24, y: 0, sx: 1.14, sy: 0.86 },
  hip: { y: -14 },
  torso: -34,
  'arm-far': 34,
  'arm-near': 50,
};
export const smashed: Pose = { ...smash, root: { x: 24, y: 0, sx: 1, sy: 1 }, weapon1: { angle: -60, sy: 1 } };

/** Flat above the ground, everything else trailing behind. */
export const dash: Pose = {
  hip: { y: -14 },
  torso: -40,
  cape: -56,
  'hair-back': -16,
  head: 26,
  'leg-far': 62,
  'foot-far': -50,
  'leg-near': -66,
  'foot-near': 30,
  'arm-near': -70,
  'arm-far': -110,
  'fore-far': 10,
  weapon1: -70,
};

export const raised: Pose = {
  hip: { y: 2 },
  torso: 6,
  cape: -18,
  head: 8,
  'arm-near': -20,
  'arm-far': 82,
  'fore-far': -10,
  weapon1: -44,
};

/** Effect of a landing. */
export const DUST = 'battle_effect_zadi';

export interface Cut {
  at: number;
  /** Angle of the blade when it hits (`from`) and at the end of the cut (`to`): 0 is ahead, 90 up. */
  from: number;
  to: number;
}

/** Opacity; enemies stay visible behind the trail. */
const TRAIL_OPACITY = 0.7;

/** White trail behind the blade: above it in a downward cut, below it in an upward cut. */
export function slashTrails(cuts: readonly Cut[], size = 1): { keys: Keys; slash: [number, number][] } {
  const keys: Record<number, Pose> = {};
  const slash: [number, number][] = [[0, 0]];
  cuts.forEach(({ at, from, to }, i) => {
    const side = to > from ? -1 : 1;
    const rise = Math.min(0.035, (at - (cuts[i - 1]?.at ?? 0)) * 0.4);
    const life = Math.min(0.11, ((cuts[i + 1]?.at ?? 9) - at) * 0.55);
    keys[at - rise] = { slash: { angle: from + side * 70, sx: size * 0.85, sy: size * 0.85 * side } };
    keys[at] = { slash: { angle: from, sx: size, sy: size * side } };
    keys[at + life] = { slash: { angle: to, sx: size * 1.1, sy: size * 1.1 * side } };
    slash.push([at - rise, 0], [at - rise * 0.3, TRAIL_OPACITY], [at + life * 0.5, TRAIL_OPACITY], [at + life, 0]);
  });
  return { keys, slash };
}

/** Opacity of the ring around the spinning hero. */
export function spinRing(...looks: readonly (readonly [at: number, strength: number])[]): Motion['slots'] {
  return { whirl: looks, 'whirl-front': looks };
}

/** Mirrors the hero at each of these times. She gets narrow for a moment, which looks like a fast turn. */
export function turns(...times: readonly number[]): Keys {
  const keys: Record<number, Pose> = { 0: { hip: { sx: 1 } } };
  let side = 1;
  for (const at of times) {
    keys[at - 0.025] = { hip: { sx: side } };
    keys[at - 0.001] = { hip: { sx: side * 0.5 } };
    side = -side;
    keys[at + 0.001] = { hip: { sx: side * 0.5 } };
    keys[at + 0.025] = { hip: { sx: side } };
  }
  return keys;
}

/** Both hands push the sword into the ground. */
export const planted: Pose = {
  root: { x: 0, y: 0, sx: 1.1, sy: 0.88 },
  hip: { y: -12 },
  torso: -24,
  head: 10,
  'leg-near': -28,
  'foot-near': 22,
  'leg-far': 34,
  'foot-far': -30,
  'arm-near': 46,
  'arm-far': 20,
  'fore-far': 10,
  weapon1: -100,
  cape: -24,
};

export const fierce = [[0, 'hero/face-fierce']] as const;
export const hurt = [[0, 'hero/face-hurt']] as const;
export const shut = [[0, 'hero/face-shut']] as const;
