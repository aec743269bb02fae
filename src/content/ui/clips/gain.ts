// Floating text of something earned: pops up, rises and fades.
import { clip } from '../../../engine/clip';
import { backOut, quadOut } from '../../../engine/tween';

export default clip({
  length: 1.2,
  tracks: {
    line: {
      y: [
        [0, 0, quadOut],
        [1.2, 120],
      ],
      scale: [
        [0, 0.4, backOut],
        [0.2, 1],
      ],
      opacity: [
        [0, 255],
        [0.8, 255],
        [1.2, 0],
      ],
    },
  },
});
