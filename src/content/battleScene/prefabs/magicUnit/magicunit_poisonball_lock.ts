import { POISON } from '../../families/colors';
import { magicUnit, shadow, splash, throwArc } from '../../families/magicUnit';

/** Seconds of flight; leaves the player enough time to walk away. */
const FLIGHT = 0.66;

export default magicUnit({
  length: 1.11,
  events: [
    [0, 'moveToTarget|0|0|660'],
    [FLIGHT, 'onAttack'],
    [FLIGHT, 'onAttackEffect|summon_magicunit_poisonmire'],
    [FLIGHT, 'playSound|hit_blood_1'],
  ],
  parts: {
    shadow: shadow(0.9, FLIGHT),
    ball: { picture: 'thing/poison', track: throwArc(90, 230, FLIGHT) },
    splash: splash(POISON, 0.95, FLIGHT),
  },
});
