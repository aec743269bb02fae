// Hit sounds: a sharp attack and a short body.
import {
  at,
  BLADE,
  BLOCK,
  bell,
  bubble,
  crumbs,
  effects,
  knock,
  repeat,
  rush,
  SKIN,
  type Sound,
  STONE,
  snap,
  takes,
  thump,
  together,
  tone,
  voice,
} from '../kit';

/**
 * Every sound in this file goes through this maker, so one number balances them all against the
 * other groups. Sounds with a single version call it directly; those with several hand it to
 * `takes`, which then receives the title, the length and one array of layers for each version.
 */
const hit = effects('Hits', -13.4);

/** Blade on leather, wood or fur: a bright edge, and a crunch below it. */
const slice = (length: number, corner: number, level = 1) =>
  together(
    snap(length, [corner, corner * 0.4], level),
    snap(length * 0.8, [corner * 0.4, corner * 0.22], level * 0.8, 1.5),
  );

/**
 * Stands apart from the table because it is a voice among knocks and snaps. Only the second
 * version of the punch uses it, so the hero doesn't gasp at every blow. It starts there at 0.05
 * and lasts 0.22, which ends at 0.27, just within the punch's 0.28; a longer gasp needs a longer
 * punch.
 */
const GASP = voice({ say: 'hu', small: 1.5, pitch: [420, 300], length: 0.22, breath: 0.5, level: 1.6 });

/**
 * Each array is a complete version, so it needs its own attack and body; even the single `repeat`
 * of the feathers stands in an array. Where `slice` is used, its second snap takes over at the
 * pitch where the first one ends: slice(0.2, 2600, 1.1) gives a snap from 2600 to 1040 of length
 * 0.2 and level 1.1, and below it one from 1040 to 572 of length 0.16 and level 0.88. Because
 * `together` makes one layer of the two, `at` can move them as a unit, as in the heavy cut, where
 * a short bright slice comes first and a longer, lower one at 0.06.
 */
