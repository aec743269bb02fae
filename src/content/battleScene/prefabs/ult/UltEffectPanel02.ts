/*
 * Passes an object instead of a string, because it sets tones besides the clip.
 */
import { NIGHT } from '../../families/colors';
import { ultBackdrop } from '../../families/ult';

export default ultBackdrop({ clip: 'uiteffectpanel_bg02', tones: NIGHT });
