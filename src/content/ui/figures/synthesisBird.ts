// The bird of the crafting bench. It swallows three materials and brings up the result.
import { type BoneKey, figure, type Motion } from '../../../engine/figure/FigureData';

/**
 * Gives the wings opposite angles so that they move as mirror images: `wings(34)` sets the left to
 * -34 and the right to 34.
 */
const wings = (angle: number): Record<string, BoneKey> => ({ 'wing-left': -angle, 'wing-right': angle });
/**
 * Squashed pose of a swallow: wider by 8 percent and lower by 6. `work` uses it at 1.05, 1.25 and
 * 1.45, once for each material.
 */
const gulp: Record<string, BoneKey> = { root: { sx: 1.08, sy: 0.94 }, tuft: 10, ...wings(10) };
/**
 * Sets every bone that `gulp` sets, so that nothing of the squash remains between two swallows.
 */
const upright: Record<string, BoneKey> = { root: { sx: 1, sy: 1 }, tuft: 0, ...wings(4) };

/** Breathes and blinks; `look` turns the head. */
const idle = (look: { x?: number; y?: number; angle?: number } = {}): Motion => {
  // Without arguments all three are 0, and the bird looks straight ahead.
  const { x = 0, y = 0, angle = 0 } = look;
  // Used for both the first and the last key, so the loop closes without a jump. For `look_2` the
  // tuft goes from 3 to 7 at 1.6 and back to 3 at 3.2.
  const head: Record<string, BoneKey> = { eyes: { x, y, sy: 1 }, beak: { x, y, angle }, tuft: angle };
  // The blink between 2 and 2.16 squeezes the eyes to a tenth of their height. Its keys repeat `x`
  // and `y` so that the eyes stay turned to the side while they close.
  return {
    length: 3.2,
    plays: 0,
    fade: 0.2,
    keys: {
      0: head,
      0.8: { root: { sx: 0.99, sy: 1.015 }, ...wings(4) },
      1.6: { root: { sx: 1, sy: 1 }, ...wings(0), tuft: angle + 4 },
      2: { eyes: { x, y, sy: 1 } },
      2.08: { eyes: { x, y, sy: 0.1 } },
      2.16: { eyes: { x, y, sy: 1 } },
      2.4: { root: { sx: 0.99, sy: 1.015 }, ...wings(4) },
      3.2: head,
    },
  };
};

/**
 * `work` and `succeed` follow on from each other: `work` ends with the body at `sx` 1.05 and the
 * wings at 20, which is where `succeed` starts, and neither fades in. In `work` the beak closes at
 * 0.98, just before the first swallow at 1.05. `succeed` raises `onSynthesisEnd` at 0.45, before
 * its own end at 0.6. The puff is hidden by default and appears only in `sad`, coming in from 0.4
 * to 0.7 and going out from 1.3 to 1.6.
 */
export default figure({
  pictures: 'bird',
  bones: {
    root: [null, 0, 0],
    body: ['root', 0, 0],
    tuft: ['body', 0, 322],
    'wing-left': ['body', -138, 214],
    'wing-right': ['body', 138, 214],
    eyes: ['body', 0, 256],
    beak: ['body', 0, 196],
    puff: ['body', 188, 228],
  },
  slots: ['wing-left', 'wing-right', 'tuft', 'body', 'eyes', 'beak', { name: 'puff', hidden: true }],
  motions: {
    idle: idle(),
    look_0: idle({ x: -12, y: -8, angle: -3 }),
    look_1: idle({ y: -14 }),
    look_2: idle({ x: 12, y: -8, angle: 3 }),
    work: {
      length: 2,
      fade: 0,
      events: [
        [1.1, 'playSound|ui_bubbles'],
        [1.4, 'playSound|ui_bubbles'],
      ],
      keys: {
        0: { root: { sx: 1.04, sy: 0.95 } },
        0.14: { root: { sx: 0.98, sy: 1.04 }, ...wings(34), tuft: 8, eyes: { y: 14 } },
        0.9: { root: { sx: 1, sy: 1 }, ...wings(34), eyes: { y: 14 } },
        1.05: gulp,
        1.15: upright,
        1.25: gulp,
        1.35: upright,
        1.45: gulp,
        1.6: { root: { sx: 1.03, sy: 1.02 }, tuft: 0, ...wings(16) },
        2: { root: { sx: 1.05, sy: 1 }, ...wings(20) },
      },
      slots: {
        beak: [
          [0.1, 'beak-open'],
          [0.98, 'beak'],
        ],
        eyes: [
          [0.1, 'eyes-happy'],
          [1.6, 'eyes'],
        ],
      },
    },
    succeed: {
      length: 0.6,
      fade: 0,
      events: [
        [0.12, 'playSound|ui_box_open'],
        [0.45, 'onSynthesisEnd'],
      ],
      keys: {
        0: { root: { sx: 1.05, sy: 0.94 }, ...wings(20) },
        0.16: { root: { sx: 0.96, sy: 1.06 }, ...wings(40), tuft: 12, eyes: { y: 14 } },
        0.6: { root: { sx: 1, sy: 1 }, ...wings(36), tuft: 6, eyes: { y: 14 } },
      },
      slots: { beak: [[0.1, 'beak-open']], eyes: [[0.1, 'eyes-happy']] },
    },
    /** Keeps the bill open after the result has come out. */
    proud: {
      length: 1.6,
      plays: 0,
      keys: {
        0: { ...wings(34), eyes: { y: 14 } },
        0.8: { root: { sx: 0.99, sy: 1.02 }, ...wings(40), eyes: { y: 14 }, tuft: 8 },
        1.6: { ...wings(34), eyes: { y: 14 } },
      },
      slots: { beak: [[0, 'beak-open']], eyes: [[0, 'eyes-happy']] },
    },
    sad: {
      length: 1.6,
      fade: 0,
      keys: {
        0.15: { root: -3, tuft: 16, eyes: { x: -10, y: -24 }, beak: { x: -8 } },
        0.35: { root: 3, tuft: -16, eyes: { x: 10, y: -24 }, beak: { x: 8 } },
        0.55: { root: -2, tuft: 10, eyes: { x: -6, y: -24 }, beak: { x: -4 } },
        0.75: { root: 0, tuft: -6, eyes: { y: -24 }, beak: 0, puff: { scale: 1 } },
        1.6: { eyes: { y: -24 }, tuft: -14, puff: { y: 16 } },
      },
      slots: {
        eyes: [[0, 'eyes-sad']],
        puff: [
          [0.4, 0],
          [0.7, 1],
          [1.3, 1],
          [1.6, 0],
        ],
      },
    },
  },
});