export const hits: Record<string, Sound> = {
  // The hero's normal hits, by the target's material; src/fight/attacks/hitSound.ts selects one.
  hit_cut_mid_1: takes(
    hit,
    'Cut on wood',
    0.26,
    [snap(0.012, 6500, 0.5), knock(BLOCK, 980, 0.12), at(0.055, knock(BLOCK, 740, 0.16))],
    [snap(0.015, 5600, 0.7), knock(BLOCK, 590, 0.2), at(0.1, knock(BLOCK, 500, 0.14, 0.6))],
    [snap(0.05, [5200, 2600], 1.2), knock(BLOCK, 1500, 0.06), at(0.03, crumbs(0.22, 8, 1900, 0.9, BLOCK))],
  ),
  hit_cut_light_1: takes(
    hit,
    'Cut on bark and iron',
    0.3,
    [snap(0.05, [2600, 900], 0.9), knock(BLOCK, 300, 0.14), at(0.04, crumbs(0.24, 8, 900, 0.6, BLOCK))],
    [snap(0.01, 6000, 0.4), knock(BLADE, 430, 0.7), knock(BLOCK, 340, 0.1, 0.5)],
    [knock(BLOCK, 540, 0.08, 0.9), at(0.07, knock(BLADE, 1050, 0.12, 0.5)), at(0.13, knock(BLOCK, 660, 0.14, 0.9))],
  ),
  hit_cut_light_2: takes(
    hit,
    'Cut on fur',
    0.26,
    [snap(0.06, [4400, 1600], 1, 1.1), at(0.02, snap(0.18, [1500, 700], 0.8, 1)), thump(0.12, 520, 210, 0.3)],
    [snap(0.025, 3000, 0.6), thump(0.16, 430, 170), at(0.09, thump(0.15, 340, 140, 0.7))],
    [snap(0.03, 3600, 1.2), rush(0.22, [600, 1900, 900], 0.9, 1.6)],
  ),
  hit_cut_light_3: takes(
    hit,
    'Cut on feathers',
    0.28,
    [rush(0.2, [5200, 2600, 1500], 1, 1.2), thump(0.16, 360, 125, 0.5)],
    [repeat([0, 0.05, 0.1, 0.15, 0.2], snap(0.04, [4200, 2600]), 0.85)],
    [snap(0.015, 7000, 0.9), thump(0.08, 620, 260, 0.5), at(0.05, rush(0.22, [1500, 3600, 7000], 0.9, 1.2))],
  ),
  hit_blood_2: takes(
    hit,
    'Cut on slime',
    0.3,
    [snap(0.025, 3800, 0.8), bubble(230, 0.1), at(0.06, bubble(390, 0.08, 0.8)), at(0.13, bubble(620, 0.06, 0.5))],
    [snap(0.16, [3200, 600], 0.9, 1.4), at(0.12, bubble(300, 0.16, 0.8))],
    [
      snap(0.02, 2600, 0.6),
      tone({ pitch: [900, 420, 260], length: 0.16, fall: 1.2 }),
      at(0.17, bubble(900, 0.06, 0.8)),
    ],
  ),
  // Its bells are in the key of the fight music.
  hit_cut_mid_2: takes(
    hit,
    'Critical hit',
    0.65,
    [snap(0.04, 6800), thump(0.16, 420, 100, 0.4), bell('e6', 1.1, 1.2), bell('b6', 0.9, 0.8)],
    [snap(0.04, 5600), thump(0.16, 460, 120, 0.4), bell('b5', 0.3, 1), at(0.09, bell('b6', 1, 1))],
    [snap(0.04, 7400), thump(0.16, 380, 90, 0.4), bell('e7', 1, 1), at(0.07, bell('g5', 0.9, 1))],
  ),
  hit_cut_mid_4: takes(
    hit,
    'Final hit',
    0.42,
    [
      snap(0.04, 5200, 0.8),
      thump(0.2, 420, 90, 0.7),
      at(0.04, knock(BLOCK, 880, 0.1, 0.8)),
      at(0.1, knock(BLOCK, 660, 0.1, 0.8)),
      at(0.17, knock(BLOCK, 440, 0.2, 0.9)),
    ],
    [snap(0.07, [4200, 1200], 1.4), at(0.02, thump(0.3, 340, 80)), at(0.12, crumbs(0.28, 8, 760, 1, BLOCK))],
    [
      snap(0.03, 6400, 1.3),
      at(0.02, rush(0.12, [5200, 1400], 0.8)),
      at(0.05, knock(BLOCK, 360, 0.16), thump(0.16, 300, 76, 0.5)),
    ],
  ),
  hit_cut_mid_3: hit(
    'Cut by magic',
    0.26,
    rush(0.14, [2200, 6500, 3200], 0.8),
    at(0.03, slice(0.12, 3800, 0.8), thump(0.16, 340, 110, 0.55), knock(BLADE, 1700, 0.2, 0.08)),
  ),
  hit_cut_heavy_1: takes(
    hit,
    'Heavy cut',
    0.38,
    [slice(0.05, 5600, 1.3), at(0.06, slice(0.2, 2600, 1.1), thump(0.3, 300, 72, 0.7), knock(BLOCK, 250, 0.2, 0.5))],
    [snap(0.06, [3400, 1000], 1.3), thump(0.26, 360, 84, 0.6), at(0.05, crumbs(0.3, 9, 900, 1.2, BLOCK))],
    [snap(0.03, 5600, 1.2), thump(0.16, 460, 130, 0.8), at(0.11, thump(0.26, 330, 76), knock(BLADE, 620, 0.5, 0.3))],
  ),
  hit_skill_cut_1: hit(
    'Cut of a great skill',
    0.5,
    rush(0.12, [1500, 7000], 0.7),
    at(0.05, slice(0.22, 5600), thump(0.3, 420, 80, 0.7), knock(BLADE, 980, 0.42, 0.2)),
    at(0.13, snap(0.14, [3000, 900], 0.4)),
  ),
  hit_stab_1: hit(
    'Stab',
    0.18,
    snap(0.03, 5200, 0.9),
    at(0.015, thump(0.13, 620, 180, 0.8), snap(0.1, [1800, 700], 0.6)),
  ),
  hit_stab_2: hit(
    'Deep stab',
    0.26,
    snap(0.04, 4200, 0.9),
    at(0.02, thump(0.18, 480, 110, 0.9), snap(0.18, [1300, 420], 0.7)),
    at(0.1, bubble(260, 0.08, 0.3)),
  ),
  hit_blood_1: hit(
    'Splash',
    0.26,
    snap(0.14, [2400, 800], 0.8),
    at(0.02, bubble(420, 0.07, 0.7)),
    at(0.08, bubble(610, 0.05, 0.5)),
    at(0.13, bubble(820, 0.04, 0.3)),
  ),
  hit_stick: hit('Stick on wood', 0.16, knock(BLOCK, 620, 0.14), snap(0.02, 3000, 0.6)),
  // Enemies hit the hero: dull, once with a gasp.
  hit_fist_1: takes(
    hit,
    'Punch',
    0.28,
    [snap(0.05, [1300, 500], 0.9, 1.4), thump(0.2, 280, 92, 0.9), knock(SKIN, 330, 0.16, 0.8)],
    [snap(0.05, [2200, 800], 0.6, 0.8), thump(0.1, 380, 150, 0.4), at(0.05, GASP)],
    [knock(SKIN, 230, 0.18), at(0.03, rush(0.12, [600, 1500], 0.7)), at(0.12, thump(0.14, 360, 150, 0.8))],
  ),
  // Falling stones of the hero's skills.
  hit_fist_2: hit(
    'Stone thud',
    0.28,
    knock(STONE, 1250, 0.1, 0.7),
    thump(0.12, 640, 220, 0.4),
    crumbs(0.27, 9, 2300, 0.8),
  ),
};
