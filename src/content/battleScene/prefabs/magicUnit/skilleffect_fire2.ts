/*
 * Burns for 0.9 seconds and attacks once, at 0.12, shortly after its sound.
 */
import { FIRE } from '../../families/colors';
import { flames, magicUnit } from '../../families/magicUnit';

export default magicUnit({
  length: 0.9,
  events: [
    [0.12, 'onAttack'],
    [0, 'playSound|skilleffect_fire'],
  ],
  parts: { fire: flames(FIRE, 1.05, 0, 0.9, 2) },
});
