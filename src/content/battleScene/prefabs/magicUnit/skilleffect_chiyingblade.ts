// Red crescent that flies ahead and leaves fire behind.
import { BLOOD, FIRE } from '../../families/colors';
import { attackEvents, magicUnit, shadow } from '../../families/magicUnit';
import { pulse, stay, visible } from '../../families/tracks';

/**
 * The fifteen attacks start at 0.02 and come every 0.1, so the last is at 1.42, before the
 * crescent goes at 1.6. Embers fly at 160 to 200 degrees, which is backwards, and keep their
 * angle. The pulse sits on the picture and the stay track on its parent, so neither replaces the
 * other's keys.
 */
export default magicUnit({
  length: 1.6,
  events: [[0, 'forceMove|1500|900'], [0, 'playSound|hero_longsword_attack_1'], ...attackEvents(15, 0.1, 0.02)],
  parts: {
    shadow: shadow(1.4, 1.5),
    trail: {
      picture: 'light/tail',
      x: 20,
      y: 70,
      scaleX: 1.1,
      scaleY: 3.2,
      color: BLOOD[1],
      track: { opacity: visible(0, 1.55, 0.2, 190) },
    },
    embers: {
      y: 70,
      sparks: {
        of: ['light/dot', 'fx/flame'],
        rate: 36,
        duration: 1.4,
        spread: { x: 20, y: 50 },
        speed: [120, 260],
        direction: [160, 200],
        life: [0.2, 0.4],
        startScale: [0.2, 0.4],
        startAngle: 0,
        spin: 0,
        colors: [FIRE[0], BLOOD[1]],
      },
    },
    blade: {
      y: 70,
      parts: { crescent: { picture: 'thing/redblade', track: pulse(0.95, 1.06, 1.6, 8) } },
      track: stay(1, 0, 1.6),
    },
  },
});
