// Sounds that play. The engine counts their time, so that they end alike with and without a loudspeaker.
import { host, type PlayingSound, SILENCE } from './host/host';
import { attempt, log } from './log';
import { eachRun } from './run';
import { Band } from './sound/Band';
import { Mixer } from './sound/Mixer';
import { isMusic, type Music } from './sound/music';
import type { Sound } from './sound/sound';

export interface SoundOptions {
  /** Goes on until it is stopped, as music always does. */
  loop?: boolean;
  /** Of music: which of its parts are played. */
  mood?: string;
  /** 0 to 1. */
  volume?: number;
  /** 2 is an octave higher. */
  rate?: number;
  /** Called at its natural end, never when it was stopped. */
  ended?: () => void;
}

interface Playing {
  output: PlayingSound;
  ended: (() => void) | undefined;
  /** Milliseconds still to play when it was last started; undefined for what goes on. */
  left: number | undefined;
  since: number;
  cancel: (() => void) | undefined;
  paused: boolean;
}

const mixer = new Mixer();
const playing = new Map<number, Playing>();
let nextId = 1;

function count(id: number, sound: Playing): void {
  if (sound.left === undefined) return;
  sound.since = host().now();
  sound.cancel = host().after(sound.left, () => {
    if (!playing.delete(id)) return;
    sound.output.stop();
    if (sound.ended) attempt(sound.ended);
  });
}

/** A single sound as a piece of one part, which follows itself. */
const repeated = (sound: Sound): Music => ({
  ...sound,
  parts: { A: { length: sound.length, sounds: [sound] } },
  moods: { '': 'A' },
  bar: sound.length,
});

/** A sound that cannot be made still takes its time. */
function sounding(sound: Sound, loop: boolean, { volume = 1, rate = 1, mood = '' }: SoundOptions): PlayingSound {
  try {
    if (loop) return new Band(isMusic(sound) ? sound : repeated(sound), volume, mood);
    return mixer.play(sound, volume, rate);
  } catch (error) {
    log.error('A sound cannot be played:', error);
    return SILENCE;
  }
}

export const audio = {
  /** Answers a number by which this one can be paused and stopped. */
  play(sound: Sound, options: SoundOptions = {}): number {
    const id = nextId++;
    const { loop = isMusic(sound), rate = 1, ended } = options;
    const one: Playing = {
      output: sounding(sound, loop, options),
      ended,
      left: loop ? undefined : (sound.length * 1000) / rate,
      since: 0,
      cancel: undefined,
      paused: false,
    };
    playing.set(id, one);
    count(id, one);
    return id;
  },

  /** Within so many seconds. */
  setVolume(id: number, volume: number, seconds?: number): void {
    playing.get(id)?.output.setVolume(volume, seconds);
  },

  setMood(id: number, mood: string): void {
    const output = playing.get(id)?.output;
    if (output instanceof Band) output.setMood(mood);
  },

  pause(id: number): void {
    const one = playing.get(id);
    if (!one || one.paused) return;
    one.paused = true;
    one.cancel?.();
    if (one.left !== undefined) one.left = Math.max(0, one.left - (host().now() - one.since));
    one.output.pause();
  },

  /** Does nothing for one that was stopped. */
  resume(id: number): void {
    const one = playing.get(id);
    if (!one?.paused) return;
    one.paused = false;
    one.output.resume();
    count(id, one);
  },

  stop(id: number): void {
    const one = playing.get(id);
    if (!one) return;
    playing.delete(id);
    one.cancel?.();
    one.output.stop();
  },

  stopAll(): void {
    for (const id of [...playing.keys()]) audio.stop(id);
  },

  get count(): number {
    return playing.size;
  },
};

eachRun(() => {
  audio.stopAll();
  mixer.clear();
});
