// Pulse of a goal whose reward can be claimed.
import { clip } from '../../../engine/clip';
import { sineInOut } from '../../../engine/tween';

export default clip({
  length: 1,
  plays: 0,
  tracks: {
    '': {
      scale: [
        [0, 1, sineInOut],
        [0.5, 1.04, sineInOut],
        [1, 1],
      ],
    },
  },
});
