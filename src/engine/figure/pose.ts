// Computes where each part of a figure is at a given time of a motion. The arrays are reused every frame.
import type { FigureData, Motion } from './FigureData';
import { ALPHA, PICTURE, PLACE, TINT, type Track } from './tracks';

/** Numbers per part: matrix (a b c d x y, y up), opacity, colour, index of the picture. */
export const PART = 9;

const RADIANS = Math.PI / 180;
const MATRIX = 6;
let world = new Float32Array(32 * MATRIX);

export interface Pose {
  /** Transform of each bone in its parent; the next motion blends from it. */
  bones: Float32Array;
  /** `PART` numbers for each slot, back to front. */
  parts: Float32Array;
}

export function newPose(figure: FigureData): Pose {
  return { bones: Float32Array.from(figure.rest), parts: new Float32Array(figure.slots.length * PART) };
}

/** `from`: bones of an earlier pose. `blend`: 0 shows only that pose, 1 only the new one. */
export function pose(
  figure: FigureData,
  motion: Motion | undefined,
  time: number,
  out: Pose,
  from?: Float32Array,
  blend = 1,
): Float32Array {
  const { bones, parts } = out;
  bones.set(figure.rest);
  for (let i = 0, part = 0; i < figure.slots.length; i++, part += PART) {
    parts[part + ALPHA] = figure.slots[i]!.hidden ? 0 : 1;
    parts[part + TINT] = 0xffffff;
    parts[part + PICTURE] = i;
  }
  if (motion) {
    for (const track of figure.tracksOf(motion)) {
      const value = valueAt(track, time);
      if (track.slot < 0) bones[track.target]! += value;
      else parts[track.slot * PART + track.target] = value;
    }
  }
  if (from && blend < 1) glide(bones, from, blend);
  placeBones(figure, bones);
  for (let i = 0, part = 0; i < figure.slots.length; i++, part += PART) {
    const at = figure.slotBones[i]! * MATRIX;
    for (let k = 0; k < MATRIX; k++) parts[part + k] = world[at + k]!;
  }
  return parts;
}

function valueAt({ keys, steps }: Track, time: number): number {
  let next = 3;
  while (next < keys.length && keys[next]! <= time) next += 3;
  const value = keys[next - 2]!;
  if (steps || next >= keys.length) return value;
  const span = keys[next]! - keys[next - 3]!;
  const t = (time - keys[next - 3]!) / span;
  const rest = 1 - t;
  return (
    value * rest * rest * (1 + 2 * t) +
    keys[next + 1]! * t * t * (3 - 2 * t) +
    span * t * rest * (keys[next - 1]! * rest - keys[next + 2]! * t)
  );
}

function glide(bones: Float32Array, from: Float32Array, blend: number): void {
  for (let i = 0; i < bones.length; i++) {
    let way = bones[i]! - from[i]!;
    if (i % PLACE === 0) way -= 360 * Math.round(way / 360);
    bones[i] = from[i]! + way * blend;
  }
}

function placeBones({ parents }: FigureData, bones: Float32Array): void {
  if (world.length < parents.length * MATRIX) world = new Float32Array(parents.length * MATRIX);
  for (let i = 0, own = 0, at = 0; i < parents.length; i++, own += PLACE, at += MATRIX) {
    const angle = bones[own]! * RADIANS;
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    const x = bones[own + 1]!;
    const y = bones[own + 2]!;
    const a = cos * bones[own + 3]!;
    const b = sin * bones[own + 3]!;
    const c = -sin * bones[own + 4]!;
    const d = cos * bones[own + 4]!;
    if (parents[i]! < 0) write(at, a, b, c, d, x, y);
    else {
      const p = parents[i]! * MATRIX;
      const pa = world[p]!;
      const pb = world[p + 1]!;
      const pc = world[p + 2]!;
      const pd = world[p + 3]!;
      write(
        at,
        pa * a + pc * b,
        pb * a + pd * b,
        pa * c + pc * d,
        pb * c + pd * d,
        pa * x + pc * y + world[p + 4]!,
        pb * x + pd * y + world[p + 5]!,
      );
    }
  }
}

function write(at: number, a: number, b: number, c: number, d: number, x: number, y: number): void {
  world[at] = a;
  world[at + 1] = b;
  world[at + 2] = c;
  world[at + 3] = d;
  world[at + 4] = x;
  world[at + 5] = y;
}
