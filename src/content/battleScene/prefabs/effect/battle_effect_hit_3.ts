/*
 * Cutting hit at size 0.85 that leaves the tones to hit.
 */
import { hit } from '../../families/hit';

export default hit({ kind: 'cut', size: 0.85 });
