// Fails a test in which a hook, listener or callback has thrown; the game itself logs this and goes on. Tests that
// provoke errors clear the log.
import { afterEach, expect } from 'vitest';
import { log } from '../src/engine/log';

afterEach(() => {
  const thrown = log.lines.filter((line) => line.thrown).map(({ text }) => text);
  log.clear();
  expect(thrown).toEqual([]);
});
