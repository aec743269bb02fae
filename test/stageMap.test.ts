import { expect } from 'vitest';
import { playInBrowser, testInBrowser } from './inBrowser';
import type { MapCost } from './scripts/stageMap';

testInBrowser('the map of all stages follows the thumb at little cost', async () => {
  const { complaints, garbage } = await playInBrowser<MapCost>('stageMap');
  expect(complaints).toEqual([]);
  // Collecting it takes milliseconds of some later frame.
  expect(garbage).toBeLessThan(120_000);
});
