import { figure } from '../../../engine/figure/FigureData';
import { blow, type Pose, shadow } from '../rigs/common';
import { twoLegged } from '../rigs/twoLegged';

const lift: Pose = {
  hip: { y: -4 },
  torso: 14,
  head: -12,
  'leg-near': -6,
  'leg-far': 18,
  'arm-far': 104,
  'arm-near': -8,
};
const throwing: Pose = {
  root: { x: 12 },
  hip: { y: -5 },
  torso: -26,
  head: 16,
  'leg-near': -34,
  'foot-near': 16,
  'leg-far': 26,
  'foot-far': -26,
  'arm-far': 0,
  'arm-near': -92,
};

export default figure({
  base: twoLegged,
  pictures: 'stone',
  bones: {
    hip: ['root', 0, 32],
    torso: ['hip', 0, 4],
    head: ['torso', 0, 37],
    'arm-far': ['torso', 19, 29, 56],
    'arm-near': ['torso', -21, 29, -148],
    'hand-near': ['arm-near', 0, -32],
    rock: ['hand-near', 0, -20, 150],
    'leg-far': ['hip', 13, 0, 20],
    'foot-far': ['leg-far', 0, -21, -20],
    'leg-near': ['hip', -13, 0, -20],
    'foot-near': ['leg-near', 0, -21, 20],
  },
  slots: [
    shadow,
    { name: 'arm-far', picture: 'tribe/arm-far' },
    ...['leg-far', 'foot-far', 'leg-near', 'foot-near'].map((name) => ({ name, picture: `tribe/${name}` })),
    'torso',
    'rock',
    { name: 'arm-near', picture: 'tribe/arm-near' },
    { name: 'hand-near', picture: 'tribe/hand-near' },
    'head',
  ],
  motions: {
    // heaves the rock up with both hands and hurls it; the next one is picked up from behind
    attack_1: blow({
      length: 1.15,
      at: 0.56,
      sound: 'enemy_base_whistling',
      keys: {
        0.24: { ...lift, rock: { scale: 1.1 } },
        0.48: { ...lift, root: { x: -8 }, torso: 20, rock: { scale: 1.25 } },
        0.56: { ...throwing, rock: { scale: 1.25 } },
        0.72: throwing,
        0.92: { hip: { y: -8 }, torso: -10, 'arm-near': 60, rock: { scale: 0.4 } },
      },
      slots: {
        rock: [
          [0, 1],
          [0.56, 1],
          [0.57, 0],
          [0.9, 0],
          [0.94, 1],
        ],
      },
    }),
  },
});
