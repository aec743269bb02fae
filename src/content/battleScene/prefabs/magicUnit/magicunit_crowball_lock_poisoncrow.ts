// Feathered ball that dives from the sky onto a marked point.
import { NIGHT } from '../../families/colors';
import { falling, magicUnit, splash, targetMark } from '../../families/magicUnit';
import { fall, visible } from '../../families/tracks';

/**
 * Everything meets at second 1: the fall starts at 0.72 and takes 0.28, and the attack, the splash
 * and the feathers begin when it ends. Move them together, or the ball lands before or after its
 * hit. Feathers live up to 0.5 seconds, which just fits the length of 1.5.
 */
export default magicUnit({
  length: 1.5,
  events: [
    [0.7, 'playSound|enemy_base_whistling'],
    [1, 'onAttack'],
    [1, 'playSound|enemy_base_zadi'],
  ],
  parts: {
    aim: targetMark(80, 1),
    trail: {
      picture: 'light/tail',
      angle: -90,
      color: NIGHT[0],
      scaleX: 1.5,
      track: { ...fall(900, 0.72, 0.28), opacity: visible(0.72, 1, 0.02, 160) },
    },
    ball: falling('thing/crowball', 900, 0.72, 0.28, 1),
    splash: splash(NIGHT, 0.9, 1),
    feathers: {
      y: 30,
      sparks: {
        of: ['fx/feather'],
        at: 1,
        burst: 9,
        speed: [120, 300],
        direction: [20, 160],
        gravity: { x: 0, y: -340 },
        life: [0.35, 0.5],
        startScale: [0.5, 0.9],
        endScale: 0.5,
        endOpacity: 0,
        colors: [NIGHT[1], NIGHT[1]],
      },
    },
  },
});
