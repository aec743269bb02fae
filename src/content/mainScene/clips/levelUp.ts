// Light that rises around an upgraded building, once.
import { clip } from '../../../engine/clip';
import { backOut, quadOut } from '../../../engine/tween';

/**
 * Opacity reaches 0 at 0.9 s, together with the last keys of `scale` and `y`, so the light doesn't
 * vanish abruptly.
 */
export default clip({
  length: 0.9,
  tracks: {
    light: {
      scale: [
        [0, 0.5, backOut],
        [0.3, 1.05],
        [0.9, 1.15],
      ],
      y: [
        [0, 0, quadOut],
        [0.9, 24],
      ],
      opacity: [
        [0, 0],
        [0.1, 255],
        [0.55, 255],
        [0.9, 0],
      ],
    },
  },
});
