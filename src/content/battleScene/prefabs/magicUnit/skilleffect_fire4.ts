/*
 * Burns smaller and shorter, 0.6 seconds, with one attack at 0.08.
 */
import { FIRE } from '../../families/colors';
import { flames, magicUnit } from '../../families/magicUnit';

export default magicUnit({ length: 0.6, events: [[0.08, 'onAttack']], parts: { fire: flames(FIRE, 0.85, 0, 0.6) } });
