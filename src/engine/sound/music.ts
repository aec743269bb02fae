// Pieces of music that loop without a seam: what still rings at the end sounds on at the start. Every different note
// is rendered once and then laid where it is played.
import { finish } from './finish';
import { seedNoise, white } from './noise';
import { hzOf, type Note, pitchOf, readNotes } from './notation';
import type { Part } from './part';
import { type Room, reverberate } from './room';
import type { Sound } from './sound';

export interface Instrument {
  /** Seconds that a note rings, however long it is written; without it, notes are held and then let go. */
  ring?: number;
  play(hz: number, seconds: number): Part;
}

/** Seconds that a held note goes on after its end. */
const LET_GO = 0.06;
const FAINT = 0.002;

export interface Line {
  play: Instrument | Readonly<Record<string, Instrument>>;
  level: number;
  /** −1 is left, 1 right. */
  side?: number;
  /** The lowest note that a chord's tones may have here. */
  from?: string;
  /** Seconds between the notes of a chord. */
  strum?: number;
  /** By section of the form; it rests where there is none. */
  notes: Readonly<Record<string, string>>;
}

export interface Piece {
  /** Beats a minute. */
  tempo: number;
  beats?: number;
  /** How late the half beats come: 0 is straight, 0.33 a full swing. */
  swing?: number;
  /** The sections in their order, a letter each. */
  form: string;
  chords: Readonly<Record<string, string>>;
  room: Room;
  /** Decibels below full level, on average. */
  loud: number;
  lines: readonly Line[];
}

type Sides = readonly [left: Float32Array, right: Float32Array];

const isInstrument = (play: Line['play']): play is Instrument => typeof play.play === 'function';

export function music(name: string, piece: Piece): Sound {
  const barLength = ((piece.beats ?? 4) * 60) / piece.tempo;
  const bars = [...piece.form].reduce((sum, section) => sum + piece.chords[section]!.split(' ').length, 0);
  const length = bars * barLength;
  return {
    name,
    group: 'Music',
    length,
    render(rate) {
      seedNoise(1);
      const count = Math.round(length * rate);
      const sides = [new Float32Array(count), new Float32Array(count)] as const;
      for (const line of piece.lines) playLine(piece, line, barLength, rate, sides);
      reverberate(...sides, rate, piece.room, true);
      finish(sides, rate, { loud: piece.loud, average: true, fadeIn: 0.002, fadeOut: 0.002 });
      return [...sides];
    },
  };
}

function playLine(piece: Piece, line: Line, barLength: number, rate: number, sides: Sides): void {
  const { play, level, side = 0, from = 'c4', strum = 0 } = line;
  const rendered = new Map<string, Float32Array>();
  const render = (pitch: number | string, seconds: number): Float32Array => {
    const instrument = isInstrument(play) ? play : play[pitch];
    if (!instrument) throw new Error(`Nothing in this line plays ${pitch}`);
    const length = instrument.ring ?? seconds + LET_GO;
    const key = `${pitch} ${length.toFixed(2)}`;
    let samples = rendered.get(key);
    if (!samples) {
      const whole = new Float32Array(Math.round(length * rate));
      instrument.play(typeof pitch === 'number' ? hzOf(pitch) : 0, length)(whole, rate);
      samples = trimmed(whole);
      rendered.set(key, samples);
    }
    return samples;
  };
  const { beats = 4, swing = 0 } = piece;
  const swung = (at: number): number => {
    const beat = Math.floor(at * beats + 1e-6);
    const within = at * beats - beat;
    return (beat + within + swing * Math.min(within, 1 - within)) / beats;
  };
  const playNote = (start: number, { at, length, pitches, force }: Note): void => {
    pitches.forEach((pitch, i) => {
      const samples = render(pitch, length * barLength);
      // Nobody plays like a clock.
      const seconds = (start + swung(at)) * barLength + i * strum + 0.004 * (1 + white());
      const gain = level * force * (1 + 0.1 * white());
      lay(samples, sides, Math.round(seconds * rate), gain * Math.min(1, 1 - side), gain * Math.min(1, 1 + side));
    });
  };
  let start = 0;
  for (const section of piece.form) {
    const chords = piece.chords[section]!;
    const text = line.notes[section];
    if (text) for (const note of readNotes(text, chords, pitchOf(from))) playNote(start, note);
    start += chords.split(' ').length;
  }
}

/** Without the end that nobody hears; most of the work is laying notes. */
function trimmed(samples: Float32Array): Float32Array {
  let end = samples.length;
  while (end > 0 && Math.abs(samples[end - 1]!) < FAINT) end--;
  return samples.subarray(0, end);
}

/** Round the loop's end back to its start. */
function lay(samples: Float32Array, [left, right]: Sides, from: number, toLeft: number, toRight: number): void {
  let place = from % left.length;
  for (let done = 0; done < samples.length; place = 0) {
    const end = done + Math.min(samples.length - done, left.length - place);
    for (let i = done, j = place; i < end; i++, j++) {
      const sample = samples[i]!;
      left[j]! += sample * toLeft;
      right[j]! += sample * toRight;
    }
    done = end;
  }
}
