// Writes down what the loudspeaker is given, and mixes it afterwards: a list tells what was played, not how loud it was.
import type { HeadlessHost } from '../../src/engine/host/headless';
import { SILENCE } from '../../src/engine/host/host';
import type { Sound } from '../../src/engine/sound/sound';

export interface Heard {
  sound: Sound;
  loop: boolean;
  volume: number;
  /** 2 is an octave higher. */
  rate: number;
  /** Milliseconds since 1970. */
  from: number;
  to: number;
}

export function listen(host: HeadlessHost): Heard[] {
  const heard: Heard[] = [];
  host.sound.play = (sound, options) => {
    const from = host.now();
    const to = options.loop ? Number.POSITIVE_INFINITY : from + (sound.length * 1000) / options.rate;
    const one = { sound, ...options, from, to };
    heard.push(one);
    return {
      ...SILENCE,
      stop() {
        one.to = Math.min(one.to, host.now());
      },
    };
  };
  return heard;
}

/** How many sound together at most. */
export const mostAtOnce = (heard: readonly Heard[]): number =>
  Math.max(0, ...heard.map(({ from }) => heard.filter((other) => other.from <= from && other.to > from).length));

/** The single sounds added up, before the loudspeaker presses together what would clip. Full level is 1. */
export function mixed(heard: readonly Heard[], samplesASecond = 16000): Float32Array {
  const effects = heard.filter(({ loop }) => !loop);
  const begin = Math.min(...effects.map(({ from }) => from));
  const end = Math.max(...effects.map(({ to }) => to));
  const out = new Float32Array(Math.ceil(((end - begin) / 1000) * samplesASecond) + 1);
  const known = new Map<Sound, Float32Array>();
  for (const { sound, volume, rate, from, to } of effects) {
    const samples = known.get(sound) ?? sound.render(samplesASecond)[0]!;
    known.set(sound, samples);
    const start = Math.round(((from - begin) / 1000) * samplesASecond);
    const count = Math.floor(((to - from) / 1000) * samplesASecond);
    for (let i = 0; i < count; i++) out[start + i]! += (samples[Math.floor(i * rate)] ?? 0) * volume;
  }
  return out;
}
