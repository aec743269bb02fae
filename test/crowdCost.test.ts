import { expect } from 'vitest';
import { complaintsAbout } from './frameCost';
import { costsInBrowser, testInBrowser } from './inBrowser';

testInBrowser('no frame of a fight against a crowd takes much script, or many draw calls', async () => {
  expect(complaintsAbout(await costsInBrowser('crowdedFight'))).toEqual([]);
});
