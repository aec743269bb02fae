/*
 * Wraps the parts of a FIRE blast in an effect of length 0.6.
 */
import { blast } from '../../families/blast';
import { FIRE } from '../../families/colors';
import { effect } from '../../families/effect';

export default effect({ length: 0.6, parts: blast(FIRE, 1.2) });
