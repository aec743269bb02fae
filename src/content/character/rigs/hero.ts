// Rig of the hero and her summoned double. The sword is in the far hand, so that it never covers her face.
import type { FigureSource, Motion, Slot } from '../../../engine/figure/FigureData';
import { type Keys, type Motions, mergeKeys, type Pose, shadow, withStartEvents } from './common';
import {
  type Cut,
  coiled,
  cut,
  cutThrough,
  DUST,
  dash,
  drawn,
  fierce,
  hurt,
  leap,
  lunge,
  planted,
  raised,
  risen,
  scooped,
  slashTrails,
  smash,
  smashed,
  spinRing,
  turns,
} from './heroPoses';
import { demonCuts, giantBlade, unknownCut, whirlwind } from './heroUlts';
import { falls, gait, twoLegged } from './twoLegged';

/**
 * Input of `swordAttack`. Times are in seconds from the start of the motion, and most events are
 * placed relative to `cut.at`.
 */
interface SwordAttack {
  /**
   * Should exceed `cut.at` by more than 0.11, the longest time that the trail takes to fade.
   */
  length: number;
  /**
   * Bare name of the sound; `playSound|` is put before it.
   */
  sound: string;
  /**
   * Sets the moment of the hit and the sweep of the trail. The blade itself follows `keys`, so
   * both have to be timed alike.
   */
  cut: Cut;
  /**
   * Complete event text, unlike `sound`, so it can also pick one of several sounds.
   */
  voice?: string;
  /** Distance that the hero moves forward. */
  step: number;
  /**
   * Inserted as they are between the hit and `attackEnd`. Nothing sorts the list here, so it stays
   * in order only with times from `cut.at` to `cut.at` + 0.02.
   */
  more?: readonly (readonly [number, string])[];
  /**
   * The keys of the trail are merged over these and win for the bone `slash`.
   */
  keys: Keys;
}

/** Shout for heavy attacks. Quick ones are too frequent for it. */
const SHOUT = `playRandomSound|${[1, 2, 3, 4, 5].map((n) => `voice_attack_1_${n}`).join('|')}`;

/**
 * With a hit at 0.12, the step comes at 0.07, the swing sound at 0.08 and `attackEnd` at 0.14,
 * long before a motion of 0.36 s is over. `at` must be greater than 0.05, or the step would get a
 * negative time.
 */
function swordAttack({ length, sound, cut: { at, from, to }, voice, step, more = [], keys }: SwordAttack): Motion {
  // A single cut has no neighbours that shorten its trail. For a hit at 0.12, it appears from
  // 0.085 on and is gone at 0.23.
  const trails = slashTrails([{ at, from, to }]);
  return {
    length,
    fade: 0.04,
    events: [
      [0.01, 'attackStart'],
      ...(voice ? [[0.02, voice] as const] : []),
      [at - 0.05, `moveCharacter|90|${step}`],
      [at - 0.04, `playSound|${sound}`],
      [at, 'onAttack'],
      [at, 'onExtraAttack|attack'],
      ...more,
      [at + 0.02, 'attackEnd'],
    ],
    keys: mergeKeys(keys, trails.keys),
    slots: { face: fierce, slash: trails.slash },
  };
}

/** `effectAt`: second at which the spell takes effect. */
function castMotion(length: number, effectAt: number, keys: Keys): Motion {
  // The glow needs a `length` of more than `effectAt` + 0.12, or its last two times would change
  // order. For 0.3 and 0.16 they are 0.22 and 0.24, and the eyes open at 0.12.
  return {
    length,
    events: [
      [0.01, 'attackStart'],
      [0.05, 'playSound|effect_powerup'],
      [effectAt, 'onAttack'],
      [effectAt, 'onExtraAttack|castspell'],
      [effectAt + 0.1, 'attackEnd'],
    ],
    keys,
    slots: {
      face: [
        [0, 'hero/face-shut'],
        [effectAt - 0.04, 'hero/face-fierce'],
      ],
      glow: [
        [0, 0],
        [effectAt * 0.6, 0.5],
        [effectAt + 0.06, 0.7],
        [length - 0.06, 0],
      ],
    },
  };
}

/** Sword raised to the sky. */
const cheering: Pose = { 'arm-far': 84, 'fore-far': -18, weapon1: -44, 'arm-near': -76, 'fore-near': -16, head: 8 };

/**
 * Built while the module loads. `attack3` can stand further down because function declarations are
 * hoisted, but a constant used here, such as `SHOUT`, must come before it. Most poses appear twice
 * in a row, which holds them; `cut` is reached at 0.115, just before the hit at 0.12.
 */
