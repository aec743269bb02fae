/*
 * Makes a poison puddle of radius 80 that lasts 3.2 seconds.
 */
import { poisonPuddle } from '../../families/magicUnit';

export default poisonPuddle({ clip: 'ground_short', length: 3.2, radius: 80 });
