// One of the moss folk who hops with joy: whoever waits sees that the game is alive. It keeps to the clock, so that the next
// scene finds it where it was.
import { Component } from '../../engine/component';
import { host } from '../../engine/host/host';

const HEIGHT = 26;
/** Milliseconds of a hop, and until the next one. */
const HOP = 420;
const ROUND = 1300;

export class Hop extends Component {
  /** Where it stands. */
  floor = 0;
  /** Milliseconds after the first of them. */
  after = 0;

  override update(): void {
    const way = ((host().now() + ROUND - this.after) % ROUND) / HOP;
    this.node.y = this.floor + (way < 1 ? HEIGHT * 4 * way * (1 - way) : 0);
  }
}
