// Cabin whose folk pick berries from the bush beside it.
import { buildingFigure, FOLK_SCALE, show } from '../families/buildingFigure';

/** Distance from the door to the bush. */
const DISTANCE = -150;
/**
 * Builds nine evenly spaced keys for a walk with four hops: odd steps are raised by 7, even ones
 * touch the ground. For a walk from 0 to -150 in 3 seconds, step 1 falls at 0.375 with x -18.75
 * and y 7, and step 8 at 3 with x -150 and y 0.
 */
const steps = (from: number, to: number, seconds: number, look: number) =>
  Object.fromEntries(
    [0, 1, 2, 3, 4, 5, 6, 7, 8].map((step) => [
      (step / 8) * seconds,
      { folk: { x: from + ((to - from) * step) / 8, y: step % 2 ? 7 : 0, sx: look } },
    ]),
  );
/**
 * Slots start hidden, so each motion spreads this in to keep the bush in view.
 */
const bush = { bush: show() };

/**
 * The folk's x counts from the yard bone. Going ends at DISTANCE, picking stays there and coming
 * back starts there, so the three join without a jump in that order. The basket is a child of the
 * folk and travels with him.
 */
export default buildingFigure('cabin', {
  bones: {
    bush: [null, -104, -6, 0, 1.1],
    yard: [null, 40, -14, 0, FOLK_SCALE],
    folk: ['yard', 0, 0],
    basket: ['folk', 30, 6],
  },
  slots: [
    { name: 'bush', picture: 'work/berries', hidden: true },
    { name: 'folk', picture: 'folk/folk', hidden: true },
    { name: 'basket', picture: 'work/basket', hidden: true },
  ],
  skins: { up: { house: 'cabin-up' }, 'up-b': { house: 'cabin-up-b' } },
  motions: {
    pick_idle: {
      length: 1.6,
      plays: 0,
      keys: { 0: { folk: 0 }, 0.8: { folk: { y: 8, sy: 1.04 } } },
      slots: { ...bush, folk: show('folk/folk-glad'), basket: show() },
    },
    pick_sleep: {
      length: 3,
      plays: 0,
      keys: { 0: { folk: 0 }, 1.5: { folk: { sy: 1.05 } } },
      slots: { ...bush, folk: show('folk/folk-sleep') },
    },
    pick_go: {
      length: 3,
      plays: 0,
      keys: steps(0, DISTANCE, 3, -1),
      slots: { ...bush, folk: show('folk/folk') },
    },
    pick_picking: {
      length: 1,
      plays: 0,
      keys: {
        0: { folk: { x: DISTANCE, sx: -1 }, bush: 0 },
        0.4: { folk: { x: DISTANCE, sx: -1, angle: 8 } },
        0.5: { bush: 3 },
        0.65: { bush: -3 },
        0.8: { folk: { x: DISTANCE, sx: -1, angle: -4 }, bush: 0 },
      },
      slots: { ...bush, folk: show('folk/folk-pick') },
    },
    pick_back: {
      length: 3,
      plays: 0,
      keys: steps(DISTANCE, 0, 3, 1),
      slots: { ...bush, folk: show('folk/folk'), basket: show() },
    },
  },
});
