/*
 * Feeds 600 frame lengths to a fresh `Strain` for each case and checks whether it ever reports too
 * much.
 */
import { expect, test } from 'vitest';
import { Strain } from './Strain';

test('only frames that stay late for seconds are too much, not hitches, nor a game that wants fewer of them', () => {
  const seen = (rate: number, lengthOf: (frame: number) => number) => {
    const strain = new Strain();
    return Array.from({ length: 600 }, (_, i) => strain.isTooMuch(lengthOf(i), rate)).includes(true);
  };
  expect(seen(60, () => 1 / 35)).toBe(true);
  expect(seen(60, (i) => (i % 10 ? 1 / 35 : 1 / 60))).toBe(true);
  // Half the frames take 100 ms, but on-time ones between them keep this from counting as lasting
  // slowness.
  expect(seen(60, (i) => (i % 2 ? 0.1 : 1 / 60))).toBe(false);
  expect(seen(60, () => 1 / 50)).toBe(false);
  expect(seen(30, () => 1 / 30)).toBe(false);
});
