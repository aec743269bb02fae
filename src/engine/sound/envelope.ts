// Volume envelope and filter of a part.
import { Filter, type Pass } from './Filter';
import { type Curve, type Part, valueAt } from './part';

export interface Envelope {
  /** Seconds. */
  length: number;
  level?: number;
  /** Seconds until full volume. */
  attack?: number;
  /** Decay after that: 0 is none, 1 linear, 3 like a hit. */
  fall?: number;
  pass?: Pass;
  /** Cutoff frequency of the filter in Hz. */
  corner?: Curve;
  sharp?: number;
}

/** Samples per block. Pitch and cutoff frequency are constant within a block. */
export const STEP = 32;

/** Writes the next samples to `block`; `t` runs from 0 to 1. */
export type Source = (block: Float32Array, t: number) => void;

export function shaped(shape: Envelope, start: (rate: number) => Source): Part {
  const { length, level = 1, attack = 0.002, fall = 2, pass, corner = 1000, sharp } = shape;
  const loudness = (seconds: number): number => {
    if (seconds >= length) return 0;
    const rise = seconds < attack ? seconds / attack : 1;
    return level * rise * (fall ? Math.min(1, 1 - (seconds - attack) / (length - attack)) ** fall : 1);
  };
  return (out, rate) => {
    const fill = start(rate);
    const filter = pass && new Filter(pass, rate, sharp);
    const block = new Float32Array(STEP);
    const end = Math.min(out.length, Math.ceil(length * rate));
    let gain = 0;
    for (let from = 0; from < end; from += STEP) {
      const t = from / rate / length;
      fill(block, t);
      filter?.run(block, valueAt(corner, t));
      const step = (loudness((from + STEP) / rate) - gain) / STEP;
      const count = Math.min(STEP, end - from);
      for (let i = 0; i < count; i++) {
        gain += step;
        out[from + i]! += block[i]! * gain;
      }
    }
  };
}
