/*
 * Word for a dodged hit that rises for 0.6 s, while a gust of wind sweeps past in the first half.
 */
import { WIND } from '../../families/colors';
import { effect } from '../../families/effect';
import { rise } from '../../families/numberTip';
import { spread } from '../../families/tracks';

/**
 * `spread` gives the arc its scale and opacity, and the added `angle` turns it by 140 degrees. It
 * starts at 200, the same as the resting angle.
 */
export default effect({
  length: 0.6,
  parts: {
    wind: {
      picture: 'fx/arc',
      color: WIND[0],
      y: -30,
      angle: 200,
      track: {
        ...spread(0.4, 0.75, 0, 0.3, 210),
        angle: [
          [0, 200],
          [0.3, 60],
        ],
      },
    },
    word: { text: { text: '闪避', size: 40, color: WIND[0], outline: [0x3a2a35, 5] }, track: rise(48, 0.6) },
  },
});
