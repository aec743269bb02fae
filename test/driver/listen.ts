// Records what the game plays, and mixes it afterwards to measure loudness.
import type { HeadlessHost } from '../../src/engine/host/headless';
import type { Sound } from '../../src/engine/sound/sound';

export interface Heard {
  sound: Sound;
  volume: number;
  /** Playback rate; 2 is an octave higher. */
  rate: number;
  /** Unix time in milliseconds. */
  from: number;
  /**
   * Planned end at first; stop() can move it forward, but not before `from`.
   */
  to: number;
  changes: { at: number; volume: number; seconds: number }[];
}

/**
 * Replaces the host's play function, so sounds that began earlier are missing. The returned list
 * keeps growing while the game plays.
 */
export function listen(host: HeadlessHost): Heard[] {
  const heard: Heard[] = [];
  host.sound.play = (sound, { volume, rate, at }) => {
    const from = at === undefined ? host.now() : at * 1000;
    // Lengths are in seconds, times in milliseconds: 2 s of sound at rate 2 end 1000 ms after
    // `from`.
    const one: Heard = { sound, volume, rate, from, to: from + (sound.length * 1000) / rate, changes: [] };
    heard.push(one);
    const setVolume = (to: number, seconds = 0) => one.changes.push({ at: host.now(), volume: to, seconds });
    return {
      setVolume,
      // Pauses leave no trace here: the sound counts as running on until `to`.
      pause() {},
      resume() {},
      stop(fade = 0) {
        const end = host.now() + fade * 1000;
        if (end >= one.to) return;
        if (fade > 0) setVolume(0, fade);
        // A sound stopped before its planned start gets no length at all, so mostAtOnce doesn't
        // count it and mixed adds nothing for it.
        one.to = Math.max(one.from, end);
      },
    };
  };
  return heard;
}

export const isMusic = ({ sound }: Heard): boolean => sound.group === 'Music';

/**
 * The number can only rise when a sound starts, so looking at these moments is enough. A sound
 * that ends just as another starts doesn't overlap it.
 */
export const mostAtOnce = (heard: readonly Heard[]): number =>
  Math.max(0, ...heard.map(({ from }) => heard.filter((other) => other.from <= from && other.to > from).length));

/** Samples between two updates of the volume. */
const BLOCK = 32;

/**
 * Each change sets out from the volume reached by then, so an interrupted fade goes on from where
 * it was. One from 1 to 0 in 2 s gives 0.5 after 1 s.
 */
function volumeAt({ volume, changes }: Heard, time: number): number {
  let now = volume;
  let aim = { at: 0, volume, seconds: 0 };
  // Where seconds is 0, 1e-9 avoids 0 / 0, which would be NaN at the very moment of the change.
  const reached = (then: number) =>
    now + (aim.volume - now) * Math.min(1, (then - aim.at) / 1000 / (aim.seconds || 1e-9));
  for (const change of changes) {
    if (change.at > time) break;
    now = reached(change.at);
    aim = change;
  }
  return reached(time);
}

export interface MixSettings {
  samplesASecond?: number;
  /** Unix time in milliseconds; by default the start of the first sound. */
  begin?: number;
  end?: number;
  /** 0 is left, 1 right. */
  side?: 0 | 1;
}

/** Sum of all sounds before the limiter; full scale is 1. */
export function mixed(heard: readonly Heard[], settings: MixSettings = {}): Float32Array {
  const { samplesASecond = 16000, side = 0 } = settings;
  const { begin = Math.min(...heard.map(({ from }) => from)), end = Math.max(...heard.map(({ to }) => to)) } = settings;
  const out = new Float32Array(Math.ceil(((end - begin) / 1000) * samplesASecond) + 1);
  const known = new Map<Sound, Float32Array>();
  for (const one of heard) {
    const { sound, rate, from, to } = one;
    let samples = known.get(sound);
    if (!samples) {
      const channels = sound.render(samplesASecond);
      samples = channels[side] ?? channels[0]!;
      known.set(sound, samples);
    }
    // Negative if the sound began before `begin`; the loop then skips its first -start samples.
    const start = Math.round(((from - begin) / 1000) * samplesASecond);
    const count = Math.min(Math.floor(((to - from) / 1000) * samplesASecond), out.length - start);
    let volume = 0;
    for (let i = Math.max(0, -start); i < count; i++) {
      // The added 1e-9 keeps a silent sound from being computed anew for each sample, as 0 means
      // that no volume is known yet. That happens when the loop starts between two blocks.
      if (i % BLOCK === 0 || volume === 0) volume = volumeAt(one, from + (1000 * i) / samplesASecond) + 1e-9;
      out[start + i]! += (samples[Math.floor(i * rate)] ?? 0) * volume;
    }
  }
  return out;
}
