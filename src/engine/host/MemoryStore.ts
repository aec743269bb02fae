// Store in memory: lost when the page closes or the test ends.
import type { Store } from './host';

export class MemoryStore implements Store {
  /** When set, every write throws it. */
  failure: Error | undefined;
  writes = 0;

  constructor(readonly entries: Record<string, string> = {}) {}

  get(key: string): string | null {
    return this.entries[key] ?? null;
  }

  set(key: string, text: string): void {
    if (this.failure) throw this.failure;
    this.writes++;
    this.entries[key] = text;
  }

  remove(key: string): void {
    delete this.entries[key];
  }

  keys(): string[] {
    return Object.keys(this.entries);
  }
}
