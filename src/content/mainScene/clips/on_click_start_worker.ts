// Tapped bubble: it bursts, and its coin jumps out.
import { clip } from '../../../engine/clip';
import { backOut, quadIn, quadOut } from '../../../engine/tween';

/**
 * The bubble has shrunk to nothing at 0.17 s, while the coin still rises until 0.22 s. Only then
 * does it fade, still growing, until the clip ends.
 */
export default clip({
  length: 0.3,
  tracks: {
    shown: {
      scale: [
        [0, 0.9, quadOut],
        [0.08, 1.25, quadIn],
        [0.17, 0],
      ],
    },
    coin: {
      active: [[0, true]],
      y: [
        [0, 0, quadOut],
        [0.22, 70],
      ],
      scale: [
        [0, 0.8, backOut],
        [0.2, 1],
        [0.3, 1.3],
      ],
      opacity: [
        [0, 255],
        [0.22, 255],
        [0.3, 0],
      ],
    },
  },
});
