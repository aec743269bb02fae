/*
 * Yellow-green number tip, marked with the drop picture.
 */
import { numberTip } from '../../families/numberTip';

export default numberTip({ color: 0xc9f05a, mark: 'fx/drop' });
