// Warning mark for an area; does not attack.
import { BLOOD, WHITE } from '../../families/colors';
import { magicUnit, targetMark } from '../../families/magicUnit';
import { pulse, visible } from '../../families/tracks';

/**
 * The sign's pulse and its fade both span the full 0.8 seconds, so a new length has to be repeated
 * in them. The aim mark gets 0.75, slightly less.
 */
export default magicUnit({
  length: 0.8,
  parts: {
    aim: targetMark(80, 0.75),
    sign: {
      y: 90,
      parts: {
        star: { picture: 'fx/burst', scale: 0.6, color: BLOOD[1] },
        mark: { text: { text: '!', size: 56, color: WHITE[0], outline: [BLOOD[2], 5] } },
      },
      track: { ...pulse(0.9, 1.15, 0.8, 3), opacity: visible(0, 0.8, 0.15) },
    },
  },
});
