/*
 * Power-up effect in the WHITE tones, built wholly by powerUp.
 */
import { powerUp } from '../../families/auras';
import { WHITE } from '../../families/colors';

export default powerUp(WHITE);
