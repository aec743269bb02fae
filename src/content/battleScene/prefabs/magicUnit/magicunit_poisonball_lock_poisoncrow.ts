// Swells in the air beside the crow, then falls on the hero.
import { POISON } from '../../families/colors';
import { magicUnit, shadow, splash, throwArc } from '../../families/magicUnit';

/**
 * The ball swells to 1.35, settles at 1.15 by 0.4, and only then leaves. The move takes 600
 * milliseconds, so 0.4 + 0.6 gives the hit at 1; keep throwArc in step.
 */
export default magicUnit({
  length: 1.45,
  events: [
    [0.4, 'moveToTarget|0|0|600'],
    [1, 'onAttack'],
    [1, 'onAttackEffect|summon_magicunit_poisonmire_2'],
    [1, 'playSound|hit_blood_1'],
  ],
  parts: {
    shadow: shadow(1, 1),
    ball: {
      picture: 'thing/poison',
      track: {
        ...throwArc(170, 260, 0.6, 0.4),
        scale: [
          [0, 0],
          [0.3, 1.35],
          [0.4, 1.15],
          [1, 1.15],
        ],
      },
    },
    splash: splash(POISON, 1.05, 1),
  },
});
