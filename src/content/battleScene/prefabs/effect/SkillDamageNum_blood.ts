/*
 * Light red number marked with a drop.
 */
import { numberTip } from '../../families/numberTip';

export default numberTip({ color: 0xff8a80, mark: 'fx/drop' });
