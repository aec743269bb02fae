import { figure } from '../../../engine/figure/FigureData';
import { blow, type Pose, shadow } from '../rigs/common';
import { twoLegged } from '../rigs/twoLegged';

const back: Pose = { root: { x: -8 }, torso: 14, head: -10, 'leg-near': -6, 'leg-far': 14, 'arm-far': 20 };
const forward: Pose = {
  root: { x: 16 },
  hip: { y: -5 },
  torso: -24,
  head: 18,
  'leg-near': -36,
  'foot-near': 18,
  'leg-far': 26,
  'foot-far': -26,
  'arm-far': -96,
};

export default figure({
  base: twoLegged,
  pictures: 'spear',
  bones: {
    hip: ['root', 0, 32],
    torso: ['hip', 0, 4],
    head: ['torso', 2, 36],
    'arm-far': ['torso', 15, 30, 82],
    'arm-near': ['torso', -16, 30, -128],
    'hand-near': ['arm-near', 0, -32],
    weapon: ['hand-near', 0, 0, 58],
    'leg-far': ['hip', 11, 0, 24],
    'foot-far': ['leg-far', 0, -21, -24],
    'leg-near': ['hip', -11, 0, -24],
    'foot-near': ['leg-near', 0, -21, 24],
    thrust: ['root', 74, 27],
  },
  slots: [
    shadow,
    { name: 'arm-far', picture: 'tribe/arm-far' },
    ...['leg-far', 'foot-far', 'leg-near', 'foot-near'].map((name) => ({ name, picture: `tribe/${name}` })),
    'torso',
    { name: 'arm-near', picture: 'tribe/arm-near' },
    'weapon',
    { name: 'hand-near', picture: 'tribe/hand-near' },
    'head',
    { name: 'thrust', hidden: true },
  ],
  motions: {
    // a thrust
    attack_1: blow({
      length: 0.95,
      at: 0.5,
      tip: 'enemy_club_attack_5_tip',
      keys: {
        0.2: { ...back, 'arm-near': 20, weapon: 0 },
        0.44: { ...back, 'arm-near': 26, weapon: -6 },
        0.5: { ...forward, 'arm-near': 186, weapon: -180, thrust: { x: 20 } },
        0.66: { ...forward, 'arm-near': 182, weapon: -180, thrust: { x: 40 } },
      },
      slots: {
        thrust: [
          [0.46, 0],
          [0.5, 1],
          [0.62, 0],
        ],
      },
    }),
    // a charge from afar, spear first
    attack_2: blow({
      length: 1.35,
      at: 0.78,
      tip: 'enemy_club_attack_7_tip',
      sound: 'enemy_base_whistling',
      more: [[0.56, 'skillDash|0.26|320']],
      keys: {
        0.24: { ...back, hip: { y: -8 }, 'arm-near': 30, weapon: -12 },
        0.52: { ...back, hip: { y: -10 }, 'arm-near': 34, weapon: -16 },
        0.6: { ...forward, 'arm-near': 186, weapon: -180, thrust: { x: 10 } },
        0.68: { ...forward, 'leg-near': 20, 'leg-far': -30, 'arm-near': 186, weapon: -180 },
        0.78: { ...forward, 'arm-near': 186, weapon: -180, thrust: { x: 40, sx: 1.2 } },
        1: { ...forward, 'arm-near': 182, weapon: -180 },
      },
      slots: {
        thrust: [
          [0.56, 0],
          [0.6, 0.8],
          [0.8, 1],
          [0.92, 0],
        ],
      },
    }),
  },
});
