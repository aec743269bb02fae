/*
 * Altar column with the factor 1.1 and a pink colour.
 */
import { altarColumn } from '../../families/barrier';

export default altarColumn(1.1, 0xf07bb4);
