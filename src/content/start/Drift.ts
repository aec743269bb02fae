// Moves a cloud to and fro. Its position depends on the clock alone, so that it doesn't jump when the scene changes.
import { Component } from '../../engine/component';
import { host } from '../../engine/host/host';
import { sineInOut } from '../../engine/tween';

const WAY = 50;
/** Milliseconds for the way there and back. */
const TURN = 18_000;

export class Drift extends Component {
  /** Leftmost x. */
  from = 0;

  override update(): void {
    this.node.x = this.from + WAY * sineInOut((2 * (host().now() % TURN)) / TURN);
  }
}
