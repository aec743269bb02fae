/*
 * Same factor as the golden column, 0.8, but in violet.
 */
import { altarColumn } from '../../families/barrier';

export default altarColumn(0.8, 0xb288ec);
