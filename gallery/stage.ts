// The part of the gallery that shows things, as large as its window. The list beside it and the command that takes
// pictures tell it what to show.
import { log } from '../src/engine/log';
import { type Shown, show, shownEntries } from './show';
import { world } from './world';

const stage = {
  entries: shownEntries,

  show(address: string): Shown | undefined {
    world.isStill = false;
    return show(address);
  },

  /** Shows it at its best moment and stands still; answers what went wrong meanwhile. */
  async pose(address: string): Promise<string[]> {
    log.clear();
    const shown = show(address);
    if (!shown) return [`There is no ${address}`];
    await world.pass(shown.bestAt);
    return log.lines.filter(({ level }) => level === 'error').map(({ text }) => text);
  },
};

export type Stage = typeof stage;

declare global {
  interface Window {
    /** There once everything has loaded. */
    stage?: Stage;
  }
}

await world.start();
window.stage = stage;
if (location.search) stage.show(location.search);
window.dispatchEvent(new Event('stage'));
