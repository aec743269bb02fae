// Bouncing arrow over a building that can be upgraded.
import { clip } from '../../../engine/clip';
import { sineInOut } from '../../../engine/tween';

export default clip({
  length: 0.9,
  plays: 0,
  tracks: {
    shown: {
      y: [
        [0, 0, sineInOut],
        [0.45, 9, sineInOut],
        [0.9, 0],
      ],
    },
  },
});
