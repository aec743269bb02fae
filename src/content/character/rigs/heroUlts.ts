// Motions of the hero's four ultimate skills. They use attack effects of their own, independent of her last attack.
import type { Motion } from '../../../engine/figure/FigureData';
import { mergeKeys, type Pose } from './common';
import {
  type Cut,
  coiled,
  cut,
  cutThrough,
  DUST,
  dash,
  drawn,
  fierce,
  leap,
  raised,
  risen,
  scooped,
  shut,
  slashTrails,
  smash,
  smashed,
  spinRing,
  turns,
} from './heroPoses';

/**
 * Seconds from the last hit until the player can steer again. Short, because the hit stop already leaves time to look.
 */
const AFTER = 0.06;
/**
 * Comes shortly before the final blow: 0.2 s in `demonCuts`, 0.09 s in `whirlwind` and 0.18 s in
 * `giantBlade`.
 */
const LONG_SHOUT = 'playSound|voice_attack_long_1_1';

/** Dashes to the target, cuts four times from all sides, and once with full force. */
export function demonCuts(): Motion {
  // The second cut goes behind her, at angles around 180. `turns` mirrors her body before it, at
  // 0.375, and back at 0.485. The trail hangs on the root and isn't mirrored, so it needs the rear
  // angles itself.
  const cuts: readonly Cut[] = [
    { at: 0.3, from: 20, to: 80 },
    { at: 0.42, from: 176, to: 220 },
    { at: 0.54, from: 20, to: 80 },
    { at: 0.66, from: 4, to: -40 },
  ];
  // The final blow is added only for its trail, since its sound and damage differ from those of
  // the four cuts. It must come last, because the list has to be in order of time.
  const trails = slashTrails([...cuts, { at: 1, from: -4, to: -40 }], 1.25);
  // `endGhost` at 1.05 has to stay within the length of 1.06, so `AFTER` can't shrink below 0.05
  // without moving it.
  return {
    length: 1 + AFTER,
    events: [
      [0.02, 'startGhost'],
      [0.1, 'moveToTarget|90|0|120'],
      [0.1, 'playSound|hero_slide'],
      ...cuts.flatMap(({ at }): [number, string][] => [
        [at - 0.03, 'playSound|sword_attack_2'],
        [at, 'onAttackEffect|test_hero_1_attack_ult_1_1_damage'],
      ]),
      [0.8, LONG_SHOUT],
      [0.9, 'playSound|sword_attack_5'],
      [1, 'onAttackEffect|test_hero_1_attack_ult_1_2_damage'],
      [1, `addBattleEffect|${DUST}|90|0|1.2`],
      [1.05, 'endGhost'],
    ],
    keys: mergeKeys(
      {
        0.1: coiled,
        0.13: dash,
        0.22: dash,
        0.3: scooped,
        0.34: risen,
        0.42: cut,
        0.48: coiled,
        0.54: scooped,
        0.58: risen,
        0.66: cut,
        0.74: coiled,
        0.88: leap,
        0.94: leap,
        1: smash,
        [1 + AFTER]: smashed,
      },
      turns(0.375, 0.485),
      trails.keys,
    ),
    slots: { face: fierce, slash: trails.slash },
  };
}

/** Spins faster and faster, and ends with a shock wave. */
export function whirlwind(): Motion {
  // The gaps shrink from 0.07 to 0.05 s. They can't get smaller: each hit has a turn that takes
  // 0.025 s on either side, so closer turns would overlap.
  const hits: readonly number[] = [0.13, 0.2, 0.26, 0.32, 0.37, 0.42, 0.47];
  const arms: Pose = { 'arm-far': 52, 'fore-far': -34, weapon1: -76, 'arm-near': -80, 'fore-near': 10, cape: -40 };
  const spin: Record<number, Pose> = {};
  // Each hit lifts her by 3 more, from 0 at the first to 18 at the seventh.
  hits.forEach((at, i) => {
    const side = i % 2 ? 1 : -1;
    spin[at] = { ...arms, root: { y: i * 3 }, whirl: { sx: side * 1.15, sy: 1.1 } };
    // Flips the ring within 0.002 s, too fast to be seen. After the first hit it jumps from -1.15
    // to 0.8 and then widens to 1.15 until the second, so it never visibly shrinks through zero.
    spin[at + 0.002] = { whirl: { sx: -side * 0.8, sy: 0.9 } };
  });
  // The seven hits and the additional turn at 0.5 make eight turns, an even number, so she faces
  // forward again for the shock wave. The ring contracts to 0.7 at 0.55 and bursts to 1.7 with the
  // last hit.
  return {
    length: 0.61 + AFTER,
    events: [
      [0.02, 'startGhost'],
      ...hits.flatMap((at): [number, string][] => [
        [at - 0.03, 'playSound|sword_attack_3'],
        [at, 'onAttackEffect|test_hero_1_attack_ult_2_1_damage'],
      ]),
      [0.52, LONG_SHOUT],
      [0.56, 'playSound|sword_attack_5_2'],
      [0.61, 'onAttackEffect|test_hero_1_attack_ult_2_2_damage'],
      [0.61, 'addBattleEffect|battle_effect_wave'],
      [0.64, 'endGhost'],
    ],
    keys: mergeKeys(
      {
        0.09: coiled,
        ...spin,
        0.55: { ...coiled, whirl: { scale: 0.7 } },
        0.61: { ...risen, whirl: { scale: 1.7 } },
        0.66: { ...risen, root: { x: 14, y: 0, sx: 1, sy: 1 } },
      },
      turns(...hits.map((at) => at - 0.03), 0.5),
    ),
    slots: { face: fierce, ...spinRing([0.09, 0], [0.13, 0.9], [0.48, 1], [0.55, 0.2], [0.61, 1], [0.66, 0]) },
  };
}

