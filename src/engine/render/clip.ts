// Clips shapes at the edges of masks, on the CPU. Masks therefore cost no draw call, and hidden parts are never drawn.
import type { Node } from '../node';
import type { Transform } from './QuadBatch';

/** Numbers per point: position on the screen (2), texture coordinates (2), opacity. */
export const POINT = 5;

/** Box of a mask on the screen. */
export interface Clip {
  /** Four edges; a point is inside one where x·nx + y·ny ≥ d. */
  readonly edges: readonly (readonly [nx: number, ny: number, d: number])[];
  /** Bounding box; larger than the mask when that is rotated. */
  readonly left: number;
  readonly right: number;
  readonly bottom: number;
  readonly top: number;
  readonly upright: boolean;
  readonly inverted: boolean;
}

/** The node's box as a clip. */
export function clipOf({ anchorX, anchorY, width, height }: Node, transform: Transform, inverted = false): Clip {
  const xs: number[] = [];
  const ys: number[] = [];
  for (const [across, up] of [
    [0, 0],
    [1, 0],
    [1, 1],
    [0, 1],
  ] as const) {
    const x = (across - anchorX) * width;
    const y = (up - anchorY) * height;
    xs.push(transform[0]! * x + transform[2]! * y + transform[4]!);
    ys.push(transform[1]! * x + transform[3]! * y + transform[5]!);
  }
  // Mirroring reverses the order of the corners.
  const turn = transform[0]! * transform[3]! < transform[1]! * transform[2]! ? -1 : 1;
  const edges = xs.map((x, i): [number, number, number] => {
    const nx = (ys[i]! - ys[(i + 1) % 4]!) * turn;
    const ny = (xs[(i + 1) % 4]! - x) * turn;
    return [nx, ny, nx * x + ny * ys[i]!];
  });
  return {
    edges,
    left: Math.min(...xs),
    right: Math.max(...xs),
    bottom: Math.min(...ys),
    top: Math.max(...ys),
    upright: transform[1] === 0 && transform[2] === 0,
    inverted,
  };
}

/**
 * Clips a convex shape at all masks from `at` on. Calls `done` for each resulting part (several around inverted masks).
 */
export function clipPolygon(points: number[], clips: readonly Clip[], done: (points: number[]) => void, at = 0): void {
  const clip = clips[at];
  if (!clip) {
    done(points);
    return;
  }
  let inside = points;
  for (const [nx, ny, d] of clip.edges) {
    if (clip.inverted) {
      const outside = half(inside, -nx, -ny, -d);
      if (outside.length > 2 * POINT) clipPolygon(outside, clips, done, at + 1);
    }
    inside = half(inside, nx, ny, d);
    if (inside.length <= 2 * POINT) return;
  }
  if (!clip.inverted) clipPolygon(inside, clips, done, at + 1);
}

function half(points: number[], nx: number, ny: number, d: number): number[] {
  const kept: number[] = [];
  const { length } = points;
  for (let i = 0; i < length; i += POINT) {
    const next = (i + POINT) % length;
    const here = nx * points[i]! + ny * points[i + 1]! - d;
    const there = nx * points[next]! + ny * points[next + 1]! - d;
    if (here >= 0) for (let k = 0; k < POINT; k++) kept.push(points[i + k]!);
    if (here >= 0 === there >= 0) continue;
    const share = here / (here - there);
    for (let k = 0; k < POINT; k++) kept.push(points[i + k]! + (points[next + k]! - points[i + k]!) * share);
  }
  return kept;
}
