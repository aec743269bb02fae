// Sounds that play. The engine counts their time, so that they end alike with and without a loudspeaker.
import { host, type PlayingSound, SILENCE } from './host/host';
import { attempt, log } from './log';
import { eachRun } from './run';
import { Mixer } from './sound/Mixer';
import type { Sound } from './sound/sound';

export interface SoundOptions {
  loop?: boolean;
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
  /** Milliseconds still to play when it was last started; undefined for a loop. */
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

/** A sound that cannot be made still takes its time. */
function sounding(sound: Sound, loop: boolean, volume: number, rate: number): PlayingSound {
  try {
    return loop ? host().sound.play(sound, { loop, volume, rate }) : mixer.play(sound, volume, rate);
  } catch (error) {
    log.error('A sound cannot be played:', error);
    return SILENCE;
  }
}

export const audio = {
  /** Answers a number by which this one can be paused and stopped. */
  play(sound: Sound, { loop = false, volume = 1, rate = 1, ended }: SoundOptions = {}): number {
    const id = nextId++;
    const one: Playing = {
      output: sounding(sound, loop, volume, rate),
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

  isPlaying(id: number): boolean {
    return playing.has(id);
  },

  setVolume(id: number, volume: number): void {
    playing.get(id)?.output.setVolume(volume);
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
