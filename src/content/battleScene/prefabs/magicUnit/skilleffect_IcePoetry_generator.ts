/*
 * Sets up the shared generator with count 6 and step 0.25.
 */
import { generator } from '../../families/magicUnit';

export default generator(6, 0.25);
