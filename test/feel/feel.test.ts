import { expect, test } from 'vitest';
import { holds } from './Measure';
import { measureFeel } from './measureFeel';

test('the first stage answers the player, warns him, and never overwhelms or bores him', async () => {
  const { fight, results } = await measureFeel();
  expect(fight.result).toBe('won');
  expect(results.filter((one) => !holds(one))).toEqual([]);
});
