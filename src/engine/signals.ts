// Event emitter with typed arguments, used by the global event bus, nodes and components.
import { log } from './log';

export type EventArgs<M, K> = K extends keyof M ? (M[K] extends readonly unknown[] ? M[K] : never) : never;

type Listener = (...args: any[]) => void;

interface Entry {
  name: string;
  fn: Listener;
  owner: object;
  once: boolean;
  /** False once removed, even while an event is being sent. */
  live: boolean;
}

const MAX_ARGUMENTS = 5;

export class Signals<M extends object> {
  // Every listener is in both maps, so removing one never scans the others. Names stay without listeners, because new
  // ones soon follow. Lists in `byName` are replaced on removal, so that loops over them are not disturbed.
  private readonly byName = new Map<string, Entry[]>();
  private readonly byOwner = new Map<object, Entry[]>();

  /** Typed: the name must be in `M` or match one of its patterns. */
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

  /** Untyped, for names that come from tables. */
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
    for (const entry of entries) this.leave(entry);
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
    return (this.byName.get(name)?.length ?? 0) > 0;
  }

  /** Number of listeners; must not grow during steady play. */
  get count(): number {
    let count = 0;
    for (const entries of this.byName.values()) count += entries.length;
    return count;
  }

  *owners(): Iterable<[name: string, owners: object[]]> {
    for (const [name, entries] of this.byName) {
      if (entries.length > 0) yield [name, entries.map((entry) => entry.owner)];
    }
  }

  private find(name: string, fn: Listener, owner: object): Entry | undefined {
    for (const entry of this.byOwner.get(owner) ?? []) if (entry.fn === fn && entry.name === name) return entry;
    return undefined;
  }

  private add(name: string, fn: Listener, owner: object, once: boolean): void {
    if (this.find(name, fn, owner)) return;
    const entry = { name, fn, owner, once, live: true };
    const owned = this.byOwner.get(owner);
    if (owned) owned.push(entry);
    else this.byOwner.set(owner, [entry]);
    const named = this.byName.get(name);
    if (named) named.push(entry);
    else this.byName.set(name, [entry]);
  }

  private leave(entry: Entry): void {
    entry.live = false;
    const named = this.byName.get(entry.name)!;
    this.byName.set(entry.name, named.length > 1 ? named.filter((one) => one !== entry) : []);
  }

  private drop(entry: Entry): void {
    this.leave(entry);
    const owned = this.byOwner.get(entry.owner)!;
    if (owned.length > 1) owned.splice(owned.indexOf(entry), 1);
    else this.byOwner.delete(entry.owner);
  }

  protected send(name: string, args: readonly unknown[]): void {
    const entries = this.byName.get(name);
    if (!entries) return;
    // Listeners added during the event get only later ones.
    const { length } = entries;
    const passed = args.length > MAX_ARGUMENTS ? args.slice(0, MAX_ARGUMENTS) : args;
    for (let i = 0; i < length; i++) {
      const entry = entries[i]!;
      if (!entry.live) continue;
      if (entry.once) this.drop(entry);
      try {
        entry.fn.apply(entry.owner, passed as unknown[]);
      } catch (error) {
        log.caught(`A listener of ${name} failed:`, error);
      }
    }
  }
}
