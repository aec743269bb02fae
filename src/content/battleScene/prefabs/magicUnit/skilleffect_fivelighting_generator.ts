/*
 * Sets up the shared generator with count 5 and step 0.25.
 */
import { generator } from '../../families/magicUnit';

export default generator(5, 0.25);
