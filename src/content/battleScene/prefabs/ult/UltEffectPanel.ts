import { HEAL_NIGHT } from '../../families/colors';
import { ultBackdrop } from '../../families/ult';

export default ultBackdrop({ clip: 'uiteffectpanel_bg', tones: HEAL_NIGHT });
