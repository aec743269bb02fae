// Struck objects that ring: bars, bells, blades, stones, drum skins.
import type { Part } from './part';

/** Partials: multiple of the pitch, strength, and the share of the length for which they ring. */
export type Material = readonly (readonly [ratio: number, strength: number, ring: number])[];

/** A tuned wooden bar over a pipe. */
export const BAR: Material = [
  [1, 1, 1],
  [3.93, 0.28, 0.3],
  [9.3, 0.12, 0.12],
];
/** A hollow block of wood. */
export const BLOCK: Material = [
  [1, 1, 1],
  [1.52, 0.5, 0.7],
  [2.71, 0.35, 0.5],
  [4.6, 0.2, 0.3],
];
export const BELL: Material = [
  [1, 1, 1],
  [2.0, 0.35, 0.7],
  [2.76, 0.4, 0.5],
  [5.4, 0.2, 0.3],
  [8.9, 0.1, 0.15],
];
export const BLADE: Material = [
  [1, 0.6, 0.7],
  [1.47, 0.8, 0.9],
  [2.32, 1, 1],
  [3.71, 0.8, 0.8],
  [5.13, 0.6, 0.6],
  [6.87, 0.4, 0.4],
];
export const STONE: Material = [
  [1, 1, 1],
  [1.37, 0.8, 0.8],
  [2.11, 0.6, 0.5],
  [3.43, 0.4, 0.3],
];
export const SKIN: Material = [
  [1, 1, 1],
  [1.59, 0.5, 0.6],
  [2.14, 0.3, 0.45],
  [2.65, 0.2, 0.35],
];

export interface Struck {
  material: Material;
  /** Hz. */
  pitch: number;
  /** Seconds until silence. */
  length: number;
  level?: number;
}

export function struck({ material, pitch, length, level = 1 }: Struck): Part {
  return (out, rate) => {
    for (const [ratio, strength, ring] of material) {
      const turn = (2 * Math.PI * pitch * ratio) / rate;
      if (turn > 2.8) continue;
      const count = Math.min(out.length, Math.round(length * ring * rate));
      // Each sample follows from the two before it. After `length`, a thousandth of the level is left.
      const decay = 0.001 ** (1 / (length * ring * rate));
      const first = 2 * decay * Math.cos(turn);
      const second = decay * decay;
      let before = 0;
      let now = level * strength * Math.sin(turn);
      for (let i = 1; i < count; i++) {
        out[i]! += now;
        const next = first * now - second * before;
        before = now;
        now = next;
      }
    }
  };
}
