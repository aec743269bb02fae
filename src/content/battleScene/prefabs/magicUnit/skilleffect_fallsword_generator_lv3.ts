/*
 * Sets up the shared generator with count 10 and step 0.15.
 */
import { generator } from '../../families/magicUnit';

export default generator(10, 0.15);
