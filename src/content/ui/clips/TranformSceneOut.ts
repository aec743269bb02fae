// Scene transition: the leaves open again.
import { clip } from '../../../engine/clip';
import { quadIn } from '../../../engine/tween';

/**
 * Starts from the closed state in which the closing clip ends: leaves at 0, darkness and middle at
 * 255. The middle goes first, by 0.15, then the darkness, by 0.35, while the leaves move for the
 * whole 0.5.
 */
const AWAY = 1000;

export default clip({
  length: 0.5,
  tracks: {
    dark: {
      opacity: [
        [0, 255],
        [0.1, 255],
        [0.35, 0],
      ],
    },
    canopy: {
      y: [
        [0, 0, quadIn],
        [0.5, AWAY],
      ],
    },
    hedge: {
      y: [
        [0, 0, quadIn],
        [0.5, -AWAY],
      ],
    },
    middle: {
      opacity: [
        [0, 255],
        [0.15, 0],
      ],
    },
  },
});
