/*
 * Checks through `audio` which sounds the mixer lets through and how loud they are. `listen`
 * records each sound that reaches the headless host, and `names` keeps those still sounding.
 * Everything is stopped before each test, since voices left over would count towards the limits
 * and lower the volume.
 */
import { beforeEach, expect, test } from 'vitest';
import { listen, mostAtOnce } from '../../../test/driver/listen';
import { audio } from '../audio';
import { HeadlessHost } from '../host/headless';
import { setHost } from '../host/host';
import type { Sound } from './sound';

/**
 * Without a rank the key is left out, and the mixer then treats the sound as most important.
 */
const sound = (name: string, rank?: number): Sound => ({ name, length: 1, render: () => [], ...(rank && { rank }) });

let host: HeadlessHost;
let events: ReturnType<typeof listen>;
const names = () => events.filter(({ to }) => to > host.now()).map((one) => one.sound.name);

beforeEach(() => {
  host = new HeadlessHost();
  setHost(host);
  audio.stopAll();
  events = listen(host);
});

test('at most three new sounds per frame and ten in all: the least important ones are dropped, and rewards are always heard', async () => {
  for (let i = 0; i < 4; i++) audio.play(sound(`step ${i}`, 1));
  audio.play(sound('hit', 4));
  // `step 3` is skipped because it doesn't outrank the others; `hit` does, and ends `step 0`, the
  // first of the equals.
  expect(names()).toEqual(['step 1', 'step 2', 'hit']);
  for (let i = 0; i < 12; i++) {
    await host.frame();
    audio.play(sound(`enemy ${i}`, 3));
  }
  expect([names().length, names().filter((name) => name!.startsWith('step'))]).toEqual([10, []]);
  await host.frame();
  audio.play(sound('coin'));
  expect([names().at(-1), mostAtOnce(events)]).toEqual(['coin', 10]);
  // The eighth sound is `enemy 3`. Six others play by then, so it is 4.2 decibels quieter, about
  // 0.62 times `alone`. The coin has no rank and is spared this.
  const [alone, , , , , , , last] = events.map(({ volume }) => volume);
  expect(last, 'a crowd is hardly louder than a single enemy').toBeLessThan(alone! * 0.8);
  expect(events.at(-1)!.volume).toBe(alone);
});

test('a repeated sound plays with pauses, more quietly each time, and at most three times at once', async () => {
  const fall = sound('fall');
  for (let frame = 0; frame < 30; frame++) {
    audio.play(fall);
    await host.frame();
  }
  const [first, second, third] = events.map(({ volume }) => volume);
  // Half a second passes, less than the sound's length, so none of the three ends and makes room
  // for a fourth.
  expect(events).toHaveLength(3);
  expect([second! / first!, third! / second!]).toEqual([expect.closeTo(0.794), expect.closeTo(0.794)]);
});

test('a sound with several takes plays another one each time, and counts as one sound', async () => {
  const step = { ...sound('left', 1), length: 0.1, takes: [sound('right', 1)] };
  for (let i = 0; i < 3; i++) {
    audio.play(step);
    // Comes within 70 ms of the first call, so it is skipped and must not use up a take.
    audio.play(step);
    for (let frame = 0; frame < 10; frame++) await host.frame();
  }
  expect(events.map((one) => one.sound.name)).toEqual(['left', 'right', 'left']);
});

test('a sound that is stopped and restarted in the same frame continues', async () => {
  const fall = sound('fall', 2);
  audio.stop(audio.play(fall));
  const last = audio.play(fall);
  await host.frame();
  expect(names()).toEqual(['fall']);
  // Still within 70 ms of the start, so the stop is again deferred, but now nothing cancels it.
  audio.stop(last);
  await host.frame();
  expect(names()).toEqual([]);
});
