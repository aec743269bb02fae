// Thrown at the hero: he has the length of its flight to get away.
import { blast } from '../../families/blast';
import { EARTH } from '../../families/colors';
import { bow, magicUnit, shadow } from '../../families/magicUnit';

export default magicUnit({
  length: 1,
  events: [
    [0, 'moveToTarget|0|0|600'],
    [0.6, 'onAttack'],
    [0.6, 'playSound|enemy_base_zadi'],
  ],
  parts: {
    shadow: shadow(1, 0.6),
    stone: { picture: 'thing/stone', track: bow(90, 230, 0.6) },
    ...blast(EARTH, 0.75, 0.6),
  },
});
