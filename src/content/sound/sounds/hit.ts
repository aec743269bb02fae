// What a blow meets. Each has an edge, a body and, for blades, a short ring.
import { at, BLADE, BLOCK, bubble, effects, knock, rush, SKIN, type Sound, snap, thump } from '../kit';

const hit = effects('Hits', -14);

export const hits: Record<string, Sound> = {
  hit_cut_light_1: hit('Light cut, high', 0.16, snap(0.09, [6500, 2600]), thump(0.11, 520, 210, 0.5)),
  hit_cut_light_2: hit('Light cut, middle', 0.17, snap(0.1, [5200, 1900]), thump(0.12, 450, 170, 0.5)),
  hit_cut_light_3: hit('Light cut, low', 0.18, snap(0.11, [4200, 1400]), thump(0.13, 380, 140, 0.6)),
  hit_cut_mid_1: hit(
    'Cut',
    0.22,
    snap(0.11, [5000, 1500], 0.9),
    thump(0.16, 400, 120, 0.8),
    knock(BLOCK, 330, 0.09, 0.2),
  ),
  hit_cut_mid_2: hit(
    'Cut, ringing',
    0.26,
    snap(0.1, [5600, 2000], 0.9),
    thump(0.15, 430, 140, 0.7),
    knock(BLADE, 1100, 0.24, 0.07),
  ),
  hit_cut_mid_3: hit(
    'Cut by magic',
    0.26,
    rush(0.14, [2600, 6500, 3200], 0.8),
    at(0.03, snap(0.12, [3800, 1200], 0.8), thump(0.16, 340, 110, 0.7), knock(BLADE, 1700, 0.2, 0.04)),
  ),
  hit_cut_mid_4: hit(
    'Double cut',
    0.28,
    snap(0.07, [6000, 2400], 0.7),
    at(0.07, snap(0.11, [4400, 1300]), thump(0.17, 390, 115, 0.8)),
  ),
  hit_cut_heavy_1: hit(
    'Heavy cut',
    0.38,
    snap(0.16, [4600, 700]),
    thump(0.28, 340, 74, 1),
    knock(SKIN, 150, 0.2, 0.3),
    at(0.01, knock(BLADE, 720, 0.34, 0.08)),
  ),
  hit_skill_cut_1: hit(
    'Cut of a great skill',
    0.5,
    rush(0.12, [1500, 7000], 0.7),
    at(0.05, snap(0.2, [6000, 900]), thump(0.3, 420, 80, 0.9), knock(BLADE, 980, 0.42, 0.12)),
    at(0.12, snap(0.14, [3000, 900], 0.4)),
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
  hit_fist_1: hit('Punch', 0.24, snap(0.05, [1900, 600], 0.9), thump(0.2, 300, 92, 1), knock(SKIN, 210, 0.1, 0.4)),
  hit_fist_2: hit(
    'Punch in the belly',
    0.28,
    snap(0.09, [900, 300], 0.9),
    thump(0.24, 220, 68, 1),
    at(0.04, bubble(170, 0.12, 0.3)),
  ),
};
