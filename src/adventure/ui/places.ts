// Where the stages lie on the map, counted from its lower edge: right and left in turn, ever further up.
import type { Point } from '../../engine/node';

const FIRST = 780;
const APART = 240;
const ASIDE = 120;

/** By place on the map, from 0. */
export function placeOfStage(itemIndex: number): Point {
  return { x: itemIndex % 2 === 0 ? ASIDE : -ASIDE, y: FIRST + APART * itemIndex };
}

/** Up to one more step above the last. */
export function heightOfMap(stages: number): number {
  return placeOfStage(stages).y;
}
