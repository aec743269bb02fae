/*
 * Sets up the shared generator with count 8 and step 0.4.
 */
import { generator } from '../../families/magicUnit';

export default generator(8, 0.4);
