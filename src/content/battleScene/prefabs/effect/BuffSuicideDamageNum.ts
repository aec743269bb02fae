/*
 * Number in dull pink, without a mark or a size of its own.
 */
import { numberTip } from '../../families/numberTip';

export default numberTip({ color: 0xd98ab0 });
