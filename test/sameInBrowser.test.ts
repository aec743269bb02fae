/*
 * Checks that the browser gives the same result as a headless run for `smallScene`, which must
 * have more than 15 entries to count.
 */
import { expect } from 'vitest';
import { startHeadless } from './driver/headless';
import { playInBrowser, testInBrowser } from './inBrowser';
import smallScene from './scripts/smallScene';

testInBrowser('a scene behaves the same headless and in a browser', async () => {
  const headless = await smallScene.play(startHeadless(smallScene.begin));
  expect(headless.length).toBeGreaterThan(15);
  expect(await playInBrowser('smallScene')).toEqual(headless);
});
