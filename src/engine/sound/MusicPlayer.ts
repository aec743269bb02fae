// Plays music part by part until stopped; always the part that was played longest ago. Each part is rendered shortly before
// it starts and freed afterwards, so the number of parts costs no memory. Slow phones may need longer for that: then the
// last part repeats. A new mood starts within a bar.
import { host, type PlayingSound } from '../host/host';
import { eachRun } from '../run';
import type { Music } from './music';
import type { Sound } from './sound';

/** Seconds by which a part is rendered ahead. */
const EARLY = 5;
/** Seconds by which the next part is scheduled ahead, so that a slow frame causes no gap. */
const AHEAD = 1;
/** The same for a change of mood. */
const SOON = 0.05;
/** Seconds until the next check whether a part has been rendered. */
const AGAIN = 0.1;
/** Fade-out in seconds, at the end and of interrupted parts. */
const FADE = 0.3;

interface Turn {
  letter: string;
  /** In the speaker's time. */
  from: number;
  until: number;
  voices: readonly PlayingSound[];
}

/** Number of the turn in which each part was last played. Kept when music restarts, so that the order still varies. */
const heard = new Map<string, number>();
let turns = 0;
let lastPiece: Music | undefined;

eachRun(() => {
  lastPiece = undefined;
});

export class MusicPlayer implements PlayingSound {
  private queue: Turn[] = [];
  private cancelNext = () => {};
  private pausedAt: number | undefined;

  constructor(
    private readonly piece: Music,
    private volume: number,
    private mood: string,
  ) {
    startOrder(piece);
    this.playNext();
  }

  /** Takes effect at the next bar line. A part that belongs to both moods goes on, without its tune if needed. */
  setMood(mood: string): void {
    this.mood = mood;
    if (this.pausedAt === undefined) this.playNext();
  }

  private playNext(): void {
    const { sound } = host();
    const { parts } = this.piece;
    const now = sound.time;
    this.queue = this.queue.filter(({ until }) => until + FADE > now);
    const last = this.queue.at(-1);
    const letters = lettersOf(this.piece, this.mood);
    const fits = !!last && letters.some((letter) => isSame(letter, last.letter));
    if (fits && !letters.includes(last.letter)) {
      for (const tune of last.voices.slice(1)) tune.stop(FADE);
      last.letter = last.letter.toLowerCase();
    }
    const left = fits ? last.until - now : 0;
    if (left > EARLY) {
      this.scheduleCheck(left - EARLY);
      return;
    }
    const next = successor(last?.letter ?? '', letters);
    const { sounds } = parts[next]!;
    // Not `every`, because `isReady` also starts the rendering.
    const isReady = sounds.filter((one) => !sound.isReady(one)).length === 0;
    if (isReady && left <= AHEAD) {
      this.begin(next, this.getNextStart(last, fits, now), now);
      this.freeUnused(sounds);
    } else if (last && !isReady && last.until - now <= AHEAD) {
      this.begin(last.letter, this.getNextStart(last, true, now), now);
    } else {
      this.scheduleCheck(Math.max(left - AHEAD, AGAIN));
    }
  }

  private begin(letter: string, from: number, now: number): void {
    this.interrupt(from, now);
    const { length, sounds } = this.piece.parts[letter]!;
    const voices = sounds.map((one) => host().sound.play(one, { volume: this.volume, rate: 1, at: from }));
    this.queue.push({ letter, from, until: from + length, voices });
    heard.set(letter, ++turns);
    this.scheduleCheck(AGAIN);
  }

  /** In the same mood, the next part starts at the end of the last one; in a new mood, at the next bar line. */
  private getNextStart(last: Turn | undefined, isSameMood: boolean, now: number): number {
    const soon = now + SOON;
    if (!last) return soon;
    if (isSameMood) return Math.max(soon, last.until);
    const { bar } = this.piece;
    const barLine = last.from + Math.ceil((soon - last.from) / bar) * bar;
    return Math.max(soon, Math.min(last.until, barLine));
  }

  private scheduleCheck(seconds: number): void {
    this.cancelNext();
    this.cancelNext = host().after(seconds * 1000, () => this.playNext());
  }

  /** Frees the samples of all other sounds. Playing sounds go on. */
  private freeUnused(kept: readonly Sound[]): void {
    const all = Object.values(this.piece.parts).flatMap(({ sounds }) => sounds);
    host().sound.forget(all.filter((one) => !kept.includes(one)));
  }

  /** Stops parts that would still sound when another mood begins. */
  private interrupt(at: number, now: number): void {
    for (const turn of this.queue) {
      if (turn.until < at + SOON) continue;
      turn.until = at;
      if (turn.from >= at) stop(turn, 0);
      else host().after((at - now) * 1000, () => stop(turn, FADE));
    }
  }

  setVolume(volume: number, seconds?: number): void {
    this.volume = volume;
    for (const { voices } of this.queue) for (const voice of voices) voice.setVolume(volume, seconds);
  }

  pause(): void {
    this.cancelNext();
    this.pausedAt = host().sound.time;
    for (const { voices } of this.queue) for (const voice of voices) voice.pause();
  }

  resume(): void {
    const gone = host().sound.time - (this.pausedAt ?? 0);
    this.pausedAt = undefined;
    for (const turn of this.queue) {
      turn.from += gone;
      turn.until += gone;
      for (const voice of turn.voices) voice.resume();
    }
    this.playNext();
  }

  stop(): void {
    this.cancelNext();
    for (const turn of this.queue) stop(turn, FADE);
    this.freeUnused([]);
  }
}

/** Renders the part with which this music will start, so that it can start without delay. */
export function prepareMusic(piece: Music, mood: string): void {
  startOrder(piece);
  for (const one of piece.parts[successor('', lettersOf(piece, mood))]!.sounds) host().sound.isReady(one);
}

/** Other music starts with its first part, the same music with another one than before. */
function startOrder(piece: Music): void {
  if (lastPiece !== piece) heard.clear();
  lastPiece = piece;
}

function lettersOf({ moods }: Music, mood: string): string[] {
  return [...(moods[mood] ?? Object.values(moods)[0]!)];
}

function stop({ voices }: Turn, fade: number): void {
  for (const voice of voices) voice.stop(fade);
}

/** Ignores whether the tune is played. */
const isSame = (letter: string, other: string): boolean => letter.toUpperCase() === other.toUpperCase();

/**
 * Picks the part that was played longest ago, except `before`. Of its versions with and without tune, picks the older
 * one, too.
 */
function successor(before: string, letters: readonly string[]): string {
  const last = (letter: string) => heard.get(letter) ?? 0;
  const eitherWay = (letter: string) => Math.max(last(letter.toUpperCase()), last(letter.toLowerCase()));
  const others = letters.filter((letter) => !isSame(letter, before));
  return others.sort((a, b) => eitherWay(a) - eitherWay(b) || last(a) - last(b))[0] ?? letters[0]!;
}
