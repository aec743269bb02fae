// Converts the key poses of a motion to one curve per animated number. The curves never overshoot their keys, so that a
// punch stops where it was drawn to stop.
import type { BoneKey, FigureData, Motion, SlotKey } from './FigureData';

/** Numbers per bone: angle, x, y, scale x, scale y. */
export const PLACE = 5;
/** Index of a slot's opacity, colour and picture, after the six numbers of its matrix. */
export const ALPHA = 6;
export const TINT = 7;
export const PICTURE = 8;

export interface Track {
  /** Bone × PLACE + 0…4; for a slot `ALPHA`, `TINT` or `PICTURE`. */
  target: number;
  slot: number;
  /** Time, value and slope of each key. */
  keys: Float32Array;
  /** No interpolation, as for pictures and colours. */
  steps: boolean;
}

type Key = [time: number, value: number];

export function tracksOf(figure: FigureData, motion: Motion): Track[] {
  const curves = new Map<number, Key[]>();
  const times = Object.keys(motion.keys ?? {}).map(Number);
  for (const time of times.sort((a, b) => a - b)) {
    for (const [name, key] of Object.entries(motion.keys![time]!)) {
      const bone = figure.boneIndex(name);
      numbersOf(key).forEach((value, i) => {
        if (value === undefined) return;
        const target = bone * PLACE + i;
        const keys = curves.get(target) ?? [];
        curves.set(target, keys);
        keys.push([time, value]);
      });
    }
  }
  const loops = motion.plays === 0;
  const tracks: Track[] = [];
  for (const [target, keys] of curves) {
    if (keys[0]![0] > 0) keys.unshift([0, 0]);
    if (keys.at(-1)![0] < motion.length) keys.push([motion.length, loops ? keys[0]![1] : 0]);
    tracks.push({ target, slot: -1, keys: smooth(keys, loops), steps: false });
  }
  for (const [name, looks] of Object.entries(motion.slots ?? {})) {
    const slot = figure.slotIndex(name);
    if (slot < 0) throw new Error(`No slot "${name}"`);
    const numbers = looks.map(([time, look]) => ({ time, look: lookOf(figure, look) }));
    for (const target of [ALPHA, TINT, PICTURE]) {
      const keys = numbers.filter(({ look }) => look[target] !== undefined).map((n): Key => [n.time, n.look[target]!]);
      if (!keys.length) continue;
      if (keys[0]![0] > 0) keys.unshift([0, atRest(figure, slot, target)]);
      tracks.push({ target, slot, keys: smooth(keys, false), steps: target !== ALPHA });
    }
  }
  return tracks;
}

/** Offsets from the rest pose; scales are offsets from 1. */
function numbersOf(key: BoneKey): (number | undefined)[] {
  if (typeof key === 'number') return [key];
  const scale = (own: number | undefined) => {
    const value = own ?? key.scale;
    return value === undefined ? undefined : value - 1;
  };
  return [key.angle, key.x, key.y, scale(key.sx), scale(key.sy)];
}

function lookOf(figure: FigureData, look: SlotKey): Record<number, number | undefined> {
  if (typeof look === 'number') return { [ALPHA]: look };
  const { alpha, tint, picture }: Exclude<SlotKey, number | string> =
    typeof look === 'string' ? { picture: look } : look;
  return {
    [ALPHA]: alpha,
    [TINT]: tint,
    [PICTURE]: picture === undefined ? undefined : figure.pictures.indexOf(figure.pictureName(picture)),
  };
}

function atRest(figure: FigureData, slot: number, target: number): number {
  if (target === ALPHA) return figure.slots[slot]!.hidden ? 0 : 1;
  return target === TINT ? 0xffffff : slot;
}

function smooth(keys: Key[], loops: boolean): Float32Array {
  const last = keys.length - 1;
  const rise = keys.map(([time, value], i) =>
    i < last ? (keys[i + 1]![1] - value) / (keys[i + 1]![0] - time || 1) : 0,
  );
  const slope = (before: number, after: number) => (before * after <= 0 ? 0 : (2 * before * after) / (before + after));
  const out = new Float32Array(keys.length * 3);
  keys.forEach(([time, value], i) => {
    const inner = i > 0 && i < last;
    const seam = loops && last > 0 ? slope(rise[last - 1]!, rise[0]!) : 0;
    out.set([time, value, inner ? slope(rise[i - 1]!, rise[i]!) : seam], i * 3);
  });
  return out;
}
