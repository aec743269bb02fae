/*
 * Circle effect in the SPARK tones, with no settings besides them.
 */
import { circle } from '../../families/auras';
import { SPARK } from '../../families/colors';

export default circle(SPARK);
