/*
 * Feeds a `FramePacer` invented picture times, in rising order, and checks the gaps between those
 * it lets through.
 */
import { expect, test } from 'vitest';
import { FramePacer } from './FramePacer';

/** Milliseconds between game frames, after the first measurements. */
function lengths(screenRate: number, rate: number, lateBy = (_picture: number) => 0): number[] {
  const pace = new FramePacer();
  const pictures = Array.from({ length: 300 }, (_, i) => 5000 + (i * 1000) / screenRate + lateBy(i));
  const played = pictures.filter((now) => pace.isDue(now, rate)).slice(40);
  return played.slice(1).map((now, i) => Math.round(now - played[i]!));
}

test.each([
  [60, 60, 17],
  [50, 60, 20],
  [75, 60, 13],
  [90, 60, 11],
  [120, 60, 17],
  [144, 60, 14],
  [60, 30, 33],
  [144, 30, 35],
])('on a screen with %d Hz, a game with %d frames per second gets one every %d ms', (screenRate, rate, length) => {
  // The set must shrink to one length, so an uneven rhythm fails. At 144 Hz, 60 per second takes
  // every second picture (13.9 ms), and 30 every fifth (34.7 ms).
  expect([...new Set(lengths(screenRate, rate))]).toEqual([length]);
});

test('slightly late screen frames skip no game frame, and after a long one the next is due at once', () => {
  // Delays run from 0 to 2 ms, so gaps round to 15 or 17 ms; a skipped picture would give about
  // 33.
  const uneven = lengths(60, 60, (i) => (i % 7) / 3);
  expect([Math.min(...uneven) > 12, Math.max(...uneven) < 20]).toEqual([true, true]);
  const pace = new FramePacer();
  for (let i = 0; i < 40; i++) pace.isDue(1000 + i * 8.3, 60);
  expect([2000, 2025, 2033, 2042].map((now) => pace.isDue(now, 60))).toEqual([true, true, false, true]);
});
