/*
 * Runs a `ResolutionControl` through ten simulated seconds and compares the advice it gives. The
 * latest advice feeds back into the next frame's length, so a case can model a device that speeds
 * up at low resolution, or one that doesn't.
 */
import { expect, test } from 'vitest';
import { ResolutionControl } from './ResolutionControl';

/** Results of `judge` over ten seconds; `lengthOf` gives the length of each frame. */
function hear(rate: number, lengthOf: (frame: number, isSoft: boolean) => number): string[] {
  const control = new ResolutionControl();
  const events: string[] = [];
  for (let frame = 0, time = 0; time < 10; frame++) {
    const seconds = lengthOf(frame, events.at(-1) === 'softer');
    time += seconds;
    const advice = control.judge(seconds, rate);
    if (advice) events.push(advice);
  }
  return events;
}

test('only frames that stay slow for seconds lower the resolution, not single hitches or a lower frame rate setting', () => {
  expect(hear(60, (_, isSoft) => (isSoft ? 1 / 60 : 1 / 35))).toEqual(['softer']);
  expect(hear(60, (i, isSoft) => (i % 10 && !isSoft ? 1 / 35 : 1 / 60))).toEqual(['softer']);
  expect(hear(60, (i) => (i % 2 ? 0.1 : 1 / 60))).toEqual([]);
  expect(hear(60, () => 1 / 50)).toEqual([]);
  expect(hear(30, () => 1 / 30)).toEqual([]);
});

test("a phone that halves its frame rate to save power gets the full resolution back, a slow phone doesn't", () => {
  // Frames stay at 33 ms even when soft, so the lower resolution gained nothing and is taken back,
  // once.
  expect(hear(60, () => 1 / 30)).toEqual(['softer', 'sharper']);
  // Here softness shortens frames from 40 to 33 ms, so it stays, though 60 per second is still
  // missed.
  expect(hear(60, (_, isSoft) => (isSoft ? 1 / 30 : 1 / 25))).toEqual(['softer']);
});
