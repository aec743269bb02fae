/*
 * Hit of the heavy kind, drawn in the POISON tones.
 */
import { POISON } from '../../families/colors';
import { hit } from '../../families/hit';

export default hit({ kind: 'heavy', tones: POISON });
