/*
 * Barrier with the basin picture narrowed to two thirds of its width.
 */
import { barrier } from '../../families/barrier';

export default barrier({ basin: { picture: 'barrier/basin', scaleX: 0.667 } });
