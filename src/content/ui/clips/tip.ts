// A tip rises so fast that the next one, half a second later, starts below it; and above the house that a panel shows.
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
