/*
 * Yellow number at size 44, flagged as a critical hit.
 */
import { numberTip } from '../../families/numberTip';

export default numberTip({ color: 0xffe066, size: 44, crit: true });
