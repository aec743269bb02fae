/*
 * Aura in the BLOOD tones with flames rising at rate 15.
 */
import { aura } from '../../families/auras';
import { BLOOD } from '../../families/colors';

export default aura({ tones: BLOOD, glow: 1.5, rising: ['fx/flame'], rate: 15 });
