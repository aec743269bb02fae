// The tree of life. During an upgrade, light rises around it and the folk cheer.
import { buildingFigure, show, showBetween } from '../families/buildingFigure';

/**
 * Places of the sparks at rest, as x and y around the tree.
 */
const SPARKS = [
  [-120, 60],
  [128, 90],
  [-134, 170],
  [118, 250],
  [70, 30],
] as const;
/**
 * One name per spark ties its bone, slot, key and visible window together, so all four are built
 * from this list.
 */
const names = SPARKS.map((_, i) => `spark-${i}`);
const LENGTH = 1.5;

/**
 * The two folk jump in turn, one at 14 while the other is at 0. Each spark is shown for half a
 * second, 0.2 later than the one before: the first from 0.1 to 0.6, the fifth from 0.9 to 1.4. A
 * sixth would last until 1.6, past LENGTH.
 */
export default buildingFigure(
  'tree-1',
  {
    bones: {
      left: [null, -108, -26, 0, 0.7],
      right: [null, 112, -24, 0, 0.7],
      ...Object.fromEntries(SPARKS.map(([x, y], i) => [names[i]!, [null, x, y] as const])),
    },
    slots: [
      { name: 'left', picture: 'folk/folk-glad', hidden: true },
      { name: 'right', picture: 'folk/folk-glad', hidden: true },
      ...names.map((name) => ({ name, picture: 'tip/spark', hidden: true })),
    ],
    skins: { 2: { house: 'tree-2' }, 3: { house: 'tree-3' } },
    motions: {
      upgrade: {
        length: LENGTH,
        plays: 0,
        keys: {
          0: { left: 0, right: { y: 14 } },
          [LENGTH / 2]: { left: { y: 14 }, right: 0 },
          [LENGTH]: Object.fromEntries(names.map((name) => [name, { y: 60 }])),
        },
        slots: {
          left: show(),
          right: show(),
          ...Object.fromEntries(names.map((name, i) => [name, showBetween(0.1 + i * 0.2, 0.6 + i * 0.2)])),
        },
      },
    },
  },
  'tree',
);
