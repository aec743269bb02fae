// The hero's blade through the air. Cuts differ in height and length, so that a chain of them has a tune.
import { at, BLADE, effects, knock, rush, type Sound, thump, tone } from '../kit';

const swing = effects('Blade', -19);

export const attack: Record<string, Sound> = {
  sword_attack_1: swing('Cut down', 0.22, rush(0.2, [1100, 2900, 900])),
  sword_attack_1_2: swing('Quick cut', 0.16, rush(0.14, [1800, 4200, 1900]), at(0.05, knock(BLADE, 1900, 0.1, 0.02))),
  sword_attack_2: swing('Cut up', 0.24, rush(0.22, [800, 1900, 3600])),
  sword_attack_3: swing('Turning cut', 0.3, rush(0.28, [900, 2200, 1200, 2600, 900], 1, 2.2)),
  sword_attack_3_2: swing('Turning cut back', 0.26, rush(0.24, [2900, 1300, 2400, 1100], 1, 2.2)),
  sword_attack_4: swing(
    'Falling blow',
    0.36,
    rush(0.34, [500, 900, 2600, 500]),
    tone({ pitch: [420, 180], length: 0.3, level: 0.12, attack: 0.15 }),
  ),
  sword_attack_5: swing('Great cut', 0.42, rush(0.34, [600, 3400, 800]), at(0.13, knock(BLADE, 900, 0.3, 0.05))),
  sword_attack_5_2: swing(
    'Last cut',
    0.5,
    rush(0.24, [700, 1600, 2600]),
    at(0.14, rush(0.3, [1600, 4600, 700])),
    at(0.22, knock(BLADE, 1250, 0.28, 0.07), thump(0.2, 260, 90, 0.15)),
  ),
};
