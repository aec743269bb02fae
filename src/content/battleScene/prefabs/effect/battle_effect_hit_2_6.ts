/*
 * Hit of the heavy kind, drawn in the ROSE tones.
 */
import { ROSE } from '../../families/colors';
import { hit } from '../../families/hit';

export default hit({ kind: 'heavy', tones: ROSE });
