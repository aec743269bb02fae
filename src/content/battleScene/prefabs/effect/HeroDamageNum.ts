/*
 * Orange-red number at size 42, marked with a heart.
 */
import { numberTip } from '../../families/numberTip';

export default numberTip({ color: 0xff7a5c, size: 42, mark: 'fx/heart' });
