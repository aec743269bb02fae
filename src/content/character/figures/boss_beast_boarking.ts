import { figure } from '../../../engine/figure/FigureData';
import { blow, type Pose, shadow } from '../rigs/common';
import { fourLegged } from '../rigs/fourLegged';

const legs = (front: number, back: number): Pose => ({
  'leg-front-near': front,
  'leg-front-far': front + 8,
  'leg-back-near': back,
  'leg-back-far': back + 6,
});

/** Head down, the front hoof ready to scrape. */
const bracing: Pose = { torso: { angle: -5, y: -8 }, head: { angle: -18, y: -10 }, ...legs(10, -16) };
const scrape: Pose = { ...bracing, 'leg-front-near': 38, 'foot-front-near': -30 };
const gallop: readonly Pose[] = [
  { root: { y: 12 }, torso: -3, head: -20, ...legs(46, -48), tail: 24 },
  { root: { y: 0 }, torso: 3, head: -14, ...legs(-34, 34), tail: -10 },
];
const toss: Pose = {
  root: { x: 24 },
  torso: { angle: 13, y: 8 },
  head: { angle: 34, y: 6 },
  ...legs(36, -20),
  tail: 34,
};
/** Up on the hind legs. */
const reared: Pose = { root: { x: -20 }, torso: { angle: 44, y: 34 }, head: 6, ...legs(56, -44), tail: -20 };
const slam: Pose = {
  root: { x: 30 },
  torso: { angle: -8, y: -14 },
  head: -14,
  ...legs(26, -30),
  ground: { scale: 1.1 },
};

function charging(from: number, strides: number): Record<number, Pose> {
  const keys: Record<number, Pose> = {};
  for (let i = 0; i < strides; i++) keys[from + i * 0.11] = gallop[i % 2]!;
  return keys;
}

export default figure({
  base: fourLegged,
  pictures: 'boarking',
  bones: {
    ground: [null, 0, 0, 0, 2.6],
    torso: ['root', -16, 104],
    head: ['torso', 84, 2],
    crown: ['head', 0, 74, 14],
    tail: ['torso', -100, 10],
    'leg-back-far': ['torso', -34, -52, 12],
    'foot-back-far': ['leg-back-far', 0, -39, -12],
    'leg-front-far': ['torso', 82, -52, 12],
    'foot-front-far': ['leg-front-far', 0, -39, -12],
    'leg-back-near': ['torso', -70, -52, -10],
    'foot-back-near': ['leg-back-near', 0, -39, 10],
    'leg-front-near': ['torso', 46, -52, -10],
    'foot-front-near': ['leg-front-near', 0, -39, 10],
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
    { name: 'crown', picture: 'crow/crown' },
  ],
  motions: {
    // throws his tusks up
    attack_1: blow({
      length: 1.25,
      at: 0.66,
      tip: 'boss_titan_attack_2_tip',
      sound: 'boss_sound_3',
      more: [[0.58, 'moveCharacter|100|50']],
      keys: { 0.3: bracing, 0.56: { ...bracing, root: { x: -16 } }, 0.66: toss, 0.84: { ...toss, head: 22 } },
    }),
    // runs down the whole lane
    attack_2: blow({
      length: 1.9,
      at: [1, 1.32],
      tip: 'enemy_ram_attack_1_tip',
      sound: 'boss_sound_4',
      more: [
        [0.84, 'skillDash|0.56|620'],
        [0.84, 'playSound|boss_jump'],
      ],
      keys: {
        0.2: scrape,
        0.36: bracing,
        0.52: scrape,
        0.68: bracing,
        0.8: { ...bracing, root: { x: -24 } },
        ...charging(0.9, 5),
        1.48: toss,
      },
    }),
    // a short run, again and again: these four follow each other without a pause
    attack_3_1: blow({
      length: 0.95,
      at: 0.74,
      tip: 'enemy_club_elite_1_attack_skill_3_tip',
      sound: 'boss_sound_4',
      more: [[0.5, 'skillDash|0.36|460']],
      keys: { 0.18: scrape, 0.34: bracing, 0.46: { ...bracing, root: { x: -20 } }, ...charging(0.56, 4) },
    }),
    attack_3_1_2: blow({
      length: 0.72,
      at: 0.5,
      tip: 'enemy_club_elite_1_attack_skill_3_tip',
      sound: 'boss_sound_4',
      more: [[0.26, 'skillDash|0.36|460']],
      keys: { 0.2: { ...bracing, root: { x: -20 } }, ...charging(0.32, 4) },
    }),
    // skids round in a cloud of dust
    attack_3_2: blow({
      length: 0.5,
      at: 0.2,
      sound: 'boss_chadi',
      keys: {
        0.1: { root: { x: 16 }, torso: { angle: 10, y: -8 }, head: 14, ...legs(44, 20) },
        0.2: { root: { x: 24 }, torso: { angle: 14, y: -10 }, head: 24, ...legs(50, 26), tail: 40 },
        0.36: { root: { x: 8 }, torso: { angle: 2, y: -6 }, head: -6 },
      },
    }),
    attack_3_3: blow({
      length: 1.1,
      at: 0.48,
      tip: 'boss_titan_attack_2_tip',
      sound: 'boss_sound_5',
      more: [
        [0.4, 'moveCharacter|120|90'],
        [0.48, 'shakeScreen|-10'],
      ],
      keys: { 0.2: bracing, 0.38: { ...bracing, root: { x: -20 } }, 0.48: toss, 0.66: { ...toss, head: 24 } },
    }),
    // rears up and comes down with all his weight
    attack_4: blow({
      length: 1.5,
      at: 0.86,
      tip: 'boss_titan_attack_1_tip',
      sound: 'boss_zadi',
      more: [
        [0.34, 'playSound|boss_sound_6'],
        [0.86, 'shakeScreen|-20'],
      ],
      keys: { 0.2: bracing, 0.48: reared, 0.72: { ...reared, torso: { angle: 50, y: 44 } }, 0.86: slam, 1.1: slam },
    }),
  },
});
