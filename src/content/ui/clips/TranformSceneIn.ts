// Scene transition: leaves close over the screen.
import { clip } from '../../../engine/clip';
import { backOut, quadOut } from '../../../engine/tween';

/** Distance from which the leaves come; outside the screen on any phone. */
const AWAY = 1000;

export default clip({
  length: 0.6,
  tracks: {
    dark: {
      opacity: [
        [0, 0],
        [0.3, 255],
      ],
    },
    canopy: {
      y: [
        [0, AWAY, quadOut],
        [0.45, 0],
      ],
    },
    hedge: {
      y: [
        [0, -AWAY, quadOut],
        [0.45, 0],
      ],
    },
    middle: {
      opacity: [
        [0, 0],
        [0.3, 0],
        [0.45, 255],
      ],
      scale: [
        [0.3, 0.7, backOut],
        [0.6, 1],
      ],
    },
  },
});
