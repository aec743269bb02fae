/*
 * Sets up the shared generator with count 4 and step 0.2.
 */
import { generator } from '../../families/magicUnit';

export default generator(4, 0.2);
