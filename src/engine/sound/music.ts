// Renders pieces of music. Each part includes the notes that ring on after its end, so that any part can follow any
// other. Equal notes are rendered only once.
import { limit } from './finish';
import { seedNoise, white } from './noise';
import { hzOf, type Note, pitchOf, readNotes } from './notation';
import type { Part } from './part';
import { type Reverb, reverberate } from './reverb';
import type { Sound } from './sound';

export interface Instrument {
  /** Seconds that a note rings, whatever its written length. Without it, notes are held for that length. */
  ring?: number;
  play(hz: number, seconds: number): Part;
}

/** Release time of held notes in seconds. */
const LET_GO = 0.06;
const FAINT = 0.002;
/** Seconds that a part sounds on after the next one has begun, and the fade-out at the end of that time. */
const TAIL = 1.2;
const FADE = 0.4;

export interface Line {
  play: Instrument | Readonly<Record<string, Instrument>>;
  level: number;
  /** Pan, −1 is left, 1 right. Ignored for tunes, which are mono. */
  side?: number;
  /** The melody: parts can also be played without it. */
  isTune?: boolean;
  /** Lowest note for the tones of a chord. */
  from?: string;
  /** Seconds between the notes of a chord. */
  strum?: number;
  /** By part; the line is silent in all others. */
  notes: Readonly<Record<string, string>>;
}

export interface Piece {
  /** Beats per minute. */
  tempo: number;
  beats?: number;
  /** Delay of the off-beats: 0 is straight, 0.33 a full swing. */
  swing?: number;
  /** By part; each is named by a capital letter. */
  chords: Readonly<Record<string, string>>;
  /**
   * Parts of each mood in playing order; the first mood is the default. A small letter is a part without its tune. If both
   * are listed, they alternate.
   */
  moods: Readonly<Record<string, string>>;
  room: Reverb;
  level: number;
  lines: readonly Line[];
}

export interface MusicPart {
  /** Seconds until the next part begins; the sounds ring on. */
  readonly length: number;
  /** All start together. */
  readonly sounds: readonly Sound[];
}

export interface Music extends Sound {
  readonly parts: Readonly<Record<string, MusicPart>>;
  readonly moods: Readonly<Record<string, string>>;
  /** Length of a bar in seconds. */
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
    const tune = tunes.length > 0 ? [sound(`tune of ${letter}`, 1, tunes)] : [];
    parts[letter.toLowerCase()] = { length, sounds: [ground] };
    parts[letter] = { length, sounds: [ground, ...tune] };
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

/** Renders all parts in sequence, as one sound. */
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
      // Random delay, so that it sounds played by hand.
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

/** Cuts off the inaudible end, because mixing notes is most of the work. */
function trimmed(samples: Float32Array): Float32Array {
  let end = samples.length;
  while (end > 0 && Math.abs(samples[end - 1]!) < FAINT) end--;
  return samples.subarray(0, end);
}

function lay(samples: Float32Array, channel: Float32Array, from: number, gain: number): void {
  const count = Math.min(samples.length, channel.length - from);
  for (let i = 0; i < count; i++) channel[from + i]! += samples[i]! * gain;
}
