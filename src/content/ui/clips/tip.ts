// Short message that rises and fades. It rises fast enough to make room for the next one half a second later, and
// starts above the building that a panel shows.
import { clip } from '../../../engine/clip';
import { backOut, quadOut } from '../../../engine/tween';

export default clip({
  length: 2,
  tracks: {
    banner: {
      y: [
        [0, 270, quadOut],
        [2, 560],
      ],
      scale: [
        [0, 0.6, backOut],
        [0.2, 1],
      ],
      opacity: [
        [0, 0],
        [0.1, 255],
        [1.6, 255],
        [2, 0],
      ],
    },
  },
});
