/*
 * Aura in the WIND tones from which stars and dots of light rise.
 */
import { aura } from '../../families/auras';
import { WIND } from '../../families/colors';

export default aura({ tones: WIND, glow: 1.1, rising: ['fx/star4', 'light/dot'], rate: 14 });
