/*
 * Checks the sound code by its results. Text is read into lists of notes, tones and strings are
 * rendered to measure their period, and a small piece is rendered to see where it sounds and where
 * it is silent.
 */
import { expect, test } from 'vitest';
import { effects } from './effect';
import { type Instrument, music } from './music';
import { readNotes } from './notation';
import { plucked } from './plucked';
import { tone } from './tone';

test('notes, chords, held notes and repeated bars are read', () => {
  const read = (text: string, chords: string, lowest?: number) =>
    readNotes(text, chords, lowest).map(({ at, length, pitches }) => [at, length, ...pitches]);
  // The "-" that opens the second bar lengthens f#4 across the rest and the bar line: 0.25 + 0.5 =
  // 0.75.
  expect(read('c4 - f#4 . | - bb3', 'C C')).toEqual([
    [0, 0.5, 60],
    [0.5, 0.75, 66],
    [1.5, 0.5, 58],
  ]);
  // Chord tones start as close above the lowest note as possible.
  expect(read('1 123', 'Am', 60)).toEqual([
    [0, 0.5, 60],
    [0.5, 0.5, 60, 64, 69],
  ]);
  // Two chords share the bar, so V belongs to C, whose fifth is the same G as the root before it.
  expect(read('R V', 'G-C', 40)).toEqual([
    [0, 0.5, 43],
    [0.5, 0.5, 43],
  ]);
  // The third chord starts the text over, as 2 % 2 is bar 0.
  expect(read('b! | %', 'C C C')).toEqual([
    [0, 1, 'b'],
    [1, 1, 'b'],
    [2, 1, 'b'],
  ]);
});

test.each([
  ['tone', tone({ pitch: 440, length: 1, fall: 0 })],
  ['string', plucked({ pitch: 440, length: 2 })],
])('a %s has its pitch at any sample rate', (_, part) => {
  for (const rate of [22050, 32000, 48000]) {
    const [samples] = effects('Test', -20)('a', 1, part).render(rate);
    const from = Math.round(rate * 0.4);
    const period = (shift: number) => {
      let sum = 0;
      for (let i = 0; i < rate * 0.1; i++) sum += samples![from + i]! * samples![from + i + shift]!;
      return sum;
    };
    // After forty periods, the wave equals itself again.
    const shifts = Array.from({ length: 41 }, (_, i) => Math.round((40 * rate) / 440) + i - 20);
    // The shifts reach 20 samples either way, less than one period even at 22050 Hz (about 50
    // samples), so a neighbouring period can't win.
    const best = shifts.reduce((a, b) => (period(b) > period(a) ? b : a));
    expect(Math.abs(best / ((40 * rate) / 440) - 1)).toBeLessThan(0.001);
  }
});

test('notes that are still ringing at the end of a part continue over the next one, and a tune can be left out', () => {
  const long: Instrument = { ring: 1, play: (pitch, length) => tone({ pitch, length, fall: 0 }) };
  const piece = music('Piece', {
    tempo: 240,
    moods: { day: 'AB' },
    chords: { A: 'C C', B: 'C' },
    room: { length: 0.5, level: 0 },
    level: 0.5,
    lines: [
      { play: long, level: 0.5, notes: { A: '. | . a4' } },
      { play: long, level: 0.5, isTune: true, notes: { A: 'a4 .' } },
    ],
  });
  const { A, a } = piece.parts;
  // At tempo 240 a bar lasts 1 second: A takes 2, B takes 1, and 1.2 seconds of ringing follow.
  expect([A!.length, A!.sounds.length, a!.sounds, piece.length]).toEqual([2, 2, [A!.sounds[0]], 4.2]);
  const [ground] = A!.sounds[0]!.render(8000);
  const strength = (from: number, to: number) =>
    ground!.subarray(from * 8000, to * 8000).reduce((sum, x) => sum + x * x, 0);
  // Half a second of the note lies before the next part begins, half a second after.
  expect(strength(2.05, 2.45) / strength(1.55, 1.95)).toBeCloseTo(1, 1);
  // The tune at 0 is a sound of its own, and the reverb has level 0, so nothing sounds here before
  // the note at 1.5.
  expect(strength(0, 1.4)).toBe(0);
});
