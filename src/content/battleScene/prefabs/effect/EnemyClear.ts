/*
 * Banner for a cleared room, with a cheering and a sweeping figure and a burst of leaves and
 * stars.
 */
import { banner, popUp } from '../../families/banner';
import { GOLD } from '../../families/colors';

// Short, because the exit of the room opens after it.
const length = 0.72;
/**
 * Goes to the banner and to `popUp` alike, so that the figures keep pace with the ribbon.
 */
const speed = 1.5;

/**
 * The sweeper's angle keys come after the spread `popUp` track and would replace an `angle` in it.
 * They run from 0.2 s to 0.54 s in steps of 0.085: -9, 13, -9, 13, -9. The last key has to stay
 * within the 0.72 s of the banner.
 */
export default banner({
  text: '清理完毕',
  length,
  speed,
  ribbon: 'gold',
  sound: 'ui_talent_upgrade',
  behind: {
    leaves: {
      sparks: {
        of: ['fx/leaf', 'fx/star'],
        at: 0.1,
        burst: 26,
        spread: { x: 280, y: 20 },
        speed: [180, 560],
        direction: [30, 150],
        gravity: { x: 0, y: -700 },
        life: [0.7, 1.1],
        startScale: [0.4, 0.9],
        endScale: 0.5,
        endOpacity: 0,
        colors: [GOLD[0], 0x8fd05a],
      },
    },
    cheers: { lazyPicture: 'folk/cheer', x: -170, y: 38, angle: 5, scale: 1.05, track: popUp(length, speed) },
    sweeps: {
      lazyPicture: 'folk/sweep',
      x: 96,
      y: 46,
      angle: -3,
      scale: 1.15,
      track: {
        ...popUp(length, speed),
        // Swings to and fro, twice.
        angle: [0, 1, 2, 3, 4].map((i) => [0.2 + i * 0.085, i % 2 ? 13 : -9] as const),
      },
    },
  },
});