const heroMotions: Motions = {
  // The combo is attack_1, attack_2, attack_1, attack_2, attack_3.
  attack_1: swordAttack({
    length: 0.36,
    sound: 'sword_attack_1',
    cut: { at: 0.12, from: 4, to: -40 },
    step: 36,
    keys: { 0.07: drawn, 0.115: cut, 0.17: cut, 0.2: cutThrough, 0.27: cutThrough },
  }),
  attack_2: swordAttack({
    length: 0.38,
    sound: 'sword_attack_2',
    cut: { at: 0.13, from: 20, to: 88 },
    step: 36,
    keys: { 0.07: coiled, 0.125: scooped, 0.18: scooped, 0.21: risen, 0.28: risen },
  }),
  attack_3: attack3(),
  attack_1_s: swordAttack({
    length: 0.62,
    sound: 'sword_attack_4',
    cut: { at: 0.3, from: -4, to: -40 },
    step: 60,
    voice: SHOUT,
    more: [[0.3, `addBattleEffect|${DUST}|90|0|0.6`]],
    keys: { 0.06: coiled, 0.17: leap, 0.24: leap, 0.3: smash, 0.37: smashed, 0.46: smashed },
  }),

  castspell: castMotion(0.3, 0.16, { 0.07: coiled, 0.14: raised, 0.24: raised }),
  castspell_2: castMotion(0.46, 0.2, {
    0.11: drawn,
    0.2: { ...lunge, 'arm-far': 78, 'fore-far': -34, weapon1: { angle: -86, sy: 1.2 } },
    0.34: { ...lunge, 'arm-far': 82, 'fore-far': -34, weapon1: { angle: -86, sy: 1 } },
  }),
  castspell_3: castMotion(0.6, 0.32, {
    0.16: { ...raised, 'arm-near': 160, 'fore-near': 10 },
    0.26: { ...raised, root: { sx: 0.94, sy: 1.08 }, hip: { y: 6 }, 'arm-near': 170 },
    0.32: planted,
    0.38: { ...planted, root: { x: 0, y: 0, sx: 1, sy: 1 } },
    0.46: { ...planted, root: { x: 0, y: 0, sx: 1, sy: 1 }, cape: -10 },
  }),

  attack_ult_1: demonCuts(),
  attack_ult_2: whirlwind(),
  attack_ult_3: giantBlade(),
  attack_ult: unknownCut(),

  // Victory at the end of a stage.
  cheer: {
    length: 0.5,
    plays: 0,
    fade: 0.12,
    keys: {
      0: { ...cheering, root: { sx: 1.06, sy: 0.92 }, hip: { y: -8 }, 'leg-near': -16, 'leg-far': 16, tail: 26 },
      0.25: { ...cheering, root: { sx: 0.96, sy: 1.06 }, hip: { y: 34 }, 'leg-near': -30, 'foot-near': -20, cape: 16 },
    },
  },

  // A slide takes a tenth of a second, so its pose is complete from the first frame on.
  slide: {
    length: 0.3,
    fade: 0.02,
    events: [[0, 'playSound|hero_slide']],
    keys: {
      0: { ...dash, root: { sx: 1.2, sy: 0.86 } },
      0.3: { ...dash, root: { sx: 1.06, sy: 0.94 }, cape: -64, 'hair-back': -20 },
    },
    slots: { face: fierce },
  },
};

/** Two quick cuts, one after a spin, and one from a jump. */
function attack3(): Motion {
  // Keep these in order of time, because `slashTrails` measures the gaps between neighbours. The
  // first trail fades 0.55 * 0.09 s after its hit, at about 0.14, and the second begins at 0.145,
  // so one bone can show them all.
  const trails = slashTrails([
    { at: 0.09, from: 4, to: -40 },
    { at: 0.18, from: 20, to: 80 },
    { at: 0.3, from: 4, to: -40 },
    { at: 0.46, from: -4, to: -40 },
  ]);
  // The four hits each fire `onAttack`, but only the first fires `onExtraAttack`. Two turns mirror
  // her and mirror her back, and the second is complete at 0.3, just in time for the third hit.
  // The number of turns must stay even, or she would finish the combo mirrored.
  return {
    length: 0.76,
    fade: 0.04,
    events: [
      [0.01, 'attackStart'],
      [0.04, 'moveCharacter|80|24'],
      [0.05, 'playSound|sword_attack_3'],
      [0.09, 'onAttack'],
      [0.09, 'onExtraAttack|attack'],
      [0.13, 'moveCharacter|80|24'],
      [0.18, 'onAttack'],
      [0.26, 'playSound|sword_attack_3_2'],
      [0.3, 'onAttack'],
      [0.35, 'moveCharacter|110|50'],
      [0.36, 'playRandomSound|hero_longsword_voice_1|hero_longsword_voice_2|hero_longsword_voice_3'],
      [0.42, 'playSound|sword_attack_4'],
      [0.46, 'onAttack'],
      [0.46, `addBattleEffect|${DUST}|90|0|0.8`],
      [0.48, 'attackEnd'],
    ],
    keys: mergeKeys(
      {
        0.05: drawn,
        0.09: cut,
        0.135: coiled,
        0.18: scooped,
        0.21: risen,
        0.26: drawn,
        0.3: cut,
        0.345: coiled,
        0.39: leap,
        0.42: leap,
        0.46: smash,
        0.52: smashed,
        0.61: smashed,
      },
      turns(0.225, 0.275),
      trails.keys,
    ),
    slots: {
      face: fierce,
      slash: trails.slash,
      ...spinRing([0, 0], [0.2, 0], [0.225, 0.9], [0.285, 0.8], [0.34, 0]),
    },
  };
}

