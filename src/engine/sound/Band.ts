// Plays music part by part until stopped. The next part is chosen just before its bar line, so the order varies and a
// new mood starts within a bar.
import { host, type PlayingSound } from '../host/host';
import { eachRun } from '../run';
import type { Music } from './music';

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

/**
 * When each part, and each pair of parts, was last played. Kept when music restarts, so that the order still varies.
 */
const heard = new Map<string, number>();
let turns = 0;
/** Music whose samples are in memory; only one piece at a time. */
let kept: Music | undefined;

eachRun(() => {
  heard.clear();
  turns = 0;
  kept = undefined;
});

export class Band implements PlayingSound {
  private queue: Turn[] = [];
  private cancelNext = () => {};
  private pausedAt: number | undefined;

  constructor(
    private readonly piece: Music,
    private volume: number,
    private mood: string,
  ) {
    if (kept !== piece) {
      if (kept) host().sound.forget(Object.values(kept.parts).flatMap(({ sounds }) => sounds));
      kept = piece;
      heard.clear();
    }
    this.playOn();
  }

  /** Takes effect at the next bar line, unless the current part belongs to both moods. */
  setMood(mood: string): void {
    this.mood = mood;
    if (this.pausedAt === undefined) this.playOn();
  }

  private playOn(): void {
    const { sound } = host();
    const { moods, parts, bar } = this.piece;
    const now = sound.time;
    this.queue = this.queue.filter(({ until }) => until + FADE > now);
    const last = this.queue.at(-1);
    const letters = [...(moods[this.mood] ?? Object.values(moods)[0]!)];
    const fits = !!last && letters.includes(last.letter);
    if (fits && last.until - AHEAD > now) {
      this.lookAgain(last.until - AHEAD - now);
      return;
    }
    // Asks for all parts at once, so that the others are rendered while the first one plays.
    const ready = letters.filter((letter) => parts[letter]!.sounds.filter((one) => !sound.isReady(one)).length === 0);
    const next = successor(last?.letter ?? '', ready);
    if (!next) {
      this.lookAgain(AGAIN);
      return;
    }
    const { from: start = 0, until: end = 0 } = last ?? {};
    const soon = now + SOON;
    const barLine = start + Math.ceil((soon - start) / bar) * bar;
    const from = Math.max(soon, fits ? end : Math.min(end, barLine));
    this.breakOff(from, now);
    const { length, sounds } = parts[next]!;
    const voices = sounds.map((one) => sound.play(one, { volume: this.volume, rate: 1, at: from }));
    this.queue.push({ letter: next, from, until: from + length, voices });
    remember(last?.letter ?? '', next);
    this.lookAgain(from + length - AHEAD - now);
  }

  private lookAgain(seconds: number): void {
    this.cancelNext();
    this.cancelNext = host().after(seconds * 1000, () => this.playOn());
  }

  /** Stops parts that would still sound when another mood begins. */
  private breakOff(at: number, now: number): void {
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
    this.playOn();
  }

  stop(): void {
    this.cancelNext();
    for (const turn of this.queue) stop(turn, FADE);
  }
}

function stop({ voices }: Turn, fade: number): void {
  for (const voice of voices) voice.stop(fade);
}

/** Picks another part than `before`: the pair that was played longest ago; among equals, the part. */
function successor(before: string, ready: readonly string[]): string | undefined {
  const others = ready.filter((letter) => letter.toUpperCase() !== before.toUpperCase());
  const last = (key: string) => heard.get(key) ?? 0;
  const [next = ready[0]] = others.sort((a, b) => last(before + a) - last(before + b) || last(a) - last(b));
  return next;
}

function remember(before: string, next: string): void {
  turns++;
  heard.set(next, turns).set(before + next, turns);
}
