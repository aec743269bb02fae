/*
 * Defines a pale yellow equipment glow with rays and five sparks.
 */
import { equipGlow } from '../../families/equipGlow';

export default equipGlow({
  color: 0xfff7a8,
  rays: true,
  sparks: [
    { x: -32, y: 28 },
    { x: 32, y: -24 },
    { x: 30, y: 30 },
    { x: -30, y: -28 },
    { x: 0, y: 36 },
  ],
});
