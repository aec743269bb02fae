/*
 * Plays one stage by hand and one with auto-battle through `playStage`, and expects a win, full
 * payment of the coins, no added components and no errors.
 */
import { expect, test } from 'vitest';
import { playStage } from './playStage';

test.each([
  [4, 'hand', 900],
  [5, 'auto', 1050],
] as const)(
  'stage %i, %s: the recommended strength is enough to win, and the coins of all chests are paid',
  async (stage, how, coins) => {
    const line = await playStage({ stage, how, videos: true });
    expect(line).toMatchObject({ result: 'won', coins, paid: coins, components: 0, errors: [] });
  },
);
