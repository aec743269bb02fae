// Short sounds, made of parts. Those of one group are equally loud.
import { finish } from './finish';
import { seedNoise } from './noise';
import { type Part, together } from './part';
import type { Sound } from './sound';

export type MakeEffect = (name: string, length: number, ...parts: readonly Part[]) => Sound;

/** `loud`: decibels below full level. */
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
