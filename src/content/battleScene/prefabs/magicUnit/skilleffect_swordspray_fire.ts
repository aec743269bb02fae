// Wave of fire that a sword sends ahead. It hits each target on its path several times.
import { FIRE } from '../../families/colors';
import { attackEvents, magicUnit, shadow } from '../../families/magicUnit';
import { pulse, stay, visible } from '../../families/tracks';

/**
 * The fifteen attacks start at 0.04 and come every 0.055, so the last is at 0.04 + 14 * 0.055 =
 * 0.81, while the wave still shows. A change of count or interval has to stay below the wave's end
 * at 0.93. Embers stream backwards, around 180 degrees, with no spin, so the flames keep their
 * angle.
 */
export default magicUnit({
  length: 0.95,
  events: [[0, 'forceMove|850|760'], [0, 'playSound|skilleffect_fire'], ...attackEvents(15, 0.055, 0.04)],
  parts: {
    shadow: shadow(1.2, 0.85),
    trail: {
      picture: 'light/tail',
      x: 10,
      y: 60,
      scaleX: 0.9,
      scaleY: 3,
      color: FIRE[2],
      track: { opacity: visible(0, 0.9, 0.2, 190) },
    },
    embers: {
      y: 60,
      sparks: {
        of: ['fx/flame'],
        rate: 40,
        duration: 0.8,
        spread: { x: 14, y: 44 },
        speed: [140, 260],
        direction: [160, 200],
        life: [0.2, 0.36],
        startScale: [0.25, 0.5],
        startAngle: 0,
        spin: 0,
        colors: [FIRE[0], FIRE[2]],
      },
    },
    wave: {
      y: 60,
      parts: { crescent: { picture: 'thing/firewave', track: pulse(0.94, 1.08, 0.9, 5) } },
      track: stay(1, 0, 0.93),
    },
  },
});
