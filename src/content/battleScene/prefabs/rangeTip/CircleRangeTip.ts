/*
 * Makes the plain circular tip that marks a range.
 */
import { rangeTip } from '../../families/rangeTip';

export default rangeTip({ shape: 'circle', kind: 'plain' });
