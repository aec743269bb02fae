// Building block of sounds: adds its samples to a buffer, from the start. What doesn't fit is cut off.
export type Part = (out: Float32Array, rate: number) => void;

/** A constant, or evenly spaced values with interpolation between them. */
export type Curve = number | readonly number[];

export function valueAt(curve: Curve, t: number): number {
  if (typeof curve === 'number') return curve;
  const last = curve.length - 1;
  const place = Math.min(Math.max(t, 0), 1) * last;
  const i = Math.min(Math.floor(place), last - 1);
  return last === 0 ? curve[0]! : curve[i]! + (curve[i + 1]! - curve[i]!) * (place - i);
}

export function highest(curve: Curve): number {
  return typeof curve === 'number' ? curve : Math.max(...curve);
}

export function together(...parts: readonly Part[]): Part {
  return (out, rate) => {
    for (const part of parts) part(out, rate);
  };
}

/** Delays parts by some seconds. */
export function at(seconds: number, ...parts: readonly Part[]): Part {
  return (out, rate) => together(...parts)(out.subarray(Math.round(seconds * rate)), rate);
}

/** Repeats a part at several times; `change` multiplies its volume each time. */
export function repeat(times: readonly number[], part: Part, change = 1): Part {
  return (out, rate) => {
    let gain = 1;
    for (const time of times) {
      at(time, louder(gain, part))(out, rate);
      gain *= change;
    }
  };
}

export function louder(gain: number, ...parts: readonly Part[]): Part {
  return (out, rate) => {
    const own = new Float32Array(out.length);
    together(...parts)(own, rate);
    for (let i = 0; i < own.length; i++) out[i]! += own[i]! * gain;
  };
}
