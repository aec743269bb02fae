import { expect, test } from 'vitest';
import { playHour } from './playHour';

test('who loses his first fights, taps at random, and sees the game end at every step learns everything, too', async () => {
  expect(await playHour({ loses: [1, 2, 3], seed: 1, away: 5 })).toMatchObject({ failure: '', faults: [] });
});
