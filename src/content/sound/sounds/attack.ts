// Swings of the hero's sword. Pitch and length differ, so that a combo sounds like a short tune.
import { at, BLADE, type Curve, effects, knock, rush, type Sound, takes, thump, tone } from '../kit';

/**
 * Must stay within the -20 to -18 dB that the sound test allows for Blade.
 */
const swing = effects('Blade', -18.4);

/**
 * Narrower band than a plain `rush`: 2.4 instead of 1.6.
 */
const edge = (length: number, corner: Curve) => rush(length, corner, 1, 2.4);
/**
 * Faint ring of the blade. It starts at 0.07 s, just before an `edge` of 0.2 s is loudest at 0.09
 * s.
 */
const ring = (pitch: number) => at(0.07, knock(BLADE, pitch, 0.16, 0.05));

/**
 * The keys become paths in the bundle. With `takes`, each array is one variant of the same swing.
 * The first number is the length in seconds, which the parts should fill: in `sword_attack_5_2`
 * the knock starts at 0.22 s and lasts 0.28 s, so it ends exactly at 0.5 s.
 */
export const attack: Record<string, Sound> = {
  sword_attack_1: takes(
    swing,
    'Cut down',
    0.22,
    [edge(0.2, [5200, 3900, 2100]), ring(1250)],
    [edge(0.18, [6200, 4100, 2500]), ring(1420)],
  ),
  sword_attack_1_2: swing('Quick cut', 0.16, edge(0.14, [3400, 6200, 3600]), ring(1900)),
  sword_attack_2: takes(
    swing,
    'Cut up',
    0.24,
    [edge(0.2, [1900, 3600, 6800]), ring(1500)],
    [edge(0.22, [1600, 3000, 5600]), ring(1700)],
  ),
  sword_attack_3: swing('Turning cut', 0.3, edge(0.28, [2000, 4400, 2400, 5200, 2000])),
  sword_attack_3_2: swing('Turning cut back', 0.26, edge(0.24, [5800, 2600, 4800, 2200])),
  sword_attack_4: swing(
    'Jump attack',
    0.36,
    edge(0.34, [1300, 2000, 5200, 1500]),
    tone({ pitch: [420, 180], length: 0.3, level: 0.12, attack: 0.15 }),
  ),
  sword_attack_5: swing('Great cut', 0.42, edge(0.34, [1400, 5600, 1700]), at(0.13, knock(BLADE, 900, 0.3, 0.06))),
  sword_attack_5_2: swing(
    'Last cut',
    0.5,
    edge(0.24, [1400, 2400, 4200]),
    at(0.14, edge(0.3, [2600, 6400, 1500])),
    at(0.22, knock(BLADE, 1250, 0.28, 0.07), thump(0.2, 260, 90, 0.15)),
  ),
};
