// Named events with typed arguments. The game's bus, the messages of one actor and the events of a node are all this class.
import { log } from './log';

export type EventArgs<M, K> = K extends keyof M ? (M[K] extends readonly unknown[] ? M[K] : never) : never;

type Listener = (...args: any[]) => void;

interface Entry {
  name: string;
  fn: Listener;
  owner: object;
  once: boolean;
  /** Goes up from entry to entry: who comes while an event is sent hears only the next. */
  number: number;
}

const MOST_ARGUMENTS = 5;

export class Signals<M extends object> {
  // Both hold all entries, so that in a fight, where listeners come and go, nobody looks through those of others.
  // Names stay when their last listener has gone: the next one comes soon.
  private readonly byName = new Map<string, Set<Entry>>();
  private readonly byOwner = new Map<object, Entry[]>();
  private lastNumber = 0;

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
    const entry = this.find(name, fn, owner);
    if (entry) this.drop(entry);
  }

  offOwner(owner: object): void {
    const entries = this.byOwner.get(owner);
    if (!entries) return;
    this.byOwner.delete(owner);
    for (const entry of entries) this.byName.get(entry.name)!.delete(entry);
  }

  offOwners(leaves: (owner: object) => boolean): void {
    for (const owner of this.byOwner.keys()) if (leaves(owner)) this.offOwner(owner);
  }

  offName(name: string): void {
    for (const entry of this.byName.get(name) ?? []) this.drop(entry);
  }

  clear(): void {
    for (const name of this.byName.keys()) this.offName(name);
  }

  has(name: string): boolean {
    return (this.byName.get(name)?.size ?? 0) > 0;
  }

  /** How many listeners there are; steady play keeps it steady. */
  get count(): number {
    let count = 0;
    for (const entries of this.byName.values()) count += entries.size;
    return count;
  }

  /** Each name with the owners that listen to it. */
  *owners(): Iterable<[name: string, owners: object[]]> {
    for (const [name, entries] of this.byName) {
      if (entries.size > 0) yield [name, Array.from(entries, (entry) => entry.owner)];
    }
  }

  private find(name: string, fn: Listener, owner: object): Entry | undefined {
    for (const entry of this.byOwner.get(owner) ?? []) if (entry.fn === fn && entry.name === name) return entry;
    return undefined;
  }

  private add(name: string, fn: Listener, owner: object, once: boolean): void {
    if (this.find(name, fn, owner)) return;
    const entry = { name, fn, owner, once, number: ++this.lastNumber };
    const owned = this.byOwner.get(owner);
    if (owned) owned.push(entry);
    else this.byOwner.set(owner, [entry]);
    const named = this.byName.get(name);
    if (named) named.add(entry);
    else this.byName.set(name, new Set([entry]));
  }

  private drop(entry: Entry): void {
    this.byName.get(entry.name)!.delete(entry);
    const owned = this.byOwner.get(entry.owner)!;
    if (owned.length > 1) owned.splice(owned.indexOf(entry), 1);
    else this.byOwner.delete(entry.owner);
  }

  protected send(name: string, args: readonly unknown[]): void {
    const entries = this.byName.get(name);
    if (!entries) return;
    const newest = this.lastNumber;
    const passed = args.length > MOST_ARGUMENTS ? args.slice(0, MOST_ARGUMENTS) : args;
    for (const entry of entries) {
      if (entry.number > newest) break;
      if (entry.once) this.drop(entry);
      try {
        entry.fn.apply(entry.owner, passed as unknown[]);
      } catch (error) {
        log.caught(`A listener of ${name} failed:`, error);
      }
    }
  }
}
