import { figure } from '../../../engine/figure/FigureData';
import { blow, shadow } from '../rigs/common';
import { fourLegged } from '../rigs/fourLegged';

const bracing = {
  torso: { angle: -5, y: -4 },
  head: { angle: -16, y: -6 },
  'leg-back-near': -14,
  'leg-back-far': -18,
  'leg-front-near': 10,
};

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
  slots: [
    shadow,
    'tail',
    { name: 'leg-back-far', picture: 'leg-far' },
    { name: 'foot-back-far', picture: 'foot-far' },
    { name: 'leg-front-far', picture: 'leg-far' },
    { name: 'foot-front-far', picture: 'foot-far' },
    'torso',
    { name: 'leg-back-near', picture: 'leg-near' },
    { name: 'foot-back-near', picture: 'foot-near' },
    { name: 'leg-front-near', picture: 'leg-near' },
    { name: 'foot-front-near', picture: 'foot-near' },
    'head',
  ],
  motions: {
    // paws the ground, then rams with lowered head and throws it up
    attack_1: blow({
      length: 1.1,
      at: 0.6,
      tip: 'enemy_club_attack_5_tip',
      sound: 'enemy_dog_attack_1',
      more: [[0.52, 'moveCharacter|130|90']],
      keys: {
        0.14: { ...bracing, root: { x: -8 }, 'leg-front-near': 34, 'foot-front-near': -30 },
        0.24: { ...bracing, root: { x: -10 }, 'leg-front-near': -24 },
        0.34: { ...bracing, root: { x: -12 }, 'leg-front-near': 34, 'foot-front-near': -30 },
        0.5: { ...bracing, root: { x: -16 }, 'leg-front-near': -20, tail: 30 },
        0.58: {
          root: { x: 14 },
          torso: { angle: -4, y: 2 },
          head: -26,
          'leg-front-near': 40,
          'leg-front-far': 44,
          'leg-back-near': -44,
          'leg-back-far': -40,
        },
        0.66: {
          root: { x: 20 },
          torso: { angle: 8, y: 2 },
          head: 26,
          'leg-front-near': 30,
          'leg-front-far': 34,
          'leg-back-near': -20,
          'leg-back-far': -16,
        },
        0.84: { root: { x: 14 }, torso: { angle: 2, y: -2 }, head: 8 },
      },
    }),
  },
});
