// Named events with typed arguments. The game's bus, the messages of one actor and the events of a node are all this class.
import { log } from './log';

export type EventArgs<M, K> = K extends keyof M ? (M[K] extends readonly unknown[] ? M[K] : never) : never;

type Listener = (...args: any[]) => void;

interface Entry {
  fn: Listener;
  owner: object;
  once: boolean;
  live: boolean;
}

const MOST_ARGUMENTS = 5;

export class Signals<M extends object> {
  private readonly lists = new Map<string, Entry[]>();

  /** The checked door: the name is in the map, or matches one of its patterns. */
  on<K extends keyof M & string, O extends object>(
    name: K,
    fn: (this: O, ...args: EventArgs<M, K>) => void,
    owner: O,
  ): void {
    this.add(name, fn as Listener, owner, false);
  }

  once<K extends keyof M & string, O extends object>(
    name: K,
    fn: (this: O, ...args: EventArgs<M, K>) => void,
    owner: O,
  ): void {
    this.add(name, fn as Listener, owner, true);
  }

  emit<K extends keyof M & string>(name: K, ...args: EventArgs<M, K>): void {
    this.send(name, args);
  }

  /** The doors for names that come from tables. */
  onText<O extends object>(name: string, fn: (this: O, ...args: any[]) => void, owner: O): void {
    this.add(name, fn as Listener, owner, false);
  }

  emitText(name: string, ...args: unknown[]): void {
    this.send(name, args);
  }

  off(name: string, fn: (...args: any[]) => void, owner: object): void {
    this.drop((at, entry) => at === name && entry.fn === fn && entry.owner === owner);
  }

  offOwner(owner: object): void {
    this.drop((_, entry) => entry.owner === owner);
  }

  offName(name: string): void {
    this.drop((at) => at === name);
  }

  clear(): void {
    this.drop(() => true);
  }

  has(name: string): boolean {
    return this.lists.has(name);
  }

  /** How many listeners there are; steady play keeps it steady. */
  get count(): number {
    let count = 0;
    for (const list of this.lists.values()) count += list.length;
    return count;
  }

  /** Each name with the owners that listen to it. */
  *owners(): Iterable<[name: string, owners: object[]]> {
    for (const [name, list] of this.lists) yield [name, list.map((entry) => entry.owner)];
  }

  private add(name: string, fn: Listener, owner: object, once: boolean): void {
    const list = this.lists.get(name) ?? [];
    if (list.some((entry) => entry.fn === fn && entry.owner === owner)) return;
    this.lists.set(name, [...list, { fn, owner, once, live: true }]);
  }

  private drop(test: (name: string, entry: Entry) => boolean): void {
    for (const [name, list] of this.lists) {
      const kept = list.filter((entry) => {
        if (!test(name, entry)) return true;
        entry.live = false;
        return false;
      });
      if (kept.length === 0) this.lists.delete(name);
      else if (kept.length !== list.length) this.lists.set(name, kept);
    }
  }

  // Lists are replaced, never changed, so the one being walked stays as it was when the event went out.
  private send(name: string, args: readonly unknown[]): void {
    const list = this.lists.get(name);
    if (!list) return;
    const passed = args.length > MOST_ARGUMENTS ? args.slice(0, MOST_ARGUMENTS) : args;
    for (const entry of list) {
      if (!entry.live) continue;
      if (entry.once) this.off(name, entry.fn, entry.owner);
      try {
        entry.fn.apply(entry.owner, passed as unknown[]);
      } catch (error) {
        log.caught(`A listener of ${name} failed:`, error);
      }
    }
  }
}
