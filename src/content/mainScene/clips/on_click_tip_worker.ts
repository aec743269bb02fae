// Floating bubble over a building with something to collect.
import { clip } from '../../../engine/clip';
import { sineInOut } from '../../../engine/tween';

export default clip({
  length: 1.4,
  plays: 0,
  tracks: {
    shown: {
      y: [
        [0, 0, sineInOut],
        [0.7, 6, sineInOut],
        [1.4, 0],
      ],
    },
  },
});
