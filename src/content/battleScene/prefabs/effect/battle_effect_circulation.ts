// Ring of leaves that runs around the body once. Played again with each heal.
import { ringOf } from '../../families/auras';
import { HEAL } from '../../families/colors';
import { effect } from '../../families/effect';
import { spread, turn, visible } from '../../families/tracks';

/**
 * The leaves turn inside the floor, and only the floor is flattened to 0.42, so they run along a
 * level ellipse. With the turn on the floor itself, the ellipse would tilt as it turns. The
 * opacity is written after the tracks of turn and would replace one from there.
 */
export default effect({
  length: 0.6,
  parts: {
    glow: { picture: 'light/glow', y: 76, color: HEAL[1], track: spread(0.6, 1.5, 0, 0.5, 150) },
    floor: {
      y: 62,
      scaleY: 0.42,
      parts: {
        leaves: {
          parts: ringOf(6, 84, (angle) => ({ picture: 'fx/leaf', angle: angle + 90, scale: 0.9, color: HEAL[1] })),
          track: { ...turn(230, 0, 0.6), opacity: visible(0, 0.6, 0.25) },
        },
      },
    },
    plus: {
      picture: 'fx/plus',
      color: HEAL[0],
      y: 100,
      track: {
        ...spread(0.5, 0.9, 0.04, 0.5),
        y: [
          [0, 0],
          [0.55, 56],
        ],
      },
    },
  },
});
