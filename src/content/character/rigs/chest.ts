// Reward chests. Three hits open one. "hit" also replaces all motions that a chest doesn't have, so it ends in its
// first pose.
import { type FigureData, figure, type Motion, type Slot } from '../../../engine/figure/FigureData';
import { entrances, type Pose, shadow } from './common';

/**
 * The sign of `size` chooses between squashing and stretching. 0.12 gives a box 1.12 wide and
 * 0.832 high with the lid 2.4 up at -3.6 degrees; -0.08 gives 0.92 and 1.112 with the lid 1.6
 * down. Callers alternate the sign with shrinking sizes, so that the box seems to settle.
 */
const bounce = (size: number): Pose => ({
  box: { sx: 1 + size, sy: 1 - size * 1.4 },
  lid: { y: 20 * size, angle: -30 * size },
});

// The game waits for the end of this motion.
const open: Motion = {
  length: 0.8,
  fade: 0,
  events: [
    [0.1, 'checkPause'],
    [0.1, 'playSound|battlebox_break'],
    [0.26, 'playSound|ui_box_open'],
  ],
  keys: {
    0.1: { box: { sx: 1.16, sy: 0.76 }, lid: { angle: -8 } },
    0.2: { box: { sx: 0.9, sy: 1.16, y: 14 }, lid: { angle: 10, y: 30 }, loot: { y: -20, scale: 0.8 } },
    0.3: { box: { sx: 1.08, sy: 0.92, y: 0 }, loot: { y: 8, scale: 1.05 }, glow: { scale: 0.8 } },
    0.42: { box: { sx: 1, sy: 1 }, loot: { y: 0, scale: 1 }, glow: { scale: 1.1 } },
    0.8: { loot: { y: 0, scale: 1 }, glow: { scale: 1 } },
  },
  slots: {
    lid: [
      [0, 1],
      [0.2, 1],
      [0.22, 0],
    ],
    lock: [
      [0, 1],
      [0.1, 1],
      [0.14, 0],
    ],
    'lid-open': [
      [0, 0],
      [0.2, 0],
      [0.22, 1],
    ],
    loot: [
      [0, 0],
      [0.2, 0],
      [0.22, 1],
    ],
    glow: [
      [0, 0],
      [0.2, 0],
      [0.34, 1],
    ],
  },
};

/**
 * `kind` changes only the pictures of box, lid and lock. `scale` is set on `root` and `ground`
 * alone, because the other bones hang from `root`, directly or through the box.
 */
export function chest(kind: 'small' | 'big' | 'boss', scale: number): FigureData {
  // The three hidden slots stay out of sight until `open` fades them in. `lid` and `lid-open`
  // trade places between 0.2 and 0.22 s, so their names must match the tracks there.
  const slots: (string | Slot)[] = [
    shadow,
    { name: 'glow', hidden: true, add: true },
    { name: 'lid-open', hidden: true },
    { name: 'loot', hidden: true },
    { name: 'box', picture: `${kind}-box` },
    { name: 'lid', picture: `${kind}-lid` },
    { name: 'lock', picture: `${kind}-lock` },
  ];
  // `break` and `opening` share one motion object. In `hit`, the pause falls on 0.06, the time of
  // the strongest squash, so the chest freezes while it is most deformed.
  return figure({
    pictures: 'chest',
    bones: {
      ground: [null, 0, 0, 0, 1.15 * scale],
      root: [null, 0, 0, 0, scale],
      box: ['root', 0, 0],
      lid: ['box', 0, 46],
      lock: ['lid', 0, 0],
      'lid-open': ['box', 0, 46],
      loot: ['box', 0, 52],
      glow: ['box', 0, 84],
    },
    slots,
    motions: {
      ...entrances,
      in: entrances.come_out!,
      idle: { length: 2, plays: 0, keys: { 1.6: {}, 1.7: bounce(0.05), 1.8: bounce(-0.04) } },
      hit: {
        length: 0.36,
        fade: 0,
        events: [[0.06, 'checkPause']],
        keys: {
          0.06: { ...bounce(0.12), root: { x: -4 } },
          0.16: { ...bounce(-0.08), root: { x: 2 } },
          0.26: bounce(0.04),
        },
      },
      break: open,
      opening: open,
    },
  });
}
