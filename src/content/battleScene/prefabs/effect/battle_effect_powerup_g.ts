/*
 * Power-up effect in the HEAL tones, built wholly by powerUp.
 */
import { powerUp } from '../../families/auras';
import { HEAL } from '../../families/colors';

export default powerUp(HEAL);
