/*
 * Passes a plain string, which is enough when only the clip differs.
 */
import { ultBackdrop } from '../../families/ult';

export default ultBackdrop('uiteffectpanel_bg');
