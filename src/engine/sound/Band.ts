// Plays a piece part by part, for as long as it is wanted. Which part comes next is decided just before its bar line: the
// order changes all the time, and the music turns to another mood within a bar.
import { host, type PlayingSound } from '../host/host';
import { eachRun } from '../run';
import type { Music } from './music';

/** Seconds for which the loudspeaker knows what follows: a frame that takes long must not leave a hole. */
const AHEAD = 1;
/** The same when the mood changes. */
const SOON = 0.05;
/** Until it is asked again whether a part has been rendered. */
const AGAIN = 0.1;
/** Of the end, and of a part that is broken off. */
const FADE = 0.3;

interface Turn {
  letter: string;
  /** In the speaker's time. */
  from: number;
  until: number;
  voices: readonly PlayingSound[];
}

/** When each part, and each pair of them, was played last. It outlasts an advert: the music goes on with another order. */
const heard = new Map<string, number>();
let turns = 0;
/** The samples of one piece are kept at a time. */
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

  /** On the next bar line, unless the part of now belongs to both moods. */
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
    // All are asked for at once, so that the others are rendered while the first one plays.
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

  /** What would sound on while another mood begins. */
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

/** Another part than this one: the pair that was heard longest ago, or never, and of several the part that was. */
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
