// A cloud that goes to and fro. It keeps to the clock, so that the next scene finds it where it was.
import { Component } from '../../engine/component';
import { host } from '../../engine/host/host';
import { sineInOut } from '../../engine/tween';

const WAY = 50;
/** Milliseconds there and back. */
const TURN = 18_000;

export class Drift extends Component {
  /** Its place farthest to the left. */
  from = 0;

  override update(): void {
    this.node.x = this.from + WAY * sineInOut((2 * (host().now() % TURN)) / TURN);
  }
}
