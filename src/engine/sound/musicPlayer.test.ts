/*
 * Runs a piece of made-up parts through `audio` on a headless host and checks which sounds start
 * and end when. Before each test the host, the recorded events and the set of kept names are
 * replaced. The tests then take turns calling `audio` and waiting for frames, and compare times
 * counted from `begin`.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Heard, listen } from '../../../test/driver/listen';
import { audio } from '../audio';
import { HeadlessHost } from '../host/headless';
import { setHost } from '../host/host';
import { resetRun } from '../run';
import type { Music } from './music';
import type { Sound } from './sound';

/** Parts have four bars of one second. Part A has a tune. */
const sound = (name: string): Sound => ({ name, group: 'Music', length: 5, render: () => [] });
/**
 * Sounds last 5 seconds in parts of 4, so they ring one second into the next part.
 */
const part = (...names: string[]) => ({ length: 4, sounds: names.map(sound) });
const A = part('a', 'tune');
const piece: Music = {
  ...sound('piece'),
  parts: { A, a: { length: 4, sounds: [A.sounds[0]!] }, B: part('B'), C: part('C'), K: part('K') },
  moods: { day: 'ABaC', rest: 'aB', boss: 'K' },
  bar: 1,
};

let host: HeadlessHost;
let events: Heard[];
let begin: number;
/** Names of the sounds whose samples are in memory. */
let kept: Set<string>;

beforeEach(() => {
  host = new HeadlessHost();
  setHost(host);
  resetRun();
  events = listen(host);
  begin = host.now() + 50;
  kept = new Set();
  // `add` returns the set, which is truthy, so each sound is ready as soon as it is asked for.
  host.sound.isReady = ({ name }) => !!kept.add(name!);
  host.sound.forget = (sounds) => {
    for (const { name } of sounds) kept.delete(name!);
  };
});

async function wait(seconds: number): Promise<void> {
  for (let i = 0; i < seconds * 60; i++) await host.frame();
}

const notes = () => events.map(({ sound: { name }, from }) => `${name}${Math.round((from - begin) / 100) / 10}`);

test('music plays all parts before one repeats, then without its tune, and two parts are in memory at most', async () => {
  const id = audio.play(piece, { volume: 0.5 });
  await wait(6);
  expect([...kept]).toEqual(['B', 'C']);
  await wait(20);
  // Not the order of `ABaC` as written: A and a take turns in one place of the round A B C, so the
  // tune is back after two rounds of 12 seconds.
  expect(notes()).toEqual(['a0', 'tune0', 'B4', 'C8', 'a12', 'B16', 'C20', 'a24', 'tune24']);
  audio.stop(id);
  expect(kept.size).toBe(0);
});

test('music starts with the part that was prepared for it', async () => {
  const id = audio.play(piece);
  await wait(1);
  audio.stop(id);
  audio.prepare(piece);
  const prepared = [...kept];
  audio.play(piece);
  expect([prepared, [...kept]]).toEqual([['B'], ['B']]);
  expect(notes().at(-1)).toBe('B1');
});

test("the boss's music starts at the next bar, and the music before it fades out", async () => {
  const id = audio.play(piece);
  await wait(1.5);
  audio.setMood(id, 'boss');
  await wait(1);
  expect(notes()).toEqual(['a0', 'tune0', 'K2']);
  // The old sounds end about 0.3 seconds after K begins at 2; −2 digits allow 50 ms either way.
  expect(events[0]!.to - begin).toBeCloseTo(2300, -2);
  // The next part of the boss's music is cancelled if he falls before it begins.
  await wait(2.7);
  expect(notes().at(-1)).toBe('K6');
  audio.setMood(id, 'day');
  await wait(1);
  expect(notes().at(-1)).toBe('B6');
  // A cancelled sound stays among the events, with its end equal to its start.
  expect(events.at(-2)!.to).toBe(events.at(-2)!.from);
});

test('a part continues without its tune if the new mood has it that way', async () => {
  const id = audio.play(piece);
  await wait(1);
  audio.setMood(id, 'rest');
  await wait(2);
  expect(notes()).toEqual(['a0', 'tune0']);
  // The ground rings for its full 5 seconds; the tune ends 0.3 seconds after the bar at 1.
  expect(events.map(({ from, to }) => Math.round((to - from) / 100) / 10)).toEqual([5, 1.3]);
});

/** Makes a sound ready only this many seconds after the beginning. */
function delay(name: string, seconds: number): void {
  const { isReady } = host.sound;
  host.sound.isReady = (one) => isReady(one) && (one.name !== name || host.now() > begin + seconds * 1000);
}

test('the last part repeats until the next one is rendered, and a pause delays the following ones', async () => {
  delay('B', 6);
  const id = audio.play(piece);
  await wait(9);
  audio.pause(id);
  await wait(1);
  audio.resume(id);
  await wait(5);
  // B is ready just after 6, but A has begun again at 4, so B waits until 8. The second of pause
  // moves C from 12 to 13.
  expect(notes()).toEqual(['a0', 'tune0', 'a4', 'tune4', 'B8', 'C13']);
  audio.stop(id);
  await wait(5);
  expect(events).toHaveLength(6);
});

test("while the boss's music is being rendered, the music before it repeats, without its tune if that had ended", async () => {
  delay('K', 5.5);
  const id = audio.play(piece);
  await wait(1);
  audio.setMood(id, 'rest');
  await wait(1);
  audio.setMood(id, 'boss');
  await wait(5);
  // K is ready after 5.5 and enters at the next bar, without waiting for the repeated part to end
  // at 8.
  expect(notes()).toEqual(['a0', 'tune0', 'a4', 'K6']);
});
