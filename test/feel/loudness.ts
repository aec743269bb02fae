// Loudness in LUFS and true peak of a mix, as defined for broadcasting.

interface Biquad {
  /**
   * Coefficients for the input (b) and for the fed-back output (a). The leading 1 of a is omitted,
   * so all others must already be divided by it.
   */
  b: readonly [number, number, number];
  a: readonly [number, number];
}

/** K-weighting: amplifies high frequencies and removes very low ones. */
function earFilters(rate: number): Biquad[] {
  // First filter, a shelf that raises high frequencies by 4 dB, a factor of about 1.58. The
  // tangent fits its corner frequency to the sampling rate.
  const head = Math.tan((Math.PI * 1681.97) / rate);
  const boost = 10 ** (4 / 20);
  const middle = boost ** 0.4997;
  const q = 0.7072;
  const norm = 1 + head / q + head ** 2;
  // Second filter, a high-pass: its b values 1, -2, 1 add up to 0, so a constant offset vanishes.
  const low = Math.tan((Math.PI * 38.135) / rate);
  const sharp = 0.5003;
  const lowNorm = 1 + low / sharp + low ** 2;
  return [
    {
      b: [
        (boost + (middle * head) / q + head ** 2) / norm,
        (2 * (head ** 2 - boost)) / norm,
        (boost - (middle * head) / q + head ** 2) / norm,
      ],
      a: [(2 * (head ** 2 - 1)) / norm, (1 - head / q + head ** 2) / norm],
    },
    { b: [1, -2, 1], a: [(2 * (low ** 2 - 1)) / lowNorm, (1 - low / sharp + low ** 2) / lowNorm] },
  ];
}

/** Mean power of each 0.1 s. */
function powers(samples: Float32Array, rate: number): number[] {
  // At 32000 samples a second a step has 3200. An incomplete step at the end is dropped.
  const step = Math.round(rate / 10);
  const sums = new Array<number>(Math.floor(samples.length / step)).fill(0);
  // The filters remember earlier samples in s1 and s2, so samples must pass through once and in
  // order. A new call starts with silence.
  const [first, second] = earFilters(rate).map(({ b, a }) => {
    let s1 = 0;
    let s2 = 0;
    return (x: number) => {
      const y = b[0] * x + s1;
      s1 = b[1] * x - a[0] * y + s2;
      s2 = b[2] * x - a[1] * y;
      return y;
    };
  }) as [(x: number) => number, (x: number) => number];
  for (let i = 0; i < sums.length * step; i++) sums[Math.floor(i / step)]! += second(first(samples[i]!)) ** 2 / step;
  return sums;
}

/**
 * The tiny addend keeps silence finite, at about -120.7.
 */
const decibels = (power: number) => -0.691 + 10 * Math.log10(power + 1e-12);
const mean = (values: readonly number[]) => values.reduce((sum, one) => sum + one, 0) / Math.max(1, values.length);

/** Integrated loudness in LUFS, without passages far below the average. */
export function loudnessOf(sides: readonly Float32Array[], rate: number): number {
  const [left, right] = sides.map((side) => powers(side, rate)) as [number[], number[]];
  // Blocks of 0.4 s that start every 0.1 s: 10 powers give 7 blocks. The powers of both sides are
  // added, not averaged.
  const blocks = left.slice(3).map((_, i) => mean(left.slice(i, i + 4)) + mean(right.slice(i, i + 4)));
  const audible = blocks.filter((power) => decibels(power) > -70);
  // The second gate depends on the mean of what passed the first, so quiet passages don't pull the
  // result down.
  const gate = decibels(mean(audible)) - 10;
  return decibels(mean(audible.filter((power) => decibels(power) > gate)));
}

const REACH = 8;

/** Peak in dBFS, also between samples. */
export function truePeak(samples: Float32Array): number {
  let peak = 0;
  for (let i = REACH; i < samples.length - REACH; i++) {
    const here = Math.abs(samples[i]!);
    // Quiet samples are skipped to save time. If none reaches 0.5 (about -6 dB), the result is
    // -Infinity.
    if (here < 0.5) continue;
    peak = Math.max(peak, here);
    for (const between of [0.25, 0.5, 0.75]) {
      let sum = 0;
      for (let k = 1 - REACH; k <= REACH; k++) {
        const x = Math.PI * (between - k);
        // Interpolates from 16 neighbours with a windowed sinc. Since between is a fraction, x
        // can't be 0, and the window fades out towards the farthest neighbours.
        sum += ((samples[i + k]! * Math.sin(x)) / x) * Math.cos(x / 2 / REACH) ** 2;
      }
      peak = Math.max(peak, Math.abs(sum));
    }
  }
  return 20 * Math.log10(peak);
}
