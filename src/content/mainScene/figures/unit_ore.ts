// The mine. Its miner sleeps outside, and goes in with his pickaxe to work.
import { buildingFigure, FOLK_SCALE, show, showBetween } from '../families/buildingFigure';

/** Position of the door, from the miner's sleeping place. */
const DOOR = { x: -97, y: 18 };

/**
 * DOOR is measured from the yard bone, the parent of the folk. Going out of sight, the miner
 * reaches the door at 2.6, then shrinks to 0.8 and fades until 3; sx goes from -1 to -0.8 so that
 * he keeps facing the same way. While working he has no slot entry and stays hidden, with just the
 * spark showing. Coming back, he waits at the door while he fades in until 0.4, passes x -48.5 at
 * 1.2 and is home at 2. The full cart is shown in idle_finish alone.
 */
export default buildingFigure('mine', {
  bones: {
    yard: [null, 56, -16, 0, FOLK_SCALE],
    folk: ['yard', 0, 0],
    cart: [null, -92, -14, 0, 0.9],
    spark: [null, -12, 30, 0, 0.8],
  },
  slots: [
    { name: 'cart', picture: 'work/cart', hidden: true },
    { name: 'folk', picture: 'folk/folk', hidden: true },
    { name: 'spark', picture: 'tip/spark', hidden: true },
  ],
  skins: { up: { house: 'mine-up' } },
  motions: {
    idle_start: {
      length: 3,
      plays: 0,
      keys: { 0: { folk: 0 }, 1.5: { folk: { sy: 1.05 } } },
      slots: { folk: show('folk/folk-sleep') },
    },
    go: {
      length: 3,
      plays: 0,
      keys: {
        0: { folk: { sx: -1 } },
        0.7: { folk: { sx: -1, y: 8 } },
        1.4: { folk: { sx: -1, x: DOOR.x / 2, y: 4 } },
        2.6: { folk: { ...DOOR, sx: -1 } },
        3: { folk: { ...DOOR, sx: -0.8, sy: 0.8 } },
      },
      slots: {
        folk: [
          [0, { alpha: 1, picture: 'folk/folk-mine' }],
          [2.6, 1],
          [3, 0],
        ],
      },
    },
    working: {
      length: 1,
      plays: 0,
      keys: { 0: { spark: 0 }, 0.9: { spark: { y: 16 } } },
      slots: { spark: showBetween(0.5, 0.9) },
    },
    back: {
      length: 2,
      plays: 0,
      keys: { 0: { folk: DOOR }, 0.4: { folk: DOOR }, 1.2: { folk: { x: DOOR.x / 2, y: 10 } }, 2: { folk: 0 } },
      slots: {
        folk: [
          [0, { alpha: 0, picture: 'folk/folk-mine' }],
          [0.4, 1],
        ],
      },
    },
    idle_finish: {
      length: 1.6,
      plays: 0,
      keys: { 0: { folk: 0 }, 0.8: { folk: { y: 8, sy: 1.04 } } },
      slots: { folk: show('folk/folk-glad'), cart: show() },
    },
  },
});
