// Red ghost that rises out of the body, grins and disappears.
import { BLOOD } from '../../families/colors';
import { effect } from '../../families/effect';
import { spread, visible } from '../../families/tracks';

/**
 * The scale shoots up to 1.5 at 0.1, drops to 1.3 at 0.18 and then grows slowly, so the ghost
 * seems to leap out before it swells. Its climb ends at 0.7, while the sway goes on to 0.9. The
 * flames live 0.6 at most and are gone before the ghost.
 */
export default effect({
  length: 0.9,
  parts: {
    glow: { picture: 'light/glow', y: 110, color: BLOOD[1], track: spread(0.8, 2.1, 0, 0.8, 220) },
    ghost: {
      picture: 'fx/ghost',
      y: 90,
      color: BLOOD[1],
      track: {
        y: [
          [0, 0],
          [0.7, 70],
        ],
        scale: [
          [0, 0.3],
          [0.1, 1.5],
          [0.18, 1.3],
          [0.9, 1.5],
        ],
        opacity: visible(0, 0.9, 0.35, 235),
        angle: [
          [0, -6],
          [0.3, 5],
          [0.6, -4],
          [0.9, 4],
        ],
      },
    },
    flames: {
      y: 20,
      sparks: {
        of: ['fx/flame'],
        burst: 9,
        spread: { x: 46, y: 10 },
        speed: [120, 220],
        direction: 90,
        life: [0.3, 0.6],
        startScale: [0.3, 0.6],
        startAngle: 0,
        spin: 0,
        colors: [BLOOD[1], BLOOD[2]],
      },
    },
  },
});
