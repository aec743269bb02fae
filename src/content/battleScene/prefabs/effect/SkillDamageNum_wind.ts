/*
 * Pale mint number tip, marked with the leaf picture.
 */
import { numberTip } from '../../families/numberTip';

export default numberTip({ color: 0x9df2dc, mark: 'fx/leaf' });
