// Danger sign above an enemy that is about to use a strong attack.
import { BLOOD, WHITE } from '../../families/colors';
import { effect } from '../../families/effect';
import { visible } from '../../families/tracks';

/**
 * Star and word hang under one node, so a single scale track moves them together and multiplies
 * the star's own 0.62. After the pop to 1.5 the sign beats twice, with peaks of 1.15 at 0.3 and
 * 0.6.
 */
export default effect({
  length: 0.9,
  parts: {
    sign: {
      y: 30,
      parts: {
        star: { picture: 'fx/burst', scale: 0.62, color: BLOOD[1] },
        word: { text: { text: '危', size: 46, color: WHITE[0], outline: [BLOOD[2], 5] } },
      },
      track: {
        scale: [
          [0, 0.4],
          [0.07, 1.5],
          [0.14, 1],
          [0.3, 1.15],
          [0.45, 1],
          [0.6, 1.15],
          [0.75, 1],
          [0.9, 0.6],
        ],
        opacity: visible(0, 0.9, 0.12),
      },
    },
  },
});
