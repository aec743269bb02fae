/*
 * Checks that `forget` during rendering keeps the finished buffer from being stored.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { Sound } from '../sound/sound';
import { BrowserSound } from './browserSound';

afterEach(() => {
  vi.unstubAllGlobals();
});

test('music that was dropped during rendering takes no memory afterwards', async () => {
  vi.stubGlobal('window', new EventTarget());
  const buffer = { copyToChannel() {} };
  vi.stubGlobal(
    'AudioContext',
    class {
      createBuffer = () => buffer;
    },
  );
  const output = new BrowserSound();
  // Nine samples fit in one piece of 32000, so each render copies and pauses once.
  const part = (name: string): Sound => ({ name, group: 'Music', length: 1, render: () => [new Float32Array(9)] });
  const [left, wanted] = [part('left'), part('wanted')];
  expect([output.isReady(left), output.isReady(wanted)]).toEqual([false, false]);
  // Both renders still wait at their first `await`; this removes `left` from `rendering` before
  // its buffer exists.
  output.forget([left]);
  await vi.waitFor(() => expect(output.isReady(wanted)).toBe(true));
  expect(output.isReady(left)).toBe(false);
});
