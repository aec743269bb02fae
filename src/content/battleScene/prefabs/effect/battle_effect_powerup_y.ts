/*
 * Power-up effect in the GOLD tones, built wholly by powerUp.
 */
import { powerUp } from '../../families/auras';
import { GOLD } from '../../families/colors';

export default powerUp(GOLD);
