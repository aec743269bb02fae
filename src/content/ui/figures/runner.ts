// Running moss folk of the loading screen.
import { type BoneKey, figure } from '../../../engine/figure/FigureData';

const STEP = 0.2;

/** Pose with one foot in front; the arms swing the opposite way. `flight` is the pose between two steps. */
const stride = (near: number): Record<string, BoneKey> => ({
  torso: -8,
  'leg-near': 42 * near,
  'foot-near': near > 0 ? 10 : -30,
  'leg-far': -42 * near,
  'foot-far': near > 0 ? -30 : 10,
  'arm-near': -55 * near,
  'arm-far': 55 * near,
  sprout: 24,
});
const flight: Record<string, BoneKey> = { root: { y: 10 }, ground: { scale: 0.84 }, torso: -8, head: 3, sprout: 6 };

export default figure({
  pictures: 'loading',
  bones: {
    ground: [null, 0, 0],
    root: [null, 0, 0],
    hip: ['root', 0, 22],
    torso: ['hip', 0, -10],
    head: ['torso', 0, 24],
    face: ['head', 0, 0],
    sprout: ['head', 3, 54],
    'arm-far': ['torso', 16, 21, 20],
    'arm-near': ['torso', -18, 20],
    'leg-near': ['hip', -11, 0],
    'foot-near': ['leg-near', 0, -13],
    'leg-far': ['hip', 11, 0],
    'foot-far': ['leg-far', 0, -13],
  },
  slots: ['ground', 'arm-far', 'foot-far', 'foot-near', 'torso', 'arm-near', 'head', 'face', 'sprout'],
  motions: {
    idle: {
      length: 2 * STEP,
      plays: 0,
      keys: { 0: stride(1), [STEP / 2]: flight, [STEP]: stride(-1), [STEP * 1.5]: flight },
    },
  },
});
