// Area on the ground in which a healer heals its allies.
import { HEAL } from '../../families/colors';
import { effect } from '../../families/effect';
import { glimmer, spread, turn } from '../../families/tracks';

/**
 * The glimmer and the turn take the whole loop of 1.6, so a new length has to be changed there
 * too. The beat is given 1.1 and leaves a pause before the next one. The dashes turn by 94 per
 * loop, so the restart is smooth only if their pattern repeats at about that angle.
 */
export default effect({
  length: 1.6,
  loops: true,
  parts: {
    floor: {
      scaleY: 0.5,
      parts: {
        field: { picture: 'light/wave', scale: 1.9, color: HEAL[1], track: glimmer(120, 190, 1.6) },
        leaves: { picture: 'fx/dashes', scale: 1.9, color: HEAL[0], track: turn(-94, 0, 1.6) },
        beat: { picture: 'fx/ring', color: HEAL[0], track: spread(0.4, 2.2, 0, 1.1, 200) },
      },
    },
    pluses: {
      y: 10,
      sparks: {
        of: ['fx/plus'],
        rate: 5,
        spread: { x: 120, y: 30 },
        speed: [40, 80],
        direction: 90,
        life: [0.6, 1],
        startScale: [0.35, 0.6],
        endScale: 0.3,
        startAngle: 0,
        spin: 0,
        endOpacity: 0,
        colors: [HEAL[0], HEAL[1]],
      },
    },
  },
});