/** The sword becomes gigantic and strikes once. */
export function giantBlade(): Motion {
  // The trail is written by hand here, with a scale of up to 3 and opacities of its own, to match
  // a blade stretched to 3.8. The last key must bring the sword back to scale 1, since a size that
  // is left out would carry on. The length is fixed, so `AFTER` has no effect on this skill.
  return {
    length: 1,
    events: [
      [0.1, 'playSound|effect_powerup'],
      [0.2, 'onAttackEffect|test_hero_1_attack_ult_3_2_damage'],
      [0.7, LONG_SHOUT],
      [0.78, 'playSound|sword_attack_5'],
      [0.88, 'onAttackEffect|test_hero_1_attack_ult_3_1_damage'],
      [0.88, `addBattleEffect|${DUST}|260|0|2`],
      [0.88, 'playSound|boss_zadi'],
    ],
    keys: mergeKeys(
      {
        0.12: coiled,
        0.2: risen,
        0.55: { ...raised, hip: { y: 4 }, weapon1: { angle: -44, sx: 1.9, sy: 3.2 }, 'arm-near': 150 },
        0.74: { ...drawn, hip: { y: 10 }, weapon1: { angle: -90, sx: 2.2, sy: 3.8 }, 'arm-near': 150 },
        0.82: { ...drawn, hip: { y: 12 }, weapon1: { angle: -96, sx: 2.2, sy: 3.8 }, 'arm-near': 150 },
        0.88: { ...smash, weapon1: { angle: -36, sx: 2.2, sy: 3.8 } },
        0.92: { ...smashed, weapon1: { angle: -36, sx: 2.2, sy: 3.8 } },
        1: { ...cutThrough, weapon1: { angle: -56, scale: 1 } },
      },
      {
        0.83: { slash: { angle: 90, scale: 2.4 } },
        0.88: { slash: { angle: 4, scale: 2.8 } },
        1: { slash: { angle: -12, scale: 3 } },
      },
    ),
    slots: {
      face: fierce,
      glow: [
        [0.2, 0],
        [0.55, 1],
        [0.88, 0.6],
        [1, 0],
      ],
      slash: [
        [0, 0],
        [0.83, 0],
        [0.87, 1],
        [0.94, 0.9],
        [1, 0],
      ],
    },
  };
}

/** Closes her eyes, cuts six times in all directions, and lowers the sword before the last hit. */
export function unknownCut(): Motion {
  // At gaps of 0.06 s, a trail rises for 0.024 and fades for 0.033 s, so each is gone before the
  // next begins.
  const cuts = [0.5, 0.56, 0.62, 0.68, 0.74, 0.8].map((at, i): Cut => {
    // Gives -150, -89, -28, 33, 94 and 155, which spreads the cuts around the full circle.
    const from = i * 61 - 150;
    // Alternates the direction: the first cut runs from -150 to -200, the second from -89 to -39.
    // The trail changes its side of the blade accordingly.
    return { at, from, to: from + (i % 2 ? 50 : -50) };
  });
  const trails = slashTrails(cuts, 1.7);
  // Her body holds `cutThrough` from 0.5 to 0.84, so during the six cuts only the trails move. The
  // damage effects are the two that `whirlwind` uses, so changing them affects both skills.
  return {
    length: 1.1 + AFTER,
    events: [
      [0.4, 'startGhost'],
      [0.42, 'moveToTarget|-80|0|80'],
      ...cuts.flatMap(({ at }): [number, string][] => [
        [at - 0.02, 'playSound|sword_attack_1_2'],
        [at, 'onAttackEffect|test_hero_1_attack_ult_2_1_damage'],
      ]),
      [0.9, 'endGhost'],
      [1.1, 'onAttackEffect|test_hero_1_attack_ult_2_2_damage'],
      [1.1, 'playSound|hit_skill_cut_1'],
    ],
    keys: mergeKeys(
      {
        0.16: { ...coiled, torso: -30 },
        0.42: { ...coiled, torso: -36, hip: { y: -13 } },
        0.46: cut,
        0.5: cutThrough,
        0.84: cutThrough,
        1.04: { ...raised, 'arm-far': 60, weapon1: 80 },
        1.12: { torso: -8, head: -8, 'arm-far': -50, weapon1: -50, cape: -20 },
        [1.1 + AFTER]: { torso: -8, head: -8, 'arm-far': -50, weapon1: -50, cape: -4 },
      },
      trails.keys,
    ),
    slots: { face: shut, slash: trails.slash },
  };
}
