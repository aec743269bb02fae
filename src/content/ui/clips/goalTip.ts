// Banner of a completed goal: drops in from the top, stays, and leaves again.
import { clip } from '../../../engine/clip';
import { backOut, quadIn } from '../../../engine/tween';

export default clip({
  length: 3,
  tracks: {
    banner: {
      y: [
        [0, 400, backOut],
        [0.3, 0],
        [2.7, 0, quadIn],
        [3, 400],
      ],
    },
  },
});
