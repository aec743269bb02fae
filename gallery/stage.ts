// The gallery's stage, in a frame of its own. The list and `pictures.ts` tell it what to show.
import { log } from '../src/engine/log';
import { type Shown, show, shownEntries } from './show';
import { world } from './world';

const stage = {
  entries: shownEntries,

  show(address: string): Shown | undefined {
    world.isStill = false;
    return show(address);
  },

  /** Shows an entry frozen at its best moment. Returns the errors logged meanwhile. */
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
    /** Set once everything has loaded. */
    stage?: Stage;
  }
}

await world.start();
window.stage = stage;
if (location.search) stage.show(location.search);
window.dispatchEvent(new Event('stage'));
