/*
 * Pale yellow number marked with a zap.
 */
import { numberTip } from '../../families/numberTip';

export default numberTip({ color: 0xfff07a, mark: 'fx/zap' });
