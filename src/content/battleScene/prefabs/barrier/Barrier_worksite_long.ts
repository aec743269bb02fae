/*
 * Thicket barrier that measures 350 by 150.
 */
import { thicket } from '../../families/barrier';

export default thicket(350, 150);
