// Backs up save entries that are damaged or from another version, before they are overwritten.
import { store } from '../core/store';
import { log } from '../engine/log';

export class SaveBackups {
  /** Entries to back up: store key → mark. */
  private readonly waiting = new Map<string, string | undefined>();

  /**
   * Marks an entry for backup before its next write. `mark` names the reason why an intact entry is kept, such as its
   * version. Such an entry is backed up only once per mark, because the reason may recur at every start.
   */
  mark(key: string, mark?: string): void {
    if (mark === undefined || !this.waiting.has(key)) this.waiting.set(key, mark);
  }

  /** Makes the backup. If it returns false, the entry must not be overwritten. */
  backUp(key: string): boolean {
    if (!this.waiting.has(key)) return true;
    const mark = this.waiting.get(key);
    const text = store.read(key);
    if (text === undefined) return false;
    const taken = store.keys();
    let free = mark ? `${key}-kept-${mark}` : `${key}-kept`;
    for (let i = 2; !mark && taken.includes(free); i++) free = `${key}-kept${i}`;
    if (text !== null && !taken.includes(free)) {
      if (!store.write(free, text)) return false;
      log.warn('Backed up', key, 'as', free);
    }
    this.waiting.delete(key);
    return true;
  }
}
