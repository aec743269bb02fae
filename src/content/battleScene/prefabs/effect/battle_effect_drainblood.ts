/*
 * Drain effect that uses drops in the BLOOD tones.
 */
import { drain } from '../../families/auras';
import { BLOOD } from '../../families/colors';

export default drain(BLOOD, 'fx/drop', 0.95);
