// Clips of the settlement after a run: step by step after a win, all at once after a defeat.
import { type Clip, clip } from '../../../engine/clip';
import { backOut, quadIn, quadOut } from '../../../engine/tween';

const frameUp = (from: number): NonNullable<Clip['tracks']>[string] => ({
  y: [
    [0, -900],
    [from, -900, quadOut],
    [from + 0.3, 0],
  ],
});

export const battleWin = clip({
  length: 2.5,
  events: [
    [0, 'playSound|win'],
    [0.5, 'playStarAnim|0'],
    [0.9, 'playStarAnim|1'],
    [1.3, 'playStarAnim|2'],
  ],
  tracks: {
    'behind/won/banner': {
      y: [
        [0, 420, backOut],
        [0.35, 0],
      ],
    },
    frame: frameUp(0),
    'frame/body/buttons/end': {
      y: [
        [2.2, 0, quadOut],
        [2.3, 14, quadIn],
        [2.42, 0],
      ],
    },
  },
});

export const battleLose = clip({
  length: 2.5,
  tracks: {
    'behind/lost/banner': {
      opacity: [
        [0, 0],
        [0.5, 255],
      ],
    },
    frame: frameUp(0),
    'frame/body/buttons/end': battleWin.tracks!['frame/body/buttons/end']!,
  },
});

/** A star drops onto its place. `halfTones` raises the pitch of its sound. */
export const starFalls = (halfTones: number) =>
  clip({
    length: 0.34,
    events: [[0.14, `playSound|ui_ding|${2 ** (halfTones / 12)}`]],
    tracks: {
      yellow: {
        scale: [
          [0, 2.6, quadIn],
          [0.14, 0.9, quadOut],
          [0.22, 1.06],
          [0.3, 1],
        ],
        opacity: [
          [0, 0],
          [0.08, 255],
        ],
      },
      '': {
        y: [
          [0.14, 0],
          [0.18, -6],
          [0.22, 6],
          [0.26, -3],
          [0.3, 0],
        ],
      },
    },
  });
