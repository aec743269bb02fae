// Counts how long an ad has been visible, in real seconds: the game is paused behind it. Time while the page is hidden
// doesn't count.
import { host } from '../../engine/host/host';

const LONGEST_FRAME = 0.1;

export class RealSeconds {
  passed = 0;
  private last = host().now();

  /** Call once per frame. Returns the seconds so far. */
  count(): number {
    const now = host().now();
    // At least 0, because the clock may have been set back.
    this.passed += Math.min(Math.max(0, now - this.last) / 1000, LONGEST_FRAME);
    this.last = now;
    return this.passed;
  }
}
