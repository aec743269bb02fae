// Events for the page going to the background and coming back. Sent at once, outside of frames.
import { Signals } from './signals';

interface PageEvents {
  /** The page may never come back, so save now. */
  hide: [];
  show: [];
}

export const page = new Signals<PageEvents>();
