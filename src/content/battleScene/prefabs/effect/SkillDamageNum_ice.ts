/*
 * Pale blue number marked with a flake.
 */
import { numberTip } from '../../families/numberTip';

export default numberTip({ color: 0x9fe9ff, mark: 'fx/flake' });
