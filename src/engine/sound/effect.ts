// Short sounds, composed of parts. Sounds of one group are equally loud.
import { finish } from './finish';
import { seedNoise } from './noise';
import { type Part, together } from './part';
import type { Sound } from './sound';

export type MakeEffect = (name: string, length: number, ...parts: readonly Part[]) => Sound;

/** `loud`: decibels relative to full level, below 0. */
export function effects(group: string, loud: number, manner: Pick<Sound, 'rank' | 'stray'> = {}): MakeEffect {
  return (name, length, ...parts) => ({
    name,
    group,
    ...manner,
    length,
    render(rate) {
      seedNoise(length * 1e4);
      const out = new Float32Array(Math.round(length * rate));
      together(...parts)(out, rate);
      finish(out, rate, loud);
      return [out];
    },
  });
}

/** A frequent sound with several takes, so that it doesn't always sound the same. */
export function takes(make: MakeEffect, name: string, length: number, ...all: readonly (readonly Part[])[]): Sound {
  const [first, ...others] = all.map((parts, i) => make(i ? `${name}, take ${i + 1}` : name, length, ...parts));
  return { ...first!, takes: others };
}
