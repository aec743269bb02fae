// A saw of wind drills on ahead, ten bites long, and flies apart.
import { blast } from '../../families/blast';
import { WIND } from '../../families/colors';
import { magicUnit, shadow, strikes } from '../../families/magicUnit';
import { seen, spread, stay, turn } from '../../families/tracks';

export default magicUnit({
  clip: 'newAnimation',
  length: 2.1,
  events: [
    [0.1, 'forceMove|1450|300'],
    [0.1, 'playSound|enemy_base_wield'],
    ...strikes(10, 0.145, 0.12),
    [1.62, 'onAttack'],
    [1.62, 'playSound|enemy_cycle_bomb'],
  ],
  parts: {
    shadow: shadow(1.8, 1.6),
    field: {
      scaleY: 0.5,
      parts: {
        ring: {
          picture: 'fx/arc',
          scale: 1.9,
          color: WIND[0],
          track: { ...turn(-2600, 0, 1.62), opacity: seen(0, 1.62, 0.1, 150) },
        },
      },
    },
    gusts: {
      y: 70,
      sparks: {
        of: ['fx/cut', 'fx/leaf'],
        rate: 26,
        duration: 1.5,
        speed: [220, 420],
        direction: [0, 360],
        life: [0.15, 0.3],
        startScale: [0.2, 0.5],
        colors: [WIND[0], WIND[1]],
      },
    },
    saw: { y: 70, parts: { disc: { picture: 'thing/saw', track: turn(-3600, 0, 1.62) } }, track: stay(1.15, 0, 1.64) },
    burst: { y: 40, parts: blast(WIND, 1.7, 1.62, { chips: ['fx/leaf', 'fx/star4'], smoke: false }) },
    wide: {
      scaleY: 0.5,
      parts: { wave: { picture: 'light/wave', color: WIND[0], track: spread(0.8, 4, 1.62, 0.45) } },
    },
  },
});
