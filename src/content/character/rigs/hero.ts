// The hero and whoever fights like him. The sword lies in the far hand, so that nothing hides his face.
import type { FigureSource, Motion, Slot } from '../../../engine/figure/FigureData';
import { type Keys, type Motions, type Pose, shadow, together } from './common';
import { twoLegged } from './twoLegged';

/** A long step forward. */
const lunge: Pose = {
  root: { x: 10, y: 0 },
  hip: { y: -9 },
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

/** The weight on the back leg, the sword high behind the head. */
const drawn: Pose = {
  root: { x: -5, y: 0 },
  hip: { y: -5 },
  torso: 14,
  cape: 8,
  head: -8,
  'leg-near': 10,
  'leg-far': 24,
  'foot-far': -20,
  'arm-near': 30,
  'arm-far': 138,
  'fore-far': 10,
  weapon1: -96,
};

/** Bent over the sword, which is held low and far back. */
const coiled: Pose = {
  root: { x: -4, y: 0 },
  hip: { y: -9 },
  torso: -22,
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

/** Stretched up to the sky after a cut from below. */
const risen: Pose = {
  root: { x: 12, y: 0 },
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
  weapon1: -50,
};

const cut: Pose = { ...lunge, 'arm-far': 60, 'fore-far': -24, weapon1: -60 };
const cutThrough: Pose = { ...lunge, 'arm-far': 10, 'fore-far': -20, weapon1: -56 };

/** High in the air, knees drawn up, both hands over the head. */
const leap: Pose = {
  ...drawn,
  root: { x: 10, y: 78 },
  torso: 20,
  'leg-near': 54,
  'foot-near': -30,
  'leg-far': 70,
  'foot-far': -40,
  'arm-near': 150,
  'fore-near': 30,
};
/** The sword hits the ground. */
const smash: Pose = { ...cut, root: { x: 22, y: 0 }, hip: { y: -16 }, torso: -34, 'arm-far': 34, 'arm-near': 50 };

const raised: Pose = {
  hip: { y: 2 },
  torso: 6,
  cape: -18,
  head: 8,
  'arm-near': -20,
  'arm-far': 82,
  'fore-far': -10,
  weapon1: -44,
};

type Times = readonly number[];

/** A white trace at each of these moments, turned as the blade went. */
function traces(...cuts: readonly (readonly [at: number, angle: number, flip?: boolean])[]): {
  keys: Keys;
  slash: [number, number][];
} {
  const keys: Record<number, Pose> = {};
  const slash: [number, number][] = [[0, 0]];
  for (const [at, angle, flip] of cuts) {
    keys[at - 0.03] = { slash: { angle: angle + (flip ? -50 : 50), sy: flip ? -1 : 1, sx: 0.9 } };
    keys[at + 0.08] = { slash: { angle: angle + (flip ? 20 : -20), sy: flip ? -1 : 1, sx: 1.08 } };
    slash.push([at - 0.03, 0], [at, 1], [at + 0.05, 0.85], [at + 0.1, 0]);
  }
  return { keys, slash };
}

const fierce = [[0, 'hero/face-fierce']] as const;
const hurt = [[0, 'hero/face-hurt']] as const;
const shut = [[0, 'hero/face-shut']] as const;

function strike(
  length: number,
  sound: string,
  at: number,
  keys: Keys,
  trace: readonly [number, boolean?],
  step = 36,
): Motion {
  const white = traces([at, ...trace]);
  return {
    length,
    fade: 0.04,
    events: [
      [0.01, 'attackStart'],
      [at - 0.05, `moveCharacter|90|${step}`],
      [at - 0.04, `playSound|${sound}`],
      [at, 'onAttack'],
      [at, 'onExtraAttack|attack'],
      [at + 0.08, 'attackEnd'],
    ],
    keys: together(keys, white.keys),
    slots: { face: fierce, slash: white.slash },
  };
}

/** `act` is the moment at which the spell goes off. */
function spell(length: number, act: number, keys: Keys): Motion {
  return {
    length,
    events: [
      [0.01, 'attackStart'],
      [0.05, 'playSound|effect_powerup'],
      [act, 'onAttack'],
      [act, 'onExtraAttack|castspell'],
      [act + 0.1, 'attackEnd'],
    ],
    keys,
    slots: {
      face: [
        [0, 'hero/face-shut'],
        [act - 0.04, 'hero/face-fierce'],
      ],
      glow: [
        [0, 0],
        [act * 0.6, 0.5],
        [act + 0.06, 0.7],
        [length - 0.06, 0],
      ],
    },
  };
}

const heroMotions: Motions = {
  // down, up, down, up, then the long one: the order in which the hero chains them
  attack_1: strike(0.36, 'sword_attack_1', 0.12, { 0.07: drawn, 0.12: cut, 0.22: cutThrough }, [0]),
  attack_2: strike(
    0.38,
    'sword_attack_2',
    0.13,
    { 0.07: coiled, 0.13: { ...lunge, 'arm-far': 40, 'fore-far': -20, weapon1: -40 }, 0.17: risen, 0.26: risen },
    [0, true],
  ),
  attack_3: attack3(),
  attack_1_s: strike(0.62, 'sword_attack_4', 0.3, { 0.2: leap, 0.3: smash, 0.44: smash }, [-20], 60),

  castspell: spell(0.5, 0.26, { 0.12: coiled, 0.24: raised, 0.38: raised }),
  castspell_2: spell(0.46, 0.2, {
    0.11: drawn,
    0.2: { ...lunge, 'arm-far': 78, 'fore-far': -34, weapon1: -86 },
    0.34: { ...lunge, 'arm-far': 82, 'fore-far': -34, weapon1: -86 },
  }),
  castspell_3: spell(0.6, 0.32, {
    0.16: { ...raised, 'arm-near': 160, 'fore-near': 10 },
    0.26: { ...raised, hip: { y: 6 }, 'arm-near': 170 },
    0.32: {
      hip: { y: -14 },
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
      cape: -20,
    },
    0.46: {
      hip: { y: -12 },
      torso: -22,
      head: 10,
      'leg-near': -28,
      'foot-near': 22,
      'leg-far': 34,
      'foot-far': -30,
      'arm-near': 46,
      'arm-far': 20,
      'fore-far': 10,
      weapon1: -100,
      cape: -10,
    },
  }),

  attack_ult_1: demonCuts(),
  attack_ult_2: whirlwind(),
  attack_ult_3: giantBlade(),
  attack_ult: unknownCut(),

  slide: {
    length: 0.3,
    fade: 0.02,
    events: [[0, 'playSound|hero_slide']],
    keys: {
      0: {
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
      },
      0.3: {
        hip: { y: -14 },
        torso: -36,
        cape: -64,
        'hair-back': -20,
        head: 24,
        'leg-far': 58,
        'foot-far': -46,
        'leg-near': -70,
        'foot-near': 34,
        'arm-near': -74,
        'arm-far': -104,
        'fore-far': 10,
        weapon1: -70,
      },
    },
    slots: { face: fierce },
  },
};

/** Two quick cuts, a turn and a blow from the air. */
function attack3(): Motion {
  const white = traces([0.11, 0], [0.23, 0, true], [0.38, -10], [0.62, -20]);
  return {
    length: 0.95,
    fade: 0.04,
    events: [
      [0.01, 'attackStart'],
      [0.06, 'moveCharacter|80|24'],
      [0.07, 'playSound|sword_attack_3'],
      [0.11, 'onAttack'],
      [0.11, 'onExtraAttack|attack'],
      [0.18, 'moveCharacter|80|24'],
      [0.23, 'onAttack'],
      [0.33, 'playSound|sword_attack_3_2'],
      [0.38, 'onAttack'],
      [0.5, 'moveCharacter|120|50'],
      [0.56, 'playSound|sword_attack_4'],
      [0.62, 'onAttack'],
      [0.76, 'attackEnd'],
    ],
    keys: together(
      {
        0.06: drawn,
        0.11: cut,
        0.17: coiled,
        0.23: { ...risen, hip: { sx: 1, y: 4 } },
        0.28: { ...coiled, hip: { sx: -1, y: -6 } },
        0.33: { ...drawn, hip: { sx: 1, y: -6 } },
        0.38: cut,
        0.52: leap,
        0.62: smash,
        0.76: smash,
      },
      white.keys,
    ),
    slots: { face: fierce, slash: white.slash },
  };
}

/** Flashes to the target, cuts three times from all sides and once with all his weight. */
function demonCuts(): Motion {
  const hits: Times = [0.3, 0.42, 0.54, 0.66];
  const white = traces([0.3, 0], [0.42, 0, true], [0.54, -30], [0.66, 20, true], [1, -10]);
  return {
    length: 1.35,
    events: [
      [0.02, 'startGhost'],
      [0.1, 'moveToTarget|90|0|120'],
      [0.1, 'playSound|hero_slide'],
      ...hits.flatMap((at): [number, string][] => [
        [at - 0.03, 'playSound|sword_attack_2'],
        [at, 'onAttackEffect|test_hero_1_attack_ult_1_1_damage'],
      ]),
      [0.9, 'playSound|sword_attack_5'],
      [1, 'onAttackEffect|test_hero_1_attack_ult_1_2_damage'],
      [1, 'shakeScreen|12'],
      [1.05, 'endGhost'],
    ],
    keys: together(
      {
        0.1: coiled,
        0.2: { ...coiled, torso: -38, cape: -50 },
        0.3: { ...risen, hip: { sx: 1, y: 4 } },
        0.36: { ...drawn, hip: { sx: -1, y: -4 } },
        0.42: { ...cut, hip: { sx: -1, y: -9 } },
        0.48: { ...coiled, hip: { sx: 1, y: -9 } },
        0.54: risen,
        0.6: drawn,
        0.66: cut,
        0.86: leap,
        1: smash,
        1.2: smash,
      },
      white.keys,
    ),
    slots: { face: fierce, slash: white.slash },
  };
}

/** Turns like a top, faster and faster, and lets go. */
function whirlwind(): Motion {
  const hits: Times = [0.24, 0.38, 0.5, 0.61, 0.71, 0.8, 0.88];
  const spin: Record<number, Pose> = {};
  const arms: Pose = { 'arm-far': 52, 'fore-far': -34, weapon1: -76, 'arm-near': -80, 'fore-near': 10, cape: -40 };
  hits.forEach((at, i) => {
    spin[at] = { ...arms, hip: { sx: i % 2 ? 1 : -1, y: 2 + i }, whirl: { sx: i % 2 ? 1 : -1, sy: 1 } };
  });
  return {
    length: 1.5,
    events: [
      [0.02, 'startGhost'],
      ...hits.flatMap((at): [number, string][] => [
        [at - 0.03, 'playSound|sword_attack_3'],
        [at, 'onAttackEffect|test_hero_1_attack_ult_2_1_damage'],
      ]),
      [1.06, 'playSound|sword_attack_5_2'],
      [1.12, 'onAttackEffect|test_hero_1_attack_ult_2_2_damage'],
      [1.12, 'shakeScreen|15'],
      [1.2, 'endGhost'],
    ],
    keys: {
      0.16: { ...coiled, hip: { sx: 1, y: -9 } },
      ...spin,
      1: { ...coiled, hip: { sx: 1, y: -10 }, whirl: { scale: 0.7 } },
      1.12: { ...risen, whirl: { scale: 1.5 } },
      1.3: risen,
    },
    slots: {
      face: fierce,
      whirl: [
        [0.16, 0],
        [0.24, 0.9],
        [0.9, 1],
        [1, 0.2],
        [1.12, 1],
        [1.3, 0],
      ],
    },
  };
}

/** The sword grows as tall as a tree and comes down once. */
function giantBlade(): Motion {
  return {
    length: 1.5,
    events: [
      [0.1, 'playSound|effect_powerup'],
      [0.2, 'onAttackEffect|test_hero_1_attack_ult_3_2_damage'],
      [0.78, 'playSound|sword_attack_5'],
      [0.88, 'onAttackEffect|test_hero_1_attack_ult_3_1_damage'],
      [0.88, 'playSound|boss_zadi'],
      [0.88, 'shakeScreen|-20'],
    ],
    keys: together(
      {
        0.12: coiled,
        0.2: risen,
        0.55: { ...raised, hip: { y: 4 }, weapon1: { angle: -44, scale: 3 }, 'arm-near': 150 },
        0.74: { ...drawn, hip: { y: 10 }, weapon1: { angle: -90, scale: 3.4 }, 'arm-near': 150 },
        0.88: { ...smash, weapon1: { angle: -36, scale: 3.4 } },
        1.12: { ...smash, weapon1: { angle: -36, scale: 3.4 } },
        1.3: { ...cutThrough, weapon1: { angle: -56, scale: 1 } },
      },
      { 0.85: { slash: { angle: 40, scale: 2.2 } }, 1: { slash: { angle: -20, scale: 2.5 } } },
    ),
    slots: {
      face: fierce,
      glow: [
        [0.2, 0],
        [0.55, 1],
        [0.88, 0.6],
        [1.1, 0],
      ],
      slash: [
        [0, 0],
        [0.82, 0],
        [0.88, 1],
        [0.96, 0.9],
        [1.06, 0],
      ],
    },
  };
}

/** Nobody sees it: he shuts his eyes, is everywhere at once, and puts the sword away. */
function unknownCut(): Motion {
  const hits: Times = [0.5, 0.56, 0.62, 0.68, 0.74, 0.8];
  const white = traces(...hits.map((at, i) => [at, i * 61 - 150, i % 2 === 1] as const));
  return {
    length: 1.4,
    events: [
      [0.4, 'startGhost'],
      [0.42, 'moveToTarget|-80|0|80'],
      ...hits.flatMap((at): [number, string][] => [
        [at - 0.02, 'playSound|sword_attack_1_2'],
        [at, 'onAttackEffect|test_hero_1_attack_ult_2_1_damage'],
      ]),
      [0.9, 'endGhost'],
      [1.1, 'onAttackEffect|test_hero_1_attack_ult_2_2_damage'],
      [1.1, 'playSound|hit_skill_cut_1'],
      [1.1, 'shakeScreen|15'],
    ],
    keys: together(
      {
        0.16: { ...coiled, torso: -30 },
        0.42: { ...coiled, torso: -34 },
        0.47: cut,
        0.84: cutThrough,
        1.04: { ...raised, 'arm-far': 60, weapon1: 80 },
        1.12: { torso: -8, head: -8, 'arm-far': -50, weapon1: -50, cape: -20 },
        1.3: { torso: -8, head: -8, 'arm-far': -50, weapon1: -50, cape: -4 },
      },
      white.keys,
    ),
    slots: { face: shut, slash: white.slash },
  };
}

const slots: (string | Slot)[] = [
  shadow,
  { name: 'glow', picture: 'hero/glow', hidden: true, add: true },
  { name: 'slash', picture: 'hero/slash', hidden: true },
  'cape',
  'hair-back',
  { name: 'weapon1', picture: null },
  'fore-far',
  'arm-far',
  { name: 'hand-far', picture: 'hand' },
  'leg-far',
  'foot-far',
  'leg-near',
  'foot-near',
  'torso',
  'fore-near',
  'arm-near',
  { name: 'hand-near', picture: 'hand' },
  'head',
  { name: 'face', bone: 'head', picture: 'hero/face' },
  { name: 'hair-front', bone: 'head' },
  { name: 'whirl', picture: 'hero/whirl', hidden: true },
];

const { hit, float, dead, idle, walk } = twoLegged.motions!;

export const hero: FigureSource = {
  base: twoLegged,
  pictures: 'hero',
  bones: {
    cape: ['torso', -6, 42],
    'hair-back': ['head', 0, 0],
    'arm-near': ['torso', -17, 35, -14],
    'fore-near': ['arm-near', 0, -13, 20],
    'arm-far': ['torso', 15, 36, 40],
    'fore-far': ['arm-far', 0, -13, 30],
    'hand-far': ['fore-far', 0, -20, -10],
    weapon1: ['hand-far', 0, -7, -94],
    'leg-near': ['hip', -11, 0, -6],
    'foot-near': ['leg-near', 0, -26, 6],
    'leg-far': ['hip', 11, 0, 8],
    'foot-far': ['leg-far', 0, -26, -8],
    glow: ['root', 6, 64],
    slash: ['root', 16, 66],
    whirl: ['root', 0, 52],
  },
  slots,
  motions: {
    idle: {
      ...idle!,
      keys: together(idle!.keys!, { 0.4: { cape: -5 }, 0.55: { weapon1: 3 } }),
      slots: {
        face: [
          [0, 'hero/face'],
          [0.94, 'hero/face-shut'],
          [1.04, 'hero/face'],
        ],
      },
    },
    walk: {
      ...walk!,
      events: [
        [0.02, 'playSound|hero_walk'],
        [0.3, 'playSound|hero_walk'],
      ],
      keys: together(walk!.keys!, { 0: { cape: -16 }, 0.1: { cape: -24 }, 0.28: { cape: -16 }, 0.38: { cape: -24 } }),
    },
    hit: { ...hit!, slots: { face: hurt } },
    float: { ...float!, slots: { face: hurt } },
    dead: {
      ...dead!,
      slots: {
        face: [
          [0, 'hero/face-hurt'],
          [0.62, 'hero/face-shut'],
        ],
      },
    },
    ...heroMotions,
  },
};
