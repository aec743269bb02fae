// Knocks now and then, like the hammer on it.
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
