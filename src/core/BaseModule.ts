// Component with access to the global event bus. Overrides of `onDestroy` must call `super.onDestroy()`.
import { Component } from '../engine/component';
import type { EventArgs } from '../engine/signals';
import type { GameEvents } from './events';
import { GlobalEvent } from './GlobalEvent';

/**
 * `& string` leaves out the number and symbol keys that `keyof` can include.
 */
type EventName = keyof GameEvents & string;

/**
 * Listeners are registered with this component as their owner. That lets `onDestroy` drop them
 * together, so subclasses need not remove them one by one.
 */
export abstract class BaseModule extends Component {
  on<K extends EventName>(name: K, fn: (this: this, ...args: EventArgs<GameEvents, K>) => void): void {
    GlobalEvent.on(name, fn, this);
  }

  once<K extends EventName>(name: K, fn: (this: this, ...args: EventArgs<GameEvents, K>) => void): void {
    GlobalEvent.once(name, fn, this);
  }

  off<K extends EventName>(name: K, fn: (this: this, ...args: EventArgs<GameEvents, K>) => void): void {
    GlobalEvent.off(name, fn, this);
  }

  /**
   * Passes no owner: the event goes out on the shared bus, not just to this component's own
   * listeners.
   */
  emit<K extends EventName>(name: K, ...args: EventArgs<GameEvents, K>): void {
    GlobalEvent.emit(name, ...args);
  }

  offAll(): void {
    GlobalEvent.offOwner(this);
  }

  override onDestroy(): void {
    this.offAll();
  }
}
