// Impact of a heavy fist or body on the ground: cracks and dust.
import { EARTH } from '../../families/colors';
import { effect } from '../../families/effect';
import { spread, visible } from '../../families/tracks';

/**
 * Gravity separates dust from chips. A chip thrown straight up at 460 reaches its top after 460 /
 * 1300, about 0.35, so it can fall again within a life of up to 0.5. A puff at 240 would need 240
 * / 200 = 1.2 and is gone long before. The crack reaches full size at 0.05 and stays visible after
 * the wave has run out.
 */
export default effect({
  length: 0.55,
  parts: {
    floor: {
      scaleY: 0.5,
      parts: {
        crack: {
          picture: 'fx/burst',
          color: EARTH[2],
          track: {
            scale: [
              [0, 0.9],
              [0.05, 2.1],
            ],
            opacity: visible(0, 0.55, 0.3, 150),
          },
        },
        wave: { picture: 'light/wave', color: EARTH[0], track: spread(0.4, 1.9, 0, 0.36) },
      },
    },
    dust: {
      sparks: {
        of: ['fx/puff'],
        burst: 12,
        spread: { x: 70, y: 12 },
        speed: [60, 240],
        direction: [10, 170],
        gravity: { x: 0, y: -200 },
        life: [0.25, 0.5],
        startScale: [0.3, 0.7],
        endScale: 0.9,
        endOpacity: 0,
        colors: [EARTH[0], EARTH[0]],
      },
    },
    chips: {
      sparks: {
        of: ['fx/chip'],
        burst: 9,
        speed: [220, 460],
        direction: [40, 140],
        gravity: { x: 0, y: -1300 },
        life: [0.35, 0.5],
        startScale: [0.5, 1.1],
        endScale: 0.5,
        colors: [EARTH[1], EARTH[2]],
      },
    },
  },
});
