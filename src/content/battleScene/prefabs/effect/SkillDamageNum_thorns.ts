/*
 * Pale violet number tip, marked with the thorn picture.
 */
import { numberTip } from '../../families/numberTip';

export default numberTip({ color: 0xe7c0ff, mark: 'fx/thorn' });
