// Draws attention to a button: two small hops, then a pause.
import { clip } from '../../../engine/clip';
import { quadInOut } from '../../../engine/tween';

export default clip({
  length: 2,
  plays: 0,
  tracks: {
    '': {
      scale: [
        [0, 1, quadInOut],
        [0.15, 1.07, quadInOut],
        [0.3, 1, quadInOut],
        [0.45, 1.07, quadInOut],
        [0.6, 1],
      ],
      angle: [
        [0, 0, quadInOut],
        [0.15, -2, quadInOut],
        [0.45, 2, quadInOut],
        [0.6, 0],
      ],
    },
  },
});
