// Writes down what the loudspeaker is given, and mixes it afterwards: a list tells what was played, not how loud it was.
import type { HeadlessHost } from '../../src/engine/host/headless';
import type { Sound } from '../../src/engine/sound/sound';

export interface Heard {
  sound: Sound;
  volume: number;
  /** 2 is an octave higher. */
  rate: number;
  /** Milliseconds since 1970. */
  from: number;
  to: number;
  /** Later volumes, in their order. */
  changes: { at: number; volume: number; seconds: number }[];
}

export function listen(host: HeadlessHost): Heard[] {
  const heard: Heard[] = [];
  host.sound.play = (sound, { volume, rate, at }) => {
    const from = at === undefined ? host.now() : at * 1000;
    const one: Heard = { sound, volume, rate, from, to: from + (sound.length * 1000) / rate, changes: [] };
    heard.push(one);
    const setVolume = (to: number, seconds = 0) => one.changes.push({ at: host.now(), volume: to, seconds });
    return {
      setVolume,
      pause() {},
      resume() {},
      stop(fade = 0) {
        const end = host.now() + fade * 1000;
        if (end >= one.to) return;
        if (fade > 0) setVolume(0, fade);
        one.to = Math.max(one.from, end);
      },
    };
  };
  return heard;
}

export const isMusic = ({ sound }: Heard): boolean => sound.group === 'Music';

/** How many sound together at most. */
export const mostAtOnce = (heard: readonly Heard[]): number =>
  Math.max(0, ...heard.map(({ from }) => heard.filter((other) => other.from <= from && other.to > from).length));

/** So many samples share one volume. */
const BLOCK = 32;

function volumeAt({ volume, changes }: Heard, time: number): number {
  let now = volume;
  let aim = { at: 0, volume, seconds: 0 };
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
  /** Milliseconds since 1970; by default what is heard. */
  begin?: number;
  end?: number;
  /** 0 is left, 1 right. */
  side?: 0 | 1;
}

/** All of it added up, before the loudspeaker presses together what would clip. Full level is 1. */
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
    const start = Math.round(((from - begin) / 1000) * samplesASecond);
    const count = Math.min(Math.floor(((to - from) / 1000) * samplesASecond), out.length - start);
    let volume = 0;
    for (let i = Math.max(0, -start); i < count; i++) {
      if (i % BLOCK === 0 || volume === 0) volume = volumeAt(one, from + (1000 * i) / samplesASecond) + 1e-9;
      out[start + i]! += (samples[Math.floor(i * rate)] ?? 0) * volume;
    }
  }
  return out;
}
