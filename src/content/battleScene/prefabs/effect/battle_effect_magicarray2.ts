/*
 * Circle effect in the ROSE tones, with no settings besides them.
 */
import { circle } from '../../families/auras';
import { ROSE } from '../../families/colors';

export default circle(ROSE);
