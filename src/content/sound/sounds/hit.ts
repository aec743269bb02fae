// What a blow meets. Each has an edge, a body and, for blades, a short ring.
import {
  at,
  BLADE,
  BLOCK,
  bubble,
  crumbs,
  effects,
  knock,
  rush,
  SKIN,
  type Sound,
  STONE,
  snap,
  takes,
  thump,
  together,
} from '../kit';

const hit = effects('Hits', -13.4);

/** What a blade does to leather, wood and fur: a bright edge, and a crunch below it. */
const slice = (length: number, corner: number, level = 1) =>
  together(
    snap(length, [corner, corner * 0.4], level),
    snap(length * 0.8, [corner * 0.4, corner * 0.22], level * 0.8, 1.5),
  );

export const hits: Record<string, Sound> = {
  hit_cut_light_1: hit('Light cut, high', 0.15, slice(0.08, 6800), thump(0.1, 560, 230, 0.4)),
  hit_cut_light_2: hit('Light cut, middle', 0.17, slice(0.1, 5000), thump(0.12, 430, 165, 0.45)),
  hit_cut_light_3: hit(
    'Light cut, twice',
    0.19,
    slice(0.05, 4200, 0.8),
    at(0.045, slice(0.1, 5600), thump(0.12, 360, 140, 0.5)),
  ),
  // four takes: nearly every blow of the hero's sounds so
  hit_cut_mid_1: takes(
    hit,
    'Cut',
    0.22,
    [slice(0.12, 4600), thump(0.16, 400, 118, 0.62), knock(BLOCK, 340, 0.09, 0.2)],
    [slice(0.09, 3600), thump(0.15, 520, 150, 0.7), knock(BLOCK, 460, 0.08, 0.3)],
    [slice(0.05, 5200, 0.7), at(0.03, slice(0.1, 3900)), thump(0.17, 350, 105, 0.6)],
    [slice(0.11, 4100), thump(0.13, 640, 190, 0.6), at(0.02, knock(BLADE, 900, 0.16, 0.12))],
  ),
  hit_cut_mid_2: hit('Cut, ringing', 0.24, slice(0.1, 5600), thump(0.15, 430, 140, 0.5), knock(BLADE, 1100, 0.3, 0.22)),
  hit_cut_mid_3: hit(
    'Cut by magic',
    0.26,
    rush(0.14, [2200, 6500, 3200], 0.8),
    at(0.03, slice(0.12, 3800, 0.8), thump(0.16, 340, 110, 0.55), knock(BLADE, 1700, 0.2, 0.08)),
  ),
  hit_cut_mid_4: hit(
    'Double cut',
    0.28,
    slice(0.07, 5800, 0.8),
    at(0.075, slice(0.12, 4200), thump(0.17, 390, 115, 0.65)),
  ),
  hit_cut_heavy_1: hit(
    'Heavy cut',
    0.38,
    slice(0.14, 3400, 0.8),
    knock(SKIN, 290, 0.3, 0.6),
    at(0.01, thump(0.34, 300, 72, 1.2), knock(BLADE, 720, 0.34, 0.12)),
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
  hit_blood_2: hit(
    'Big splash',
    0.36,
    snap(0.22, [1700, 500], 0.9),
    at(0.02, bubble(260, 0.1, 0.8)),
    at(0.1, bubble(390, 0.07, 0.6)),
    at(0.16, bubble(300, 0.08, 0.4)),
    at(0.23, bubble(560, 0.05, 0.3)),
  ),
  hit_stick: hit('Stick on wood', 0.16, knock(BLOCK, 620, 0.14), snap(0.02, 3000, 0.6)),
  // strikes the hero: hollow and round, no edge
  hit_fist_1: hit(
    'Punch',
    0.24,
    snap(0.05, [1300, 500], 0.9, 1.4),
    thump(0.2, 280, 92, 0.9),
    knock(SKIN, 330, 0.16, 0.8),
  ),
  // what the hero's skills let fall on foes: a thud that crumbles
  hit_fist_2: hit(
    'Stone thud',
    0.28,
    knock(STONE, 1250, 0.1, 0.7),
    thump(0.12, 640, 220, 0.4),
    crumbs(0.27, 9, 2300, 0.8),
  ),
};
