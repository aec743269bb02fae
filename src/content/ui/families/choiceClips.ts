// Clips of the cards in a choice: they rise into the screen, the picked one flashes and flies to the player's cards,
// and the others sink.
import { clip } from '../../../engine/clip';
import { backOut, quadIn, quadOut } from '../../../engine/tween';

export const cardIn = clip({
  length: 0.35,
  tracks: {
    '': {
      y: [
        [0, -500, backOut],
        [0.35, 0],
      ],
      angle: [
        [0, 8, quadOut],
        [0.35, 0],
      ],
      scale: [
        [0, 0.9, quadOut],
        [0.22, 1.06, quadOut],
        [0.35, 1],
      ],
    },
  },
});

export const cardOut = clip({
  length: 0.25,
  tracks: {
    '': {
      y: [
        [0, 0, quadIn],
        [0.25, -80],
      ],
      opacity: [
        [0, 255],
        [0.25, 0],
      ],
    },
  },
});

/** The picked card flashes, and shrinks while it flies to its place. */
export const cardPicked = clip({
  length: 0.6,
  tracks: {
    flash: {
      opacity: [
        [0, 230],
        [0.22, 0],
      ],
    },
    '': {
      scale: [
        [0, 1, quadOut],
        [0.1, 1.12],
        [0.26, 1.12, quadIn],
        [0.55, 0.25],
      ],
      opacity: [
        [0, 255],
        [0.5, 255],
        [0.6, 0],
      ],
    },
  },
});