/**
 * Runs from the far parts to the near ones. The ring is split into `whirl`, listed before the
 * body, and `whirl-front` after it; both hang on the bone `whirl`, so that the halves move as one
 * around her.
 */
const slots: (string | Slot)[] = [
  shadow,
  { name: 'glow', picture: 'hero/glow', hidden: true, add: true },
  { name: 'slash', picture: 'hero/slash', hidden: true },
  { name: 'whirl', picture: 'hero/whirl', hidden: true },
  'tail',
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
  { name: 'hair-front', bone: 'head' },
  { name: 'face', bone: 'head', picture: 'hero/face' },
  { name: 'whirl-front', bone: 'whirl', picture: 'hero/whirl-front', hidden: true },
];

/**
 * Spread below into her own versions. If the base lost `hit`, `...hit!` would spread nothing and
 * raise no error at run time.
 */
const { hit, idle } = twoLegged.motions!;
/** Moves the tail aside while she lies on her back. */
const { float, dead, stand } = falls(0, { tail: -84 });

/**
 * The sword is at the end of a chain: torso, `arm-far`, `fore-far`, `hand-far`, `weapon1`. Turning
 * any of them turns the blade too, so a changed arm or torso angle needs a matching one in
 * `weapon1`. `slash` and `whirl` hang on the root instead, so the mirroring of the hip in `turns`
 * leaves them alone.
 */
const bones: FigureSource['bones'] = {
  cape: ['torso', -6, 42],
  tail: ['torso', -12, 2],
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
  whirl: ['root', 0, 44],
};
/** The hero always runs, so this is her motion `walk`. */
const run = gait({ length: 0.4, stride: 1.35, lean: 15, bounce: 8 }, bones);

/** Makes the tail follow the cape, 0.03 s later. */
function withMovingTail(motions: Motions): Motions {
  // Returns a new motion and leaves the given one as it was, which matters for motions that come
  // from the base.
  const follow = (motion: Motion): Motion => {
    const tail: Record<number, Pose> = {};
    // Object keys are strings, so the time has to become a number before 0.03 is added.
    for (const [at, { cape }] of Object.entries(motion.keys ?? {})) {
      // A cape of -44 at 0.1 gives a tail of 35.2 at 0.13. Near the end, the time is limited to
      // the length: the cape key of `slide` at 0.3 moves the tail at 0.3, not at 0.33. A cape
      // given as an object is passed over.
      if (typeof cape === 'number') tail[Math.min(Number(at) + 0.03, motion.length)] = { tail: cape * -0.8 };
    }
    // The motion's own keys are merged last, so a tail that a pose sets itself wins over the
    // derived one at the same time.
    return { ...motion, keys: mergeKeys(tail, motion.keys ?? {}) };
  };
  return Object.fromEntries(Object.entries(motions).map(([name, motion]) => [name, follow(motion)]));
}

/**
 * The step sounds and cape keys of `walk` are fixed times that fit a cycle of 0.4 s: the sounds
 * are half a cycle apart. Change them together with the length of `run`. `heroMotions` is spread
 * last and would replace a motion of the same name above it.
 */
export const hero: FigureSource = {
  base: twoLegged,
  pictures: 'hero',
  bones,
  slots,
  motions: withMovingTail({
    idle: {
      ...idle!,
      keys: mergeKeys(idle!.keys!, { 0.4: { cape: -5 }, 0.5: { tail: 16 }, 0.55: { weapon1: 3 }, 0.8: { tail: -5 } }),
      slots: {
        face: [
          [0, 'hero/face'],
          [0.94, 'hero/face-shut'],
          [1.04, 'hero/face'],
        ],
      },
    },
    walk: {
      ...run,
      events: [
        [0.02, 'playSound|hero_walk'],
        [0.22, 'playSound|hero_walk'],
      ],
      keys: mergeKeys(run.keys!, {
        0: { cape: -34, 'hair-back': -8 },
        0.1: { cape: -44, 'hair-back': -14 },
        0.2: { cape: -34, 'hair-back': -8 },
        0.3: { cape: -44, 'hair-back': -14 },
      }),
    },
    hit: { ...hit!, slots: { face: hurt } },
    // `Hero` plays the cry when she is hit; this is the groan on the ground.
    float: {
      ...float!,
      events: [...float!.events!, [0.46, 'playSound|hero_longsword_hit_1']],
      slots: { face: hurt },
    },
    dead: {
      ...withStartEvents(dead!, 'playSound|hero_longsword_dead'),
      slots: {
        face: [
          [0, 'hero/face-hurt'],
          [0.62, 'hero/face-shut'],
        ],
      },
    },
    stand: stand!,
    ...heroMotions,
  }),
};
