// Positions of the stages on the map, from the bottom up, alternately right and left.
import type { Point } from '../../engine/node';

const FIRST = 780;
const APART = 240;
const ASIDE = 120;

/** `itemIndex`: position on the map, from 0. */
export function placeOfStage(itemIndex: number): Point {
  return { x: itemIndex % 2 === 0 ? ASIDE : -ASIDE, y: FIRST + APART * itemIndex };
}

/** Leaves room for one more stage above the last. */
export function heightOfMap(stages: number): number {
  return placeOfStage(stages).y;
}
