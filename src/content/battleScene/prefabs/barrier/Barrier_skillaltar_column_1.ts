/*
 * Altar column with the factor 1 and a light blue colour.
 */
import { altarColumn } from '../../families/barrier';

export default altarColumn(1, 0x62cbea);
