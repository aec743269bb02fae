// Makes a figure hop on the title screen. Its position depends on the clock alone, so that it doesn't jump when the
// scene changes.
import { Component } from '../../engine/component';
import { host } from '../../engine/host/host';

const HEIGHT = 26;
/** Milliseconds of a hop, and from one hop to the next. */
const HOP = 420;
const ROUND = 1300;

export class Hop extends Component {
  /** Y of the ground. */
  floor = 0;
  /** Delay in milliseconds; puts several figures out of step. */
  after = 0;

  override update(): void {
    const way = ((host().now() + ROUND - this.after) % ROUND) / HOP;
    this.node.y = this.floor + (way < 1 ? HEIGHT * 4 * way * (1 - way) : 0);
  }
}
