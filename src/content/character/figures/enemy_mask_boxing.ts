import { figure } from '../../../engine/figure/FigureData';
import { blow, shadow } from '../rigs/common';
import { twoLegged } from '../rigs/twoLegged';

const back = { torso: 16, head: -10, 'leg-near': -10, 'leg-far': 16, 'arm-far': -30 };
const forward = {
  torso: -20,
  head: 12,
  'leg-near': -44,
  'foot-near': 22,
  'leg-far': 26,
  'foot-far': -24,
  'arm-far': -24,
};

export default figure({
  base: twoLegged,
  pictures: 'boxer',
  bones: {
    hip: ['root', 0, 34],
    torso: ['hip', 0, 4, -4],
    head: ['torso', 0, 38, 4],
    'arm-far': ['torso', 18, 28, 52],
    'fore-far': ['arm-far', 0, -16, 46],
    'hand-far': ['fore-far', 0, -26],
    'arm-near': ['torso', -24, 24, -46],
    'fore-near': ['arm-near', 0, -16, -98],
    'hand-near': ['fore-near', 0, -24],
    'leg-far': ['hip', 16, 0, 18],
    'foot-far': ['leg-far', 0, -23, -18],
    'leg-near': ['hip', -16, 0, -22],
    'foot-near': ['leg-near', 0, -24, 22],
  },
  slots: [
    shadow,
    { name: 'arm-far' },
    { name: 'fore-far', picture: 'arm-far' },
    { name: 'hand-far', picture: 'glove' },
    'leg-far',
    'foot-far',
    'leg-near',
    'foot-near',
    'torso',
    'head',
    { name: 'arm-near' },
    { name: 'fore-near', picture: 'arm-near' },
    { name: 'hand-near', picture: 'glove' },
  ],
  motions: {
    attack_1: blow({
      length: 0.95,
      at: 0.5,
      tip: 'enemy_dao_1_attack_1_tip',
      more: [[0.42, 'moveCharacter|90|30']],
      keys: {
        0.2: { ...back, root: { x: -6 }, 'arm-near': -20, 'fore-near': -20, 'hand-near': { scale: 1.1 } },
        0.42: { ...back, root: { x: -9 }, 'arm-near': -34, 'fore-near': -26, 'hand-near': { scale: 1.25 } },
        0.5: {
          ...forward,
          root: { x: 12 },
          'arm-near': { angle: 158, x: 26 },
          'fore-near': 104,
          'hand-near': { scale: 1.35 },
        },
        0.62: {
          ...forward,
          root: { x: 12 },
          'arm-near': { angle: 152, x: 24 },
          'fore-near': 104,
          'hand-near': { scale: 1.1 },
        },
      },
    }),
  },
});
