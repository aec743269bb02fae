/*
 * Combines the three handicaps of playHour() in one run, as they could disturb each other.
 */
import { expect, test } from 'vitest';
import { playHour } from './playHour';

test('a player who loses the first fights, taps at random and has the game closed at every step finishes the guide, too', async () => {
  expect(await playHour({ loses: [1, 2, 3], seed: 1, away: 5 })).toMatchObject({ failure: '', problems: [] });
});
