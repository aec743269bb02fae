/*
 * Thicket of 220 by 700, with the second measure the larger one.
 */
import { thicket } from '../../families/barrier';

export default thicket(220, 700);
