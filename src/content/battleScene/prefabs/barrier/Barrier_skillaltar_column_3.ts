/*
 * Altar column with the factor 0.8 and a golden colour.
 */
import { altarColumn } from '../../families/barrier';

export default altarColumn(0.8, 0xf7c64f);
