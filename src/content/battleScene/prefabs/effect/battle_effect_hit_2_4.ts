/*
 * Hit of the heavy kind, drawn in the NIGHT tones.
 */
import { NIGHT } from '../../families/colors';
import { hit } from '../../families/hit';

export default hit({ kind: 'heavy', tones: NIGHT });
