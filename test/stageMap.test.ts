import { expect } from 'vitest';
import { exceededLimits, usual } from './frameCost';
import { costsInBrowser, testInBrowser } from './inBrowser';

testInBrowser('the map of all stages follows the thumb at little cost', async () => {
  const costs = await costsInBrowser('stageMap');
  expect(exceededLimits(costs)).toEqual([]);
  // Limits garbage, because collecting it costs milliseconds in a later frame.
  expect(usual(costs, 'garbage')).toBeLessThan(120_000);
});
