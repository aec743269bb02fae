// The game's window goes out of sight and comes back: the host says so, at once and outside of any frame.
import { Signals } from './signals';

interface PageEvents {
  /** Perhaps for good: what must be kept is written now. */
  hide: [];
  show: [];
}

export const page = new Signals<PageEvents>();
