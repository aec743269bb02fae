/*
 * Looping ring without a track, so it stays still.
 */
import { effect } from '../../families/effect';

export default effect({ length: 1, loops: true, parts: { ring: { picture: 'crowd/hero-ring' } } });
