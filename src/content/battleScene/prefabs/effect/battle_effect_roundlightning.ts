/*
 * Low aura whose body and zaps share the SPARK tones.
 */
import { aura } from '../../families/auras';
import { SPARK } from '../../families/colors';

export default aura({ tones: SPARK, glow: 1.1, zaps: SPARK, low: true });
