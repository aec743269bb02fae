/*
 * Makes a rectangular range tip with seven arrows in it.
 */
import { rangeTip } from '../../families/rangeTip';

export default rangeTip({ shape: 'rect', kind: 'arrows', arrows: 7 });
