/*
 * Plays a piece through `audio` on a headless host, advances it frame by frame, and checks which
 * parts start when. `listen` collects what is heard, and `notes` turns that into text such as
 * `B4`: part B, 4 seconds after `begin`. Each test starts with a new host and a reset run, because
 * the order depends on what was played before.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Heard, listen } from '../../../test/driver/listen';
import { audio } from '../audio';
import { HeadlessHost } from '../host/headless';
import { setHost } from '../host/host';
import { resetRun } from '../run';
import type { Music } from './music';
import type { Sound } from './sound';

/** Parts have four bars of one second. */
const sound = (name: string): Sound => ({ name, group: 'Music', length: 5, render: () => [] });
const piece: Music = {
  ...sound('piece'),
  parts: Object.fromEntries([...'ABCK'].map((letter) => [letter, { length: 4, sounds: [sound(letter)] }])),
  moods: { day: 'ABC', king: 'K' },
  bar: 1,
};

let host: HeadlessHost;
let heard: Heard[];
let begin: number;

beforeEach(() => {
  host = new HeadlessHost();
  setHost(host);
  resetRun();
  heard = listen(host);
  // The first part is scheduled 0.05 seconds ahead.
  begin = host.now() + 50;
});

async function wait(seconds: number): Promise<void> {
  for (let i = 0; i < seconds * 60; i++) await host.frame();
}

const notes = () => heard.map(({ sound: { name }, from }) => `${name}${Math.round((from - begin) / 100) / 10}`);

test('parts follow each other without a gap, and no pair comes again before all others', async () => {
  audio.play(piece, { volume: 0.5 });
  await wait(23.5);
  // After the second A, the pair AB is from turn 2 and AC is new, so C follows. A24 is listed at
  // 23.5 because parts are scheduled a second ahead.
  expect(notes()).toEqual(['A0', 'B4', 'C8', 'A12', 'C16', 'B20', 'A24']);
});

test('a king is heard from the next bar line on, and what was played dies away', async () => {
  const id = audio.play(piece);
  await wait(1.5);
  audio.setMood(id, 'king');
  await wait(1);
  expect(notes()).toEqual(['A0', 'K2']);
  // Bar line at 2 seconds plus 0.3 of fade-out; precision -2 tolerates 50 ms.
  expect(heard[0]!.to - begin).toBeCloseTo(2300, -2);
  // The next part of the king's music is cancelled if he falls before it begins.
  await wait(2.7);
  expect(notes().at(-1)).toBe('K6');
  audio.setMood(id, 'day');
  await wait(1);
  expect(notes().at(-1)).toBe('B6');
  expect(heard.at(-2)!.to).toBe(heard.at(-2)!.from);
});

test('a part that is still being rendered is left out until it is there; a pause moves what follows', async () => {
  const late = piece.parts.B!.sounds[0]!;
  host.sound.isReady = (one) => one !== late || host.now() > begin + 9000;
  const id = audio.play(piece);
  await wait(5);
  audio.pause(id);
  await wait(1);
  audio.resume(id);
  await wait(7);
  // C4 would end at 8, but the pause moves that to 9. B is not ready when the next part is chosen
  // at about 8, so A repeats; at 12 it is.
  expect(notes()).toEqual(['A0', 'C4', 'A9', 'B13']);
  audio.stop(id);
  await wait(5);
  expect(heard).toHaveLength(4);
});
