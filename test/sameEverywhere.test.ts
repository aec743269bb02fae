/*
 * Plays one small scene headless and in a browser and compares both results. The minimum length
 * keeps two nearly empty results from passing.
 */
import { expect } from 'vitest';
import { startHeadless } from './driver/headless';
import { playInBrowser, testInBrowser } from './inBrowser';
import smallScene from './scripts/smallScene';

testInBrowser('a scene tells the same story with and without pictures', async () => {
  const headless = await smallScene.play(startHeadless(smallScene.begin));
  expect(headless.length).toBeGreaterThan(15);
  expect(await playInBrowser('smallScene')).toEqual(headless);
});
