// The room around a sound: four echoes that feed each other and lose their brightness.
import type { Part } from './part';

const PATHS = [0.0297, 0.0371, 0.0419, 0.0533];

export interface Room {
  /** Seconds until an echo has died away. */
  length: number;
  level: number;
}

/** Adds the room's answer to both sides; a loop begins with what still sounds from its end. */
export function reverberate(left: Float32Array, right: Float32Array, rate: number, room: Room, loop = false): void {
  const lines = PATHS.map((seconds) => new Float32Array(Math.round(seconds * rate)));
  const [a, b, c, d] = lines as [Float32Array, Float32Array, Float32Array, Float32Array];
  const keep = 0.5 * 0.001 ** (0.04 / room.length);
  const dull = 0.55;
  // Deep tones would only blur.
  const thin = 1 - Math.exp((-2 * Math.PI * 250) / rate);
  const count = left.length;
  let [ia, ib, ic, id, la, lb, lc, ld, deep] = [0, 0, 0, 0, 0, 0, 0, 0, 0];
  const warmUp = loop ? Math.min(count, Math.round(room.length * rate)) : 0;
  for (let n = -warmUp; n < count; n++) {
    const i = n < 0 ? n + count : n;
    const dry = (left[i]! + right[i]!) * 0.5;
    deep += thin * (dry - deep);
    const input = dry - deep;
    la += dull * (a[ia]! - la);
    lb += dull * (b[ib]! - lb);
    lc += dull * (c[ic]! - lc);
    ld += dull * (d[id]! - ld);
    a[ia] = input + keep * (la + lb + lc + ld);
    b[ib] = input + keep * (la - lb + lc - ld);
    c[ic] = input + keep * (la + lb - lc - ld);
    d[id] = input + keep * (la - lb - lc + ld);
    if (++ia === a.length) ia = 0;
    if (++ib === b.length) ib = 0;
    if (++ic === c.length) ic = 0;
    if (++id === d.length) id = 0;
    if (n < 0) continue;
    left[i]! += (la + lc) * room.level;
    right[i]! += (lb + ld) * room.level;
  }
}

/** Puts everything before it in its list into a room. */
export function inRoom(length: number, level: number): Part {
  return (out, rate) => {
    reverberate(out, out.slice(), rate, { length, level });
  };
}
