/*
 * Builds a boss figure on the four-legged rig, with its own bone table, a crown and seven attack
 * motions. The poses are set up once as constants, and each attack places them on its timeline:
 * braced or scraping first, then tense, then a toss, a slam or a run of gallop poses. Walk, hit
 * and death take the rig's motions and pass them through the shared helpers. The constants build
 * on each other, so `legs` and `bracing` have to stay above the poses that use them.
 */
import { figure } from '../../../engine/figure/FigureData';
import { attackMotion, bossDeath, dust, type Pose, withDust, withStartEvents } from '../rigs/common';
import { fourLegged } from '../rigs/fourLegged';

/**
 * Sets four leg angles from two numbers; the far legs get 8 and 6 degrees more, so the pairs don't
 * move as one. `legs(10, -16)` gives 10 and 18 in front, -16 and -10 behind.
 */
const legs = (front: number, back: number): Pose => ({
  'leg-front-near': front,
  'leg-front-far': front + 8,
  'leg-back-near': back,
  'leg-back-far': back + 6,
});

/** Head down, the front hoof ready to scrape. */
const bracing: Pose = {
  root: { x: -14, y: 0, sx: 0.94, sy: 1.02 },
  torso: { angle: -7, y: -12 },
  head: { angle: -22, y: -12 },
  ...legs(10, -16),
};
/** Last pose before a charge. */
const tense: Pose = { ...bracing, root: { x: -30, y: 0, sx: 0.88, sy: 1.06 }, tail: 30 };
/**
 * The near front leg has to come after the spread, so that 38 replaces the 10 from `bracing`; the
 * far one stays at 18. Switching between this pose and `bracing` makes the hoof scrape.
 */
const scrape: Pose = { ...bracing, 'leg-front-near': 38, 'foot-front-near': -30 };
/**
 * The two halves of a stride: lifted by 24 with the legs flung apart (60 and -60), then down at 0
 * with the legs crossed under him (-44 and 44). `charging` picks them by index, so their order
 * matters.
 */
const gallop: readonly Pose[] = [
  { root: { x: 14, y: 24, sx: 1.12, sy: 0.93 }, torso: { angle: -6, y: 0 }, head: -22, ...legs(60, -60), tail: 24 },
  { root: { x: 14, y: 0, sx: 0.95, sy: 0.98 }, torso: { angle: 7, y: 0 }, head: -12, ...legs(-44, 44), tail: -10 },
];
/**
 * Follows `tense`, whose root is at x -30, so he lurches 60 forward. Copies with `head: 24`
 * replace the whole head entry, angle and y together, because a spread doesn't merge nested
 * objects.
 */
const toss: Pose = {
  root: { x: 30, y: 0, sx: 0.98, sy: 1.05 },
  torso: { angle: 20, y: 20 },
  head: { angle: 36, y: 6 },
  ...legs(36, -20),
  tail: 34,
};
/** Up on the hind legs. */
const reared: Pose = {
  root: { x: -24, y: 0, sx: 0.96, sy: 1.06 },
  torso: { angle: 46, y: 36 },
  head: 8,
  ...legs(56, -44),
  tail: -20,
};
/**
 * Squashed by the impact (sy 0.84). The keys after it in `attack_4` set the scale back to 1 but
 * repeat x 30, or the replaced root entry would lose his forward position.
 */
const slam: Pose = {
  root: { x: 30, y: 0, sx: 1.12, sy: 0.84 },
  torso: { angle: -8, y: -10 },
  head: -14,
  ...legs(26, -30),
  ground: { scale: 1.1 },
};

/**
 * Returns gallop keys 0.11 apart, to be spread into a motion's `keys`. `charging(0.9, 5)` gives
 * 0.9, 1.01, 1.12, 1.23 and 1.34, which still fits before the toss at 1.48; `charging(0.56, 4)`
 * ends at 0.89, inside a length of 0.95.
 */
function charging(from: number, strides: number): Record<number, Pose> {
  const keys: Record<number, Pose> = {};
  // Even strides take the lifted pose, so a charge starts with a leap. The same two pose objects
  // are reused for all strides and must not be changed in place.
  for (let i = 0; i < strides; i++) keys[from + i * 0.11] = gallop[i % 2]!;
  return keys;
}

/**
 * The legs hang from the torso, so tilting it moves them too. The fourth values of a leg and its
 * foot cancel out, 12 with -12 and -10 with 10; change them as a pair. Where a strike has a pose
 * of its own, its key time equals `at`, such as 0.75 for the toss and 0.86 for the slam, and
 * ground shakes use that time as well. Move them together.
 */
