/*
 * Plays one whole stage and checks its measurements together, because a run is slow.
 */
import { expect, test } from 'vitest';
import { holds } from './Measure';
import { measureFeel } from './measureFeel';

test('the first stage keeps all limits for control, warnings, effects, sound and idle time', async () => {
  const { fight, results } = await measureFeel();
  expect(fight.result).toBe('won');
  // Comparing with an empty list shows the broken limits on failure.
  expect(results.filter((one) => !holds(one))).toEqual([]);
});
