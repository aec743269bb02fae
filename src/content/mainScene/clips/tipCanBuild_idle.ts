// Occasional knock of the hammer sign over a place that can be built on.
import { clip } from '../../../engine/clip';
import { quadIn, quadOut } from '../../../engine/tween';

export default clip({
  length: 1.2,
  plays: 0,
  tracks: {
    shown: {
      angle: [
        [0, 0, quadOut],
        [0.15, 9, quadIn],
        [0.3, -5, quadOut],
        [0.45, 0],
        [1.2, 0],
      ],
    },
  },
});
