import { figure } from '../../../engine/figure/FigureData';
import { blow, type Pose, shadow } from '../rigs/common';
import { twoLegged } from '../rigs/twoLegged';

const scoop: Pose = { hip: { y: -5 }, torso: 12, head: -10, 'leg-near': -6, 'leg-far': 16, 'arm-far': 20 };
const fling: Pose = {
  root: { x: 8 },
  torso: -18,
  head: 12,
  'leg-near': -28,
  'foot-near': 14,
  'leg-far': 22,
  'foot-far': -22,
  'arm-far': -80,
};

export default figure({
  base: twoLegged,
  pictures: 'poison',
  bones: {
    hip: ['root', 0, 32],
    torso: ['hip', 0, 4],
    head: ['torso', 2, 36],
    'arm-far': ['torso', 15, 30, 62],
    'arm-near': ['torso', -18, 30, -100],
    'hand-near': ['arm-near', 0, -32],
    ladle: ['hand-near', 0, 0, 116],
    brew: ['ladle', 0, 50],
    'leg-far': ['hip', 11, 0, 18],
    'foot-far': ['leg-far', 0, -21, -18],
    'leg-near': ['hip', -11, 0, -18],
    'foot-near': ['leg-near', 0, -21, 18],
  },
  slots: [
    shadow,
    { name: 'arm-far', picture: 'tribe/arm-far' },
    ...['leg-far', 'foot-far', 'leg-near', 'foot-near'].map((name) => ({ name, picture: `tribe/${name}` })),
    'torso',
    'brew',
    'ladle',
    { name: 'arm-near', picture: 'tribe/arm-near' },
    { name: 'hand-near', picture: 'tribe/hand-near' },
    'head',
  ],
  motions: {
    // stirs, lets the brew swell, and flings it
    attack_1: blow({
      length: 1.15,
      at: 0.58,
      sound: 'enemy_base_whistling',
      more: [[0.1, 'playSound|ui_bubbles']],
      keys: {
        0.2: { ...scoop, ladle: 24, brew: { scale: 1.15 } },
        0.34: { ...scoop, ladle: -10, brew: { scale: 1.35 } },
        0.5: { ...scoop, root: { x: -6 }, 'arm-near': -24, ladle: 10, brew: { scale: 1.6 } },
        0.58: { ...fling, 'arm-near': -150, ladle: 50, brew: { scale: 1.6 } },
        0.74: { ...fling, 'arm-near': -164, ladle: 20, brew: { scale: 0.2 } },
        0.96: { brew: { scale: 0.5 } },
      },
      slots: {
        brew: [
          [0, 1],
          [0.58, 1],
          [0.59, 0],
          [0.86, 0],
          [0.92, 1],
        ],
      },
    }),
  },
});
