// Global event bus. Listeners are called immediately, in the order of registration, with up to five arguments.
import { log } from '../engine/log';
import { nameOf } from '../engine/names';
import { eachRun } from '../engine/run';
import { Signals } from '../engine/signals';
import type { GameEvents } from './events';

class Bus extends Signals<GameEvents> {
  /** Names of the events to log. */
  readonly debugList = new Set<string>();

  protected override send(name: string, args: readonly unknown[]): void {
    if (this.debugList.has(name)) log.info('GlobalEvent:', name, ...args.slice(0, 5));
    super.send(name, args);
  }

  debugEvent(name: string): void {
    this.debugList.add(name);
  }

  /** Logs all listeners by event. */
  dump(): void {
    let count = 0;
    for (const [name, owners] of this.owners()) {
      count++;
      log.info(name);
      for (const owner of owners) log.info('  ', nameOf(owner.constructor as new () => never));
    }
    log.info('register count:', count);
  }
}

export const GlobalEvent = new Bus();

eachRun(() => GlobalEvent.clear());
