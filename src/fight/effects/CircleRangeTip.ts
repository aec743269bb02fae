/*
 * Sizes a round telegraph by its diameter: radius 50 gives 100 by 100.
 */
import type { Range } from '../../data/cells';
import { RangeTip } from './RangeTip';

export class CircleRangeTip extends RangeTip {
  protected getSize({ radius = 0 }: Range) {
    return { width: 2 * radius, height: 2 * radius };
  }
}
