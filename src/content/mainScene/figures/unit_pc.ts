// Hut of the moss folk, who cut wood in front of it.
import { buildingFigure, FOLK_SCALE, show, showBetween } from '../families/buildingFigure';

/** Distance from the chopping block to the woodpile. */
const DISTANCE = -147;
/**
 * Both props start hidden, so each motion spreads this in; a new motion without it would lose the
 * pile and the block.
 */
const yard = { pile: show(), block: show() };

/**
 * The blow lands at 0.5, and four things share that time: the folk's swing, the sound event, the
 * chips' window and the key from which the block is squashed to 0.9 at 0.55. Change them together.
 * Carrying goes from 0 to DISTANCE in quarters, raised by 6 at x -36.75 and -110.25. It ends where
 * wood_idle stands, so the idle motion can follow without a jump.
 */
export default buildingFigure('hut', {
  bones: {
    pile: [null, -86, -2],
    block: [null, 92, -8],
    chips: [null, 100, 30],
    yard: [null, 54, -12, 0, FOLK_SCALE],
    folk: ['yard', 0, 0],
  },
  slots: [
    { name: 'pile', picture: 'work/woodpile', hidden: true },
    { name: 'block', picture: 'work/block', hidden: true },
    { name: 'folk', picture: 'folk/folk', hidden: true },
    { name: 'chips', picture: 'work/chips', hidden: true },
  ],
  skins: { up: { house: 'hut-up' }, 'up-b': { house: 'hut-up-b' }, 'up-c': { house: 'hut-up-c' } },
  motions: {
    wood_idle: {
      length: 1.6,
      plays: 0,
      keys: { 0: { folk: { x: DISTANCE } }, 0.8: { folk: { x: DISTANCE, y: 8, sy: 1.04 } } },
      slots: { ...yard, folk: show('folk/folk-glad') },
    },
    wood_farm: {
      length: 1,
      plays: 0,
      events: [[0.5, 'playSound|wood_cut']],
      keys: {
        0: { folk: 0, chips: 0 },
        0.36: { folk: 16 },
        0.5: { folk: -12, block: 0 },
        0.55: { block: { sy: 0.9 } },
        0.7: { folk: -10, block: 0 },
        0.8: { chips: { y: 22 } },
      },
      slots: { ...yard, folk: show('folk/folk-chop'), chips: showBetween(0.5, 0.8) },
    },
    wood_finish: {
      length: 1,
      plays: 0,
      keys: {
        0: { folk: 0 },
        0.25: { folk: { x: DISTANCE / 4, y: 6 } },
        0.5: { folk: { x: DISTANCE / 2 } },
        0.75: { folk: { x: (DISTANCE * 3) / 4, y: 6 } },
        1: { folk: { x: DISTANCE } },
      },
      slots: { ...yard, folk: show('folk/folk-carry') },
    },
  },
});
