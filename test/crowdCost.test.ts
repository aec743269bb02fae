/*
 * Measures the scripted crowded fight in a browser and expects the list of exceeded limits to be
 * empty.
 */
import { expect } from 'vitest';
import { exceededLimits } from './frameCost';
import { costsInBrowser, testInBrowser } from './inBrowser';

testInBrowser('no frame of a fight against 15 enemies takes much script time, or many draw calls', async () => {
  expect(exceededLimits(await costsInBrowser('crowdedFight'))).toEqual([]);
});
