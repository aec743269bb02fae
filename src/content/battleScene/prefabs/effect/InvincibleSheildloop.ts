/*
 * The same looping shield in the gold colours.
 */
import { shield } from '../../families/auras';
import { GOLD } from '../../families/colors';

export default shield(GOLD);
