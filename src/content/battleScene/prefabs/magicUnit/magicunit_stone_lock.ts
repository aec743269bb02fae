// Rock thrown at the hero, who can dodge it during its flight.
import { blast } from '../../families/blast';
import { EARTH } from '../../families/colors';
import { magicUnit, shadow, throwArc } from '../../families/magicUnit';

/** Seconds of flight; leaves the player enough time to walk away. */
const FLIGHT = 0.66;

export default magicUnit({
  length: 1.06,
  events: [
    [0, 'moveToTarget|0|0|660'],
    [FLIGHT, 'onAttack'],
    [FLIGHT, 'playSound|enemy_base_zadi'],
  ],
  parts: {
    shadow: shadow(1, FLIGHT),
    stone: { picture: 'thing/stone', track: throwArc(90, 230, FLIGHT) },
    ...blast(EARTH, 0.75, FLIGHT),
  },
});
