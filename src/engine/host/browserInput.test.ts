/*
 * Sends made-up window events through the listeners of `listenTo` and collects the keys reported
 * as released.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { flushInput, input } from '../input';
import { listenTo } from './browserInput';

afterEach(() => {
  vi.unstubAllGlobals();
});

test('a key that is released unseen, in another window or during a shortcut on a Mac, is not held forever', () => {
  vi.stubGlobal('window', new EventTarget());
  // The `keydown` listener compares its target with this class, so the name must exist.
  vi.stubGlobal('HTMLInputElement', class {});
  listenTo(new EventTarget() as HTMLCanvasElement);
  const released: string[] = [];
  input.events.on('keyUp', (key) => released.push(key), released);
  const send = (kind: string, code = '', key = code) => {
    window.dispatchEvent(Object.assign(new Event(kind), { code, key }));
    flushInput();
  };
  send('keydown', 'KeyD');
  send('blur');
  expect(released).toEqual(['KeyD']);
  send('keydown', 'KeyA');
  send('keydown', 'MetaLeft', 'Meta');
  send('keyup', 'MetaLeft', 'Meta');
  // KeyA had no `keyup` of its own: Meta's releases all held keys in the order pressed.
  expect(released).toEqual(['KeyD', 'KeyA', 'MetaLeft']);
});
