// Music as text. Bars are separated by "|" and divided evenly among their symbols:
//   d5 f#4 bb3   a note                    .   a rest
//   1 2 3 …      tones of the chord        -   extends the note before
//   135          several of them at once   %   (alone) repeats the bar before
//   R V O        root, fifth, octave       x   a letter of the drum kit
// "!" after a note makes it louder, "," softer.

export interface Note {
  /** In bars from the start. */
  at: number;
  length: number;
  /** Semitones, 69 is a4 (440 Hz); or a letter of the drum kit. */
  pitches: readonly (number | string)[];
  force: number;
}

const STEPS: Record<string, number> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };
const CHORDS: Record<string, readonly number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  7: [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  M7: [0, 4, 7, 11],
  sus: [0, 5, 7],
  add: [0, 2, 4, 7],
  madd: [0, 2, 3, 7],
  o: [0, 3, 6],
};
const FORCE: Record<string, number> = { '!': 1.3, ',': 0.6 };

const ACCIDENTALS: Record<string, number> = { '': 0, '#': 1, b: -1 };

export function pitchOf(note: string): number {
  const [, letter, sign, octave] = /^([a-g])([#b]?)(\d)$/.exec(note)!;
  return 12 * (Number(octave) + 1) + STEPS[letter!]! + ACCIDENTALS[sign!]!;
}

export function hzOf(pitch: number): number {
  return 440 * 2 ** ((pitch - 69) / 12);
}

/** Tones of a chord from the lowest allowed pitch up, and its root and fifth there. */
function chordFrom(chord: string, lowest: number): { tone(n: number): number; root: number; fifth: number } {
  const [, name, sign, kind] = /^([A-G])([#b]?)(.*)$/.exec(chord)!;
  const root = pitchOf(`${name!.toLowerCase()}${sign}0`);
  const above = (step: number): number => lowest + ((((root + step - lowest) % 12) + 12) % 12);
  const tones = CHORDS[kind!]!.map(above).sort((a, b) => a - b);
  return {
    tone: (n) => tones[(n - 1) % tones.length]! + 12 * Math.floor((n - 1) / tones.length),
    root: above(0),
    fifth: above(7),
  };
}

/** `chords` has one chord per bar, or several joined by "-". The text repeats if there are more chords than bars. */
export function readNotes(text: string, chords: string, lowest = 60): Note[] {
  const notes: Note[] = [];
  const bars = text.split('|').map((bar) => bar.trim().split(/\s+/));
  chords.split(' ').forEach((names, bar) => {
    const inBar = names.split('-').map((name) => chordFrom(name, lowest));
    let index = bar % bars.length;
    while (bars[index]![0] === '%') index--;
    const steps = bars[index]!;
    steps.forEach((step, i) => {
      const length = 1 / steps.length;
      if (step === '.') return;
      if (step === '-') {
        const held = notes.at(-1);
        if (held) notes[notes.length - 1] = { ...held, length: held.length + length };
        return;
      }
      const [, name, mark] = /^(.+?)([!,]?)$/.exec(step)!;
      const chord = inBar[Math.floor((i * inBar.length) / steps.length)]!;
      const named: Record<string, number> = { R: chord.root, V: chord.fifth, O: chord.root + 12 };
      let pitches: (number | string)[];
      if (/^\d+$/.test(name!)) pitches = [...name!].map((digit) => chord.tone(Number(digit)));
      else if (name! in named) pitches = [named[name!]!];
      else pitches = [name!.length === 1 ? name! : pitchOf(name!)];
      notes.push({ at: bar + i * length, length, pitches, force: FORCE[mark!] ?? 1 });
    });
  });
  return notes;
}
