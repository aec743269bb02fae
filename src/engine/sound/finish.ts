// Final step for short sounds: equalizes the loudness, limits peaks, and fades both ends to avoid clicks.

/** Hz. Lower tones count less, because phones and ears let most of them go. */
const DEEP = 220;
/** Seconds over which loudness is measured. */
const MOMENT = 0.08;
/** Samples up to `FREE` stay unchanged; higher ones are compressed below `TOP`, as waves may peak between samples. */
const FREE = 0.7;
const TOP = 0.85;
/** Seconds. */
const FADE_IN = 0.001;
const FADE_OUT = 0.008;

/** Decibels relative to full level: of the loudest moment, or on average. */
export function loudness(channels: readonly Float32Array[], rate: number, average = false): number {
  const smooth = 1 - Math.exp((-2 * Math.PI * DEEP) / rate);
  const moment = Math.round(MOMENT * rate);
  const count = channels[0]!.length;
  const sums = new Float64Array(Math.ceil(count / moment));
  for (const samples of channels) {
    let deep = 0;
    for (let m = 0; m < sums.length; m++) {
      const end = Math.min(count, (m + 1) * moment);
      let sum = 0;
      for (let i = m * moment; i < end; i++) {
        deep += smooth * (samples[i]! - deep);
        const heard = samples[i]! - deep * 0.8;
        sum += heard * heard;
      }
      sums[m]! += sum / channels.length;
    }
  }
  let power = 0;
  if (average) for (const sum of sums) power += sum / count;
  // A sound may straddle two moments.
  else for (let m = 0; m < sums.length; m++) power = Math.max(power, (sums[m]! + (sums[m + 1] ?? 0)) / moment);
  return 10 * Math.log10(power + 1e-12);
}

/** Compresses peaks above `FREE`. */
export function limit(x: number): number {
  const over = Math.abs(x) - FREE;
  if (over <= 0) return x;
  return Math.sign(x) * (FREE + (TOP - FREE) * (over / (over + TOP - FREE)));
}

/** `loud`: decibels relative to full level, below 0. */
export function finish(samples: Float32Array, rate: number, loud: number): void {
  const gain = 10 ** ((loud - loudness([samples], rate)) / 20);
  const rise = Math.round(FADE_IN * rate);
  const fall = Math.round(FADE_OUT * rate);
  const last = samples.length - 1;
  for (let i = 0; i <= last; i++) samples[i] = limit(samples[i]! * gain);
  for (let i = 0; i < rise; i++) samples[i]! *= i / rise;
  for (let i = 0; i < fall; i++) samples[last - i]! *= i / fall;
}
