// Limits simultaneous sounds: no sound starts twice within a moment, repeats are quieter, and the least important sound
// gives way. Otherwise many enemies falling together would crackle.
import { host, type PlayingSound, SILENCE } from '../host/host';
import { run } from '../run';
import { type Sound, takesOf } from './sound';

/** Minimum milliseconds between two starts of the same sound. */
const APART = 70;
const OF_A_KIND = 3;
const IN_A_FRAME = 3;
const AT_ONCE = 10;

const decibels = (by: number) => 10 ** (by / 20);
/** Headroom for the music. */
const ALL = decibels(-2);
/** Applied once for each sound already playing, or a crowd would be far louder than a duel. */
const CROWDED = decibels(-0.7);
const REPEATED = decibels(-2);

/** Step of the pitch variation from 0 to 1. Not random, because that would change the game's random sequence. */
const STEP = 0.618;

export class Mixer {
  private voices: Voice[] = [];
  private turn = 0;
  /** Index of the next take of each sound. */
  private readonly next = new Map<Sound, number>();

  play(sound: Sound, volume: number, rate: number): PlayingSound {
    const now = host().now();
    this.voices = this.voices.filter((voice) => !voice.over && voice.until > now);
    const same = this.voices.filter((voice) => voice.sound === sound);
    const last = same.at(-1);
    if (last && now - last.since < APART) return last.stay() ? last : SILENCE;
    const isNew = this.voices.filter(({ frame }) => frame === run.frame);
    if (same.length >= OF_A_KIND || !makeRoom(isNew, IN_A_FRAME, sound)) return SILENCE;
    if (!makeRoom(this.voices, AT_ONCE, sound)) return SILENCE;

    this.turn = (this.turn + STEP) % 1;
    const pitch = rate * (1 + (sound.stray ?? 0) * (2 * this.turn - 1));
    const others = sound.rank === undefined ? 0 : this.voices.filter(({ over }) => !over).length;
    const gain = ALL * CROWDED ** others * REPEATED ** same.length;
    const output = host().sound.play(this.takeOf(sound), { volume: volume * gain, rate: pitch });
    const voice = new Voice(sound, output, gain, now);
    this.voices.push(voice);
    return voice;
  }

  private takeOf(sound: Sound): Sound {
    const takes = takesOf(sound);
    const next = this.next.get(sound) ?? 0;
    this.next.set(sound, (next + 1) % takes.length);
    return takes[next]!;
  }

  clear(): void {
    this.voices = [];
    this.next.clear();
  }
}

const rankOf = ({ rank = Number.POSITIVE_INFINITY }: Sound) => rank;

/** Stops the least important sound if `most` are playing. Returns false when the new sound has to be skipped. */
function makeRoom(voices: readonly Voice[], most: number, sound: Sound): boolean {
  const sounding = voices.filter(({ over }) => !over);
  if (sounding.length < most) return true;
  const least = sounding.reduce((a, b) => (rankOf(b.sound) < rankOf(a.sound) ? b : a));
  if (rankOf(least.sound) < rankOf(sound)) least.end();
  else if (sound.rank !== undefined) return false;
  return true;
}

class Voice implements PlayingSound {
  readonly frame = run.frame;
  readonly until: number;
  over = false;
  private cancelEnd: (() => void) | undefined;

  constructor(
    readonly sound: Sound,
    private readonly output: PlayingSound,
    private readonly gain: number,
    readonly since: number,
  ) {
    this.until = since + sound.length * 1000;
  }

  setVolume(volume: number, seconds?: number): void {
    this.output.setVolume(volume * this.gain, seconds);
  }

  pause(): void {
    this.output.pause();
  }

  resume(): void {
    this.output.resume();
  }

  /** A sound that has just started is stopped only at the end of the frame, because it may be restarted at once. */
  stop(): void {
    if (host().now() - this.since < APART) this.cancelEnd = host().after(0, () => this.end());
    else this.end();
  }

  /** Cancels such a pending stop. Returns whether there was one. */
  stay(): boolean {
    const { cancelEnd } = this;
    this.cancelEnd = undefined;
    cancelEnd?.();
    return cancelEnd !== undefined;
  }

  end(): void {
    if (this.over) return;
    this.over = true;
    this.output.stop();
  }
}
