/*
 * Makes a wider poison puddle, radius 120, that lasts 6.2 seconds.
 */
import { poisonPuddle } from '../../families/magicUnit';

export default poisonPuddle({ clip: 'ground_long', length: 6.2, radius: 120 });
