// The game goes on after a mistake in a hook, listener or callback, but the test in which it happened fails. One that
// provokes mistakes reads them in the log and clears it.
import { afterEach, expect } from 'vitest';
import { log } from '../src/engine/log';

afterEach(() => {
  const thrown = log.lines.filter((line) => line.thrown).map(({ text }) => text);
  log.clear();
  expect(thrown).toEqual([]);
});
