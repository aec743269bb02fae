/*
 * Sizes a rectangular warning mark by its range's width and height, each 0 if omitted.
 */
import type { Range } from '../../data/cells';
import { RangeTip } from './RangeTip';

export class RectRangeTip extends RangeTip {
  protected getSize({ width = 0, height = 0 }: Range) {
    return { width, height };
  }
}
