/*
 * Barrier shown as a crack in the ground, at double size.
 */
import { barrier } from '../../families/barrier';

export default barrier({ crack: { picture: 'barrier/crack', scale: 2 } });
