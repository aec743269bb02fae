/*
 * Defines a white equipment glow with two sparks in opposite corners.
 */
import { equipGlow } from '../../families/equipGlow';

export default equipGlow({
  color: 0xffffff,
  sparks: [
    { x: -32, y: 28 },
    { x: 32, y: -24 },
  ],
});
