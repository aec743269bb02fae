// Events of the platform layer. The game uses `GlobalEvent`.
import { attempt } from '../../../engine/log';
import { PlatformService } from './PlatformService';

type Callback = (name: string, first: unknown, second: unknown) => void;

/**
 * `self` is `this` during the call and also part of the listener's identity when it is removed.
 */
interface Listener {
  callback: Callback;
  self: unknown;
}

type Listeners = Map<string, Listener[]>;

/**
 * Repeating and one-time listeners live in separate maps. Emit reaches only the first kind and
 * EmitOnce only the second, even under the same name.
 */
export class QV_EventMgr extends PlatformService {
  static Instance: QV_EventMgr | undefined;
  protected readonly home = QV_EventMgr;
  readonly eventNameMap: Listeners = new Map();
  readonly eventNameMapOnce: Listeners = new Map();

  Init(): void {}

  AddListener(name: string, callback: Callback, self?: unknown): void {
    add(this.eventNameMap, name, { callback, self });
  }

  AddOnceListener(name: string, callback: Callback, self?: unknown): void {
    add(this.eventNameMapOnce, name, { callback, self });
  }

  Emit(name: string, first?: unknown, second?: unknown): void {
    call(this.eventNameMap.get(name), name, first, second);
  }

  EmitOnce(name: string, first?: unknown, second?: unknown): void {
    const listeners = this.eventNameMapOnce.get(name);
    // The list is detached before the calls, so a listener that registers again while it runs
    // lands in a new list and waits for the next EmitOnce.
    this.RemoveOnceEvent(name);
    call(listeners, name, first, second);
  }

  RemoveOnceEvent(name: string): void {
    this.eventNameMapOnce.delete(name);
  }

  RemoveEvent(name: string, callback: Callback, self?: unknown): void {
    const listeners = this.eventNameMap.get(name) ?? [];
    // Needs the same function and the same `self` as in AddListener; a new arrow function never
    // matches. Only the first match goes, so a listener added twice must be removed twice.
    const at = listeners.findIndex((listener) => listener.callback === callback && listener.self === self);
    if (at >= 0) listeners.splice(at, 1);
  }
}

/**
 * Doesn't look for duplicates. Appending makes the order of registration the order of the calls.
 */
function add(map: Listeners, name: string, listener: Listener): void {
  const listeners = map.get(name);
  if (listeners) listeners.push(listener);
  else map.set(name, [listener]);
}

/** Iterates over a copy, so listeners added or removed meanwhile take effect next time. */
function call(listeners: Listener[] = [], name: string, first: unknown, second: unknown): void {
  for (const { callback, self } of [...listeners]) attempt(() => callback.call(self, name, first, second));
}
