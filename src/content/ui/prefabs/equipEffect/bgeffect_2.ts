/*
 * Defines a pale pink equipment glow with rays and three sparks.
 */
import { equipGlow } from '../../families/equipGlow';

export default equipGlow({
  color: 0xfff0ff,
  rays: true,
  sparks: [
    { x: -32, y: 28 },
    { x: 32, y: -24 },
    { x: 30, y: 30 },
  ],
});
