import { expect } from 'vitest';
import { exceededLimits, usual } from './frameCost';
import { costsInBrowser, testInBrowser } from './inBrowser';

testInBrowser('scrolling the map of all stages takes little script time and memory', async () => {
  const costs = await costsInBrowser('stageMap');
  expect(exceededLimits(costs)).toEqual([]);
  // Limits garbage, because collecting it costs milliseconds in a later frame.
  expect(usual(costs, 'garbage')).toBeLessThan(120_000);
});
