// Rig of two-legged figures. Far limbs lie behind the body. Positive angles swing a hanging limb forward and lean the
// body back.
import type { FigureSource, Motion } from '../../../engine/figure/FigureData';
import { entrances, hitMotion, hitStop, holdHitPose, landing, type Motions, type Pose } from './common';

type Bones = NonNullable<FigureSource['bones']>;

const twoLeggedBones: Bones = {
  ground: [null, 0, 0],
  root: [null, 0, 0],
  hip: ['root', 0, 40],
  torso: ['hip', 0, 0],
  head: ['torso', 0, 46],
  'arm-near': ['torso', -17, 35],
  'fore-near': ['arm-near', 0, -13],
  'hand-near': ['fore-near', 0, -20],
  'arm-far': ['torso', 15, 36],
  'fore-far': ['arm-far', 0, -13],
  'hand-far': ['fore-far', 0, -20],
  'leg-near': ['hip', -11, 0],
  'foot-near': ['leg-near', 0, -26],
  'leg-far': ['hip', 11, 0],
  'foot-far': ['leg-far', 0, -26],
};

export interface Gait {
  /** Seconds per cycle. Faster figures need shorter cycles, or their feet would slide. */
  length: number;
  /** Swing of the legs; 1 is a walk. */
  stride?: number;
  /** Forward lean of the body. */
  lean?: number;
  bounce?: number;
}

/**
 * Walk cycle. The legs swing around the vertical, whatever their distance at rest, and the hips come closer together.
 * Otherwise the feet would cross in one half of the cycle and straddle in the other.
 */
export function gait({ length, stride = 1, lean = 6, bounce = 4 }: Gait, own: Bones = {}): Motion {
  const rest = (bone: string) => (own[bone] ?? twoLeggedBones[bone])?.[3] ?? 0;
  const leg = (side: 'near' | 'far', angle: number, foot: number, lift = 0): Pose => {
    const bone = `leg-${side}`;
    const x = (own[bone] ?? twoLeggedBones[bone]!)[1];
    return {
      [bone]: { angle: angle * stride - rest(bone), x: -Math.sign(x) * Math.min(Math.abs(x), 16), y: lift * stride },
      [`foot-${side}`]: foot - rest(`foot-${side}`),
    };
  };
  const body = (y: number, ...more: Pose[]): Pose =>
    Object.assign({ hip: { y }, torso: -lean, head: lean * 0.7 }, ...more);
  const arms = (angle: number): Pose => ({ 'arm-near': -angle * stride, 'arm-far': angle * 0.4 * stride });
  return {
    length,
    plays: 0,
    keys: {
      0: body(-3, leg('near', 36, 0), leg('far', -38, -16), arms(30)),
      [length / 4]: body(bounce, leg('near', 2, 0), leg('far', 6, -34, 7)),
      [length / 2]: body(-3, leg('near', -36, -16), leg('far', 34, 0), arms(-30)),
      [(length * 3) / 4]: body(bounce, leg('near', 6, -34, 7), leg('far', 2, 0)),
    },
  };
}

/** Thrown back from the hips up. */
const reeling: Pose = {
  root: { x: -9, sx: 0.92, sy: 1.05 },
  hip: { y: -4 },
  torso: 27,
  head: 20,
  'arm-near': 46,
  'arm-far': 40,
  'leg-near': 16,
  'leg-far': 20,
};
const straight: Pose = { root: { x: 0, sx: 1, sy: 1 }, torso: 0, head: 0 };

/**
 * Falling and getting up. `y` raises the hip of a stout figure that lies on its back; `more` hides parts that would
 * then be below the ground.
 */
export function falls(y = 0, more: Pose = {}): Motions {
  const lying: Pose = {
    hip: { angle: 82, y },
    head: -8,
    'leg-near': 12,
    'leg-far': 26,
    'arm-near': -40,
    'arm-far': 50,
    ground: { sx: 1.5 },
    ...more,
  };
  return {
    // Flies up, lands on its back and bounces. Played both for dead fighters and for those who get up again.
    float: {
      length: 0.6,
      fade: 0,
      events: [hitStop, [0.44, 'playSound|bodyfall']],
      keys: {
        ...holdHitPose(reeling),
        0.2: {
          ...straight,
          hip: { angle: 40, y: 74 },
          'leg-near': 40,
          'leg-far': 60,
          'arm-near': 70,
          'arm-far': 90,
          ground: { scale: 0.6 },
        },
        ...landing('hip', 74, 0.2, 0.44, y),
        0.44: { ...lying, head: 8, 'leg-near': 40, 'leg-far': 56 },
        0.52: { hip: { angle: 88, y: y + 14 }, ground: { sx: 1.35 } },
        0.6: lying,
      },
    },
    stand: {
      length: 0.4,
      keys: {
        0: lying,
        0.18: { hip: { angle: 26, y: -12 }, head: -20, 'leg-near': 44, 'leg-far': 66, 'arm-near': 20, 'arm-far': -20 },
        0.3: { hip: { angle: -8, y: -6 }, 'leg-near': 20, 'leg-far': 14 },
      },
    },
    dead: {
      length: 0.85,
      fade: 0,
      events: [hitStop, [0.62, 'playSound|bodyfall']],
      keys: {
        ...holdHitPose(reeling),
        0.34: {
          ...straight,
          hip: { y: -10, angle: 8 },
          torso: -6,
          head: -26,
          'leg-near': -30,
          'leg-far': 30,
          'arm-near': -8,
          'arm-far': -20,
        },
        0.62: { ...lying, head: 6 },
        0.7: { hip: { angle: 86, y: y + 10 } },
        0.85: lying,
      },
    },
  };
}

export const twoLegged: FigureSource = {
  bones: twoLeggedBones,
  motions: {
    ...entrances,
    idle: {
      length: 1.1,
      plays: 0,
      fade: 0.12,
      keys: {
        0.55: { torso: { y: -4, angle: 1.5 }, head: { y: -2, angle: -2 }, 'arm-near': -7, 'arm-far': 6 },
      },
    },
    walk: gait({ length: 0.56 }),
    run: gait({ length: 0.42, stride: 1.3, lean: 14, bounce: 7 }),
    hit: hitMotion(reeling, { 0.16: { root: { x: -6, sx: 1.05, sy: 0.96 }, torso: 14, head: 6 } }),
    ...falls(),
  },
};
