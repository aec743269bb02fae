// Playing sounds. The engine times them itself, so that they end the same way with and without audio output.
import { host, type PlayingSound, SILENCE } from './host/host';
import { attempt, log } from './log';
import { eachRun } from './run';
import { Mixer } from './sound/Mixer';
import { MusicPlayer, prepareMusic } from './sound/MusicPlayer';
import { isMusic, type Music } from './sound/music';
import type { Sound } from './sound/sound';

export interface SoundOptions {
  /** Repeats until stopped; the default for music. */
  loop?: boolean;
  /** Music only: selects the parts that are played. */
  mood?: string;
  /** 0 to 1. */
  volume?: number;
  /** Playback rate; 2 is an octave higher. */
  rate?: number;
  /** Called when the sound has ended by itself, not when it was stopped. */
  ended?: () => void;
}

interface Playing {
  output: PlayingSound;
  ended: (() => void) | undefined;
  /** Milliseconds left when it was last started or resumed; undefined for loops. */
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

/** Wraps a sound as music with a single, repeating part. */
const repeated = (sound: Sound): Music => ({
  ...sound,
  parts: { A: { length: sound.length, sounds: [sound] } },
  moods: { '': 'A' },
  bar: sound.length,
});

/** Returns silence on an error, so that the sound still takes its time. */
function sounding(sound: Sound, loop: boolean, { volume = 1, rate = 1, mood = '' }: SoundOptions): PlayingSound {
  try {
    if (loop) return new MusicPlayer(isMusic(sound) ? sound : repeated(sound), volume, mood);
    return mixer.play(sound, volume, rate);
  } catch (error) {
    log.error('A sound cannot be played:', error);
    return SILENCE;
  }
}

export const audio = {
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

  /** Call this some seconds before music is played: slow phones need them to render its first part. */
  prepare(sound: Sound, mood = ''): void {
    if (isMusic(sound)) prepareMusic(sound, mood);
  },

  /** `seconds`: fade time. */
  setVolume(id: number, volume: number, seconds?: number): void {
    playing.get(id)?.output.setVolume(volume, seconds);
  },

  setMood(id: number, mood: string): void {
    const output = playing.get(id)?.output;
    if (output instanceof MusicPlayer) output.setMood(mood);
  },

  pause(id: number): void {
    const one = playing.get(id);
    if (!one || one.paused) return;
    one.paused = true;
    one.cancel?.();
    if (one.left !== undefined) one.left = Math.max(0, one.left - (host().now() - one.since));
    one.output.pause();
  },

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
