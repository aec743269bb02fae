// Pulsing bud of a building that can change its look.
import { clip } from '../../../engine/clip';
import { sineInOut } from '../../../engine/tween';

export default clip({
  length: 1.6,
  plays: 0,
  tracks: {
    shown: {
      scale: [
        [0, 1, sineInOut],
        [0.8, 1.1, sineInOut],
        [1.6, 1],
      ],
    },
  },
});
