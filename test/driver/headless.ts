// Machine of the test driver without pictures.
import { director } from '../../src/engine/director';
import { HeadlessHost, type HeadlessOptions } from '../../src/engine/host/headless';
import { setHost } from '../../src/engine/host/host';
import { input } from '../../src/engine/input';
import { log } from '../../src/engine/log';
import { type Machine, Play } from './Play';

export class HeadlessMachine implements Machine {
  constructor(readonly host: HeadlessHost) {}

  frame(seconds?: number): Promise<void> {
    // Play passes no seconds and counts 60 such frames as one second.
    return this.host.frame(seconds);
  }

  touch(phase: Parameters<Machine['touch']>[0], { x, y }: Parameters<Machine['touch']>[1], id: number): void {
    input.report(phase, [{ id, x, y }]);
  }

  key(name: string, down: boolean): void {
    input.reportKey(name, down);
  }

  type(text: string): void {
    // The text is dropped without an error while the host has no typing callback.
    this.host.typing?.(text);
  }

  now(): number {
    return this.host.now();
  }

  setNow(ms: number): void {
    // Takes an absolute time in milliseconds; Play.later adds its seconds to now() first.
    this.host.setNow(ms);
  }
}

/**
 * Sets the host and empties the log before the game begins, so that errors() of the returned Play
 * holds no lines from an earlier start in the same process.
 */
export function startHeadless(begin: () => void, options: HeadlessOptions = {}): Play & { machine: HeadlessMachine } {
  const host = new HeadlessHost(options);
  setHost(host);
  log.clear();
  director.run(begin);
  return new Play(new HeadlessMachine(host)) as Play & { machine: HeadlessMachine };
}
