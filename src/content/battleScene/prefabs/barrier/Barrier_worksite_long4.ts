/*
 * Very long thicket of 1490, as deep as the one of 350.
 */
import { thicket } from '../../families/barrier';

export default thicket(1490, 150);
