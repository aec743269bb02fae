/*
 * Orange number marked with a flame.
 */
import { numberTip } from '../../families/numberTip';

export default numberTip({ color: 0xffb04a, mark: 'fx/flame' });
