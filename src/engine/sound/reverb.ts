// Reverb: four delay lines that feed each other and lose their high frequencies.
import type { Part } from './part';

/** Delays in seconds. */
const PATHS = [0.0297, 0.0371, 0.0419, 0.0533];
/** Delays of the all-pass filters before them, which multiply the echoes. */
const CORNERS = [0.0047, 0.0131];
const SCATTER = 0.6;
const DULL = 0.55;
/** Hz. Lower tones get no reverb, because they would only blur. */
const DEEP = 250;

export interface Reverb {
  /** Decay time in seconds. */
  length: number;
  level: number;
}

class Path {
  private readonly samples: Float32Array;
  private place = 0;
  private last = 0;

  constructor(seconds: number, rate: number) {
    this.samples = new Float32Array(Math.round(seconds * rate));
  }

  /** Oldest sample, which leaves the delay line next. */
  get(): number {
    return this.samples[this.place]!;
  }

  getDull(): number {
    this.last += DULL * (this.get() - this.last);
    return this.last;
  }

  send(sample: number): void {
    this.samples[this.place] = sample;
    if (++this.place === this.samples.length) this.place = 0;
  }

  scatter(sample: number): number {
    const out = this.get() - SCATTER * sample;
    this.send(sample + SCATTER * out);
    return out;
  }
}

export function reverberate(left: Float32Array, right: Float32Array, rate: number, room: Reverb): void {
  const [near, far, a, b, c, d] = [...CORNERS, ...PATHS].map((seconds) => new Path(seconds, rate)) as [
    Path,
    Path,
    Path,
    Path,
    Path,
    Path,
  ];
  const keep = 0.5 * 0.001 ** (0.04 / room.length);
  const smooth = 1 - Math.exp((-2 * Math.PI * DEEP) / rate);
  const count = left.length;
  let deep = 0;
  for (let i = 0; i < count; i++) {
    const dry = (left[i]! + right[i]!) / 2;
    deep += smooth * (dry - deep);
    const input = far.scatter(near.scatter(dry - deep));
    const fromA = a.getDull();
    const fromB = b.getDull();
    const fromC = c.getDull();
    const fromD = d.getDull();
    a.send(input + keep * (fromA + fromB + fromC + fromD));
    b.send(input + keep * (fromA - fromB + fromC - fromD));
    c.send(input + keep * (fromA + fromB - fromC - fromD));
    d.send(input + keep * (fromA - fromB - fromC + fromD));
    left[i]! += (fromA + fromC) * room.level;
    right[i]! += (fromB + fromD) * room.level;
  }
}

/** Adds reverb to all parts listed before this one. */
export function withReverb(length: number, level: number): Part {
  return (out, rate) => reverberate(out, out.slice(), rate, { length, level });
}
