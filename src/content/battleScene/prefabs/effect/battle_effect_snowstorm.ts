/*
 * Sweeps a snowstorm over the whole screen: a pale mist fades in and out, while flakes and faster
 * streaks of wind blow from the right, down to the left.
 */
import { FULL_SCREEN, overlay } from '../../families/banner';
import { ICE } from '../../families/colors';

/**
 * The gusts have the same 202 as direction and startAngle, and no spin, so each streak lies along
 * its flight; change both together. The last gusts start at 2.2 and live 0.7, so they end at 2.9,
 * just inside the length of 3.
 */
export default overlay({
  length: 3,
  parts: {
    mist: {
      fill: { color: ICE[0], ...FULL_SCREEN },
      track: {
        opacity: [
          [0, 0],
          [0.25, 90],
          [2.4, 60],
          [3, 0],
        ],
      },
    },
    snow: {
      x: 460,
      y: 300,
      sparks: {
        of: ['fx/flake', 'light/dot'],
        rate: 60,
        burst: 30,
        duration: 2,
        spread: { x: 300, y: 600 },
        speed: [700, 1100],
        direction: [195, 220],
        life: [0.8, 1.2],
        startScale: [0.3, 1.1],
        endScale: 0.4,
        endOpacity: 200,
        colors: [0xffffff, ICE[0]],
      },
    },
    gusts: {
      x: 500,
      y: 200,
      sparks: {
        of: ['light/tail'],
        rate: 12,
        duration: 2.2,
        spread: { x: 100, y: 600 },
        speed: [1300, 1700],
        direction: 202,
        startAngle: 202,
        spin: 0,
        life: 0.7,
        startScale: [0.8, 1.6],
        endScale: 1.2,
        startOpacity: 120,
        endOpacity: 0,
      },
    },
  },
});
