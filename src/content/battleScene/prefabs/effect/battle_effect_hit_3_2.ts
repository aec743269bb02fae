/*
 * Cutting hit at size 0.85, drawn in the SPARK tones.
 */
import { SPARK } from '../../families/colors';
import { hit } from '../../families/hit';

export default hit({ kind: 'cut', tones: SPARK, size: 0.85 });
