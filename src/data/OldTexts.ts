// Saved texts that could not be used as they are. Each is put aside, under a key of its own, before a new one takes its place.
import { store } from '../core/store';
import { log } from '../engine/log';

export class OldTexts {
  /** By the key under which each stands, with its mark. */
  private readonly waiting = new Map<string, string | undefined>();

  /**
   * With a mark it isn't broken, only of another version, say; as that may go on start after start, it is put aside once
   * under each mark.
   */
  keep(key: string, mark?: string): void {
    if (mark === undefined || !this.waiting.has(key)) this.waiting.set(key, mark);
  }

  /** False when the device refuses, now or for good: then nothing may be written there. */
  putAside(key: string): boolean {
    if (!this.waiting.has(key)) return true;
    const mark = this.waiting.get(key);
    const text = store.read(key);
    if (text === undefined) return false;
    const taken = store.keys();
    let free = mark ? `${key}-kept-${mark}` : `${key}-kept`;
    for (let i = 2; !mark && taken.includes(free); i++) free = `${key}-kept${i}`;
    if (text !== null && !taken.includes(free)) {
      if (!store.write(free, text)) return false;
      log.warn('The old text of', key, 'is kept as', free);
    }
    this.waiting.delete(key);
    return true;
  }
}
