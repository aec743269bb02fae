/*
 * Aura in the NIGHT tones, with zaps in the SPARK tones.
 */
import { aura } from '../../families/auras';
import { NIGHT, SPARK } from '../../families/colors';

export default aura({ tones: NIGHT, glow: 1.4, zaps: SPARK });
