// Counts the seconds for which an advert was seen: by the real clock, since the game below may stand still, but not while
// the page is hidden.
import { host } from '../../engine/host/host';

const LONGEST_FRAME = 0.1;

export class RealSeconds {
  passed = 0;
  private last = host().now();

  /** Once a frame. */
  count(): number {
    const now = host().now();
    this.passed += Math.min((now - this.last) / 1000, LONGEST_FRAME);
    this.last = now;
    return this.passed;
  }
}
