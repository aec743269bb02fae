/*
 * Looping shield of the shared kind in the spark colours.
 */
import { shield } from '../../families/auras';
import { SPARK } from '../../families/colors';

export default shield(SPARK);
