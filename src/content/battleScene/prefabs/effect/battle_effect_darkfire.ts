/*
 * Low aura in the NIGHT tones with flames rising at rate 12.
 */
import { aura } from '../../families/auras';
import { NIGHT } from '../../families/colors';

export default aura({ tones: NIGHT, glow: 1.2, rising: ['fx/flame'], rate: 12, low: true });
