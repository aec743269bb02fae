/*
 * Hit of the light kind, drawn in the WIND tones.
 */
import { WIND } from '../../families/colors';
import { hit } from '../../families/hit';

export default hit({ kind: 'light', tones: WIND });
