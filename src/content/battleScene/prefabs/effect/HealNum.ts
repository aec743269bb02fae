/*
 * Light green number with a plus, flagged as healing.
 */
import { numberTip } from '../../families/numberTip';

export default numberTip({ color: 0xa5ef6f, heals: true, mark: 'fx/plus' });
