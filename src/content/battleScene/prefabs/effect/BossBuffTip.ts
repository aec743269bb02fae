/*
 * Banner that announces stronger enemies, with a boxer who ducks and then stretches up behind it.
 */
import { backOut, quadIn } from '../../../../engine/tween';
import { banner, popUp } from '../../families/banner';

const length = 1.6;

/**
 * The boxer's own motion sits on an inner part, so its scale keys stay apart from the `popUp`
 * track outside. At 0.62 s he is wide and low (1.2 by 0.94), at 0.78 s tall (1.24), and at 1.12 s
 * back at 1.1.
 */
export default banner({
  text: '敌人变强了',
  length,
  ribbon: 'night',
  behind: {
    rises: {
      track: popUp(length),
      parts: {
        lifts: {
          lazyPicture: 'folk/boxer',
          y: 44,
          track: {
            scaleX: [
              [0, 1.1],
              [0.5, 1.1],
              [0.62, 1.2],
              [0.74, 1.04],
              [1, 1.1],
            ],
            scaleY: [
              [0, 1.1],
              [0.5, 1.1, quadIn],
              [0.62, 0.94, backOut],
              [0.78, 1.24],
              [1, 1.24],
              [1.12, 1.1],
            ],
          },
        },
      },
    },
  },
});
