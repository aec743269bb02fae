/*
 * Breakable carton that sets neither chips nor a picture for its remains.
 */
import { breakable } from '../../families/barrier';

export default breakable({ picture: 'barrier/carton', width: 90, init: 'battlebox_init', broken: 'battlebox_break' });
