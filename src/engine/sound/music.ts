// Pieces of music. Each part is rendered by itself, with what still rings at its end, so that any part may follow any
// other. Every different note is rendered once and then laid where it is played.
import { limit } from './finish';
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
/** Seconds that a part sounds on while the next one has begun, and those in which it fades. */
const TAIL = 1.2;
const FADE = 0.4;

export interface Line {
  play: Instrument | Readonly<Record<string, Instrument>>;
  level: number;
  /** −1 is left, 1 right. A tune stands in the middle. */
  side?: number;
  /** What one sings along with: a part may also be played without it. */
  isTune?: boolean;
  /** The lowest note that a chord's tones may have here. */
  from?: string;
  /** Seconds between the notes of a chord. */
  strum?: number;
  /** By part; it rests where there is none. */
  notes: Readonly<Record<string, string>>;
}

export interface Piece {
  /** Beats a minute. */
  tempo: number;
  beats?: number;
  /** How late the half beats come: 0 is straight, 0.33 a full swing. */
  swing?: number;
  /** By part, a capital each. */
  chords: Readonly<Record<string, string>>;
  /**
   * Which parts are played when, the opening first; the first mood is that of every day. A small letter is a part
   * without its tune.
   */
  moods: Readonly<Record<string, string>>;
  room: Room;
  level: number;
  lines: readonly Line[];
}

export interface MusicPart {
  /** Seconds until the next one begins; what it is made of rings on. */
  readonly length: number;
  /** They begin together. */
  readonly sounds: readonly Sound[];
}

export interface Music extends Sound {
  readonly parts: Readonly<Record<string, MusicPart>>;
  readonly moods: Readonly<Record<string, string>>;
  /** Seconds. */
  readonly bar: number;
}

export const isMusic = (sound: Sound): sound is Music => 'parts' in sound;

type Channels = readonly Float32Array[];

const isInstrument = (play: Line['play']): play is Instrument => typeof play.play === 'function';

export function music(name: string, piece: Piece): Music {
  const bar = ((piece.beats ?? 4) * 60) / piece.tempo;
  const parts: Record<string, MusicPart> = {};
  for (const [letter, chords] of Object.entries(piece.chords)) {
    const length = chords.split(' ').length * bar;
    const lines = piece.lines.filter(({ notes }) => notes[letter]);
    const sound = (title: string, channels: number, played: readonly Line[]): Sound => ({
      name: `${name}: ${title}`,
      group: 'Music',
      length: length + TAIL,
      render: (rate) => renderPart(piece, letter, played, channels, rate),
    });
    const ground = sound(
      letter,
      2,
      lines.filter(({ isTune }) => !isTune),
    );
    const tunes = lines.filter(({ isTune }) => isTune);
    parts[letter] = { length, sounds: [ground] };
    if (tunes.length === 0) continue;
    parts[letter.toLowerCase()] = { length, sounds: [ground] };
    parts[letter] = { length, sounds: [ground, sound(`tune of ${letter}`, 1, tunes)] };
  }
  const all = Object.keys(piece.chords).map((letter) => parts[letter]!);
  return {
    name,
    group: 'Music',
    bar,
    parts,
    moods: piece.moods,
    length: all.reduce((sum, { length }) => sum + length, TAIL),
    render: (rate) => renderAll(all, rate),
  };
}

/** One part after the other, for whoever wants to hear the piece as one sound. */
function renderAll(parts: readonly MusicPart[], rate: number): Float32Array[] {
  const count = Math.round(parts.reduce((sum, { length }) => sum + length, TAIL) * rate);
  const sides = [new Float32Array(count), new Float32Array(count)];
  let start = 0;
  for (const { length, sounds } of parts) {
    for (const sound of sounds) {
      const channels = sound.render(rate);
      for (const [i, side] of sides.entries()) lay(channels[i] ?? channels[0]!, side, Math.round(start * rate), 1);
    }
    start += length;
  }
  return sides;
}

function renderPart(piece: Piece, letter: string, lines: readonly Line[], count: number, rate: number): Float32Array[] {
  seedNoise(1);
  const bars = piece.chords[letter]!.split(' ').length;
  const barLength = ((piece.beats ?? 4) * 60) / piece.tempo;
  const samples = Math.round((bars * barLength + TAIL) * rate);
  const channels = Array.from({ length: count }, () => new Float32Array(samples));
  for (const line of lines) playLine(piece, letter, line, barLength, rate, channels);
  const [left, right = left!.slice()] = channels;
  reverberate(left!, right, rate, piece.room);
  const fade = Math.round(FADE * rate);
  for (const channel of channels) {
    for (let i = 0; i < samples; i++) channel[i] = limit(channel[i]! * piece.level);
    for (let i = 0; i < fade; i++) channel[samples - 1 - i]! *= i / fade;
  }
  return channels;
}

function playLine(piece: Piece, letter: string, line: Line, barLength: number, rate: number, channels: Channels): void {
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
  const playNote = ({ at, length, pitches, force }: Note): void => {
    pitches.forEach((pitch, i) => {
      const samples = render(pitch, length * barLength);
      // Nobody plays like a clock.
      const seconds = swung(at) * barLength + i * strum + 0.004 * (1 + white());
      const gain = level * force * (1 + 0.1 * white());
      channels.forEach((channel, n) => {
        const share = channels.length === 1 ? 1 : Math.min(1, n === 0 ? 1 - side : 1 + side);
        lay(samples, channel, Math.round(seconds * rate), gain * share);
      });
    });
  };
  for (const note of readNotes(line.notes[letter]!, piece.chords[letter]!, pitchOf(from))) playNote(note);
}

/** Without the end that nobody hears; most of the work is laying notes. */
function trimmed(samples: Float32Array): Float32Array {
  let end = samples.length;
  while (end > 0 && Math.abs(samples[end - 1]!) < FAINT) end--;
  return samples.subarray(0, end);
}

function lay(samples: Float32Array, channel: Float32Array, from: number, gain: number): void {
  const count = Math.min(samples.length, channel.length - from);
  for (let i = 0; i < count; i++) channel[from + i]! += samples[i]! * gain;
}
