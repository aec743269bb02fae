/*
 * Circles two spinning blades for five seconds above a flattened ring of wind, attacking all the
 * while.
 */
import { WIND } from '../../families/colors';
import { attackEvents, magicUnit, orbit } from '../../families/magicUnit';
import { turn, visible } from '../../families/tracks';

/**
 * Twenty attacks every 0.25 seconds run from 0 to 4.75, which fills the length of 5. The blades
 * start at 0 and at pi, so they stay on opposite sides.
 */
export default magicUnit({
  length: 5,
  events: [...attackEvents(20, 0.25), [0, 'playSound|sword_attack_3']],
  parts: {
    wind: {
      y: 50,
      scaleY: 0.5,
      parts: {
        ring: {
          picture: 'fx/arc',
          scale: 1.75,
          color: WIND[0],
          track: { ...turn(-3600, 0, 5), opacity: visible(0, 5, 0.3, 130) },
        },
      },
    },
    ...Object.fromEntries(
      [0, Math.PI].map((start, i) => [
        `blade${i}`,
        {
          y: 50,
          parts: { blade: { picture: 'thing/blade', scale: 0.8, track: turn(-7200, 0, 5) } },
          track: { ...orbit(165, 10, 5, start), opacity: visible(0, 5, 0.2) },
        },
      ]),
    ),
  },
});