export default figure({
  base: fourLegged,
  pictures: 'boarking',
  bones: {
    ground: [null, 0, 0, 0, 2.6],
    dust: [null, 0, 0, 0, 1.2],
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
  slots: [...fourLegged.slots!, { name: 'crown', picture: 'crow/crown' }, dust],
  motions: {
    walk: withDust(fourLegged.motions!.walk!),
    hit: withStartEvents(fourLegged.motions!.hit!, 'tryRoarSound|20|boss_hit'),
    death: bossDeath(fourLegged.motions!.death!),
    // Tosses his head up.
    attack_1: attackMotion({
      length: 1.33,
      at: 0.75,
      tip: 'boss_ceo_attack_1_tip',
      voice: 'playSound|boss_sound_1',
      more: [[0.64, 'moveCharacter|100|80']],
      keys: { 0.16: bracing, 0.46: bracing, 0.67: tense, 0.75: toss, 0.96: { ...toss, head: 24 } },
    }),
    // Charges along the whole mark.
    attack_2: attackMotion({
      length: 1.9,
      at: [1, 1.32],
      tip: 'enemy_ram_attack_1_tip',
      voice: 'playSound|boss_sound_2',
      more: [
        [0.84, 'skillDash|0.56|620'],
        [0.84, 'playSound|boss_jump'],
      ],
      keys: {
        0.16: scrape,
        0.34: bracing,
        0.52: scrape,
        0.68: bracing,
        0.82: tense,
        ...charging(0.9, 5),
        1.48: toss,
      },
    }),
    // Short charge. The `attack_3` motions follow each other without a pause.
    attack_3_1: attackMotion({
      length: 0.95,
      at: 0.75,
      tip: 'enemy_club_elite_1_attack_skill_3_tip',
      voice: 'playSound|boss_sound_2',
      more: [[0.5, 'skillDash|0.36|460']],
      keys: { 0.16: scrape, 0.34: bracing, 0.49: tense, ...charging(0.56, 4) },
    }),
    attack_3_1_2: attackMotion({
      length: 0.95,
      at: 0.75,
      tip: 'enemy_club_elite_1_attack_skill_3_tip',
      voice: 'playSound|boss_sound_1',
      more: [[0.5, 'skillDash|0.36|460']],
      keys: { 0.16: bracing, 0.49: tense, ...charging(0.56, 4) },
    }),
    // Skids and turns.
    attack_3_2: attackMotion({
      length: 1.04,
      at: 0.75,
      tip: 'skilleffect_dynamite_tip',
      voice: 'playSound|boss_sound_1',
      sound: 'boss_chadi',
      keys: {
        0.16: bracing,
        0.6: tense,
        0.67: { root: { x: 16, sx: 1, sy: 1 }, torso: { angle: 10, y: -8 }, head: 14, ...legs(44, 20) },
        0.75: { root: { x: 24 }, torso: { angle: 14, y: -10 }, head: 24, ...legs(50, 26), tail: 40 },
        0.9: { root: { x: 8 }, torso: { angle: 2, y: -6 }, head: -6 },
      },
    }),
    attack_3_3: attackMotion({
      length: 1.36,
      at: 0.75,
      tip: 'boss_ceo_attack_1_tip',
      voice: 'playSound|boss_sound_1',
      more: [
        [0.62, 'moveCharacter|120|130'],
        [0.75, 'shakeGround|-10'],
      ],
      keys: { 0.16: bracing, 0.67: tense, 0.75: toss, 0.96: { ...toss, head: 24 } },
    }),
    // Rears up and slams the ground.
    attack_4: attackMotion({
      length: 1.5,
      at: 0.86,
      tip: 'skilleffect_dynamite_tip',
      voice: 'playSound|boss_sound_3',
      sound: 'boss_zadi',
      more: [
        [0.86, 'shakeGround|-20'],
        [0.86, 'addBattleEffect|battle_effect_zadi|110|0|1.6'],
      ],
      keys: {
        0.16: tense,
        0.48: reared,
        0.78: { ...reared, torso: { angle: 52, y: 48 } },
        0.86: slam,
        0.94: { ...slam, root: { x: 30, y: 0, sx: 1, sy: 1 } },
        1.12: { ...slam, root: { x: 30, y: 0, sx: 1, sy: 1 } },
      },
    }),
  },
});
