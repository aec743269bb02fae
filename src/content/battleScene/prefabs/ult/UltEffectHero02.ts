/*
 * Passes no options, so the defaults of `ultCard` decide the look.
 */
import { ultCard } from '../../families/ult';

export default ultCard();
