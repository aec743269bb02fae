/*
 * Power-up effect in the BLOOD tones, built wholly by powerUp.
 */
import { powerUp } from '../../families/auras';
import { BLOOD } from '../../families/colors';

export default powerUp(BLOOD);
