// Softens the angular outline of a glyph: removes points that don't matter, then rounds the corners. Lengths are in
// 1/1024 em.
import type { PathCommand } from 'opentype.js';

const tolerance = 9;
const radius = 45;
/** Cosine of the bend from which a corner needs no rounding. */
const minStraightness = 0.6;

interface Point {
  x: number;
  y: number;
}

export function roundOutline(outline: readonly PathCommand[]): PathCommand[] {
  return polygons(outline)
    .map(simplify)
    .filter((polygon) => polygon.length > 2)
    .flatMap(rounded);
}

function polygons(outline: readonly PathCommand[]): Point[][] {
  const all: Point[][] = [];
  for (const step of outline) {
    if (step.type === 'Z') continue;
    if (step.type === 'M') all.push([]);
    const polygon = all.at(-1)!;
    const from = polygon.at(-1);
    // Curves are short and rare, so their middle point is enough.
    if (step.type === 'Q' && from) {
      polygon.push({ x: (from.x + 2 * step.x1 + step.x) / 4, y: (from.y + 2 * step.y1 + step.y) / 4 });
    }
    polygon.push({ x: step.x, y: step.y });
  }
  return all;
}

function simplify(polygon: Point[]): Point[] {
  const start = polygon[0]!;
  const distances = polygon.map((point) => distance(point, start));
  const far = distances.indexOf(Math.max(...distances));
  const halves = [polygon.slice(0, far + 1), [...polygon.slice(far), start]];
  return halves.flatMap((half) => simplifiedLine(half).slice(0, -1));
}

/** Simplifies a line: keeps the point farthest from the straight connection, and repeats this for both halves. */
function simplifiedLine(line: Point[]): Point[] {
  const [first, last] = [line[0]!, line.at(-1)!];
  const offsets = line.map((point) => distanceToLine(point, first, last));
  const offset = Math.max(...offsets);
  if (offset <= tolerance) return [first, last];
  const corner = offsets.indexOf(offset);
  return [...simplifiedLine(line.slice(0, corner + 1)).slice(0, -1), ...simplifiedLine(line.slice(corner))];
}

function rounded(polygon: Point[]): PathCommand[] {
  const steps = polygon.flatMap((corner, i): PathCommand[] => {
    const before = polygon.at(i - 1)!;
    const after = polygon[(i + 1) % polygon.length]!;
    const type = i ? 'L' : 'M';
    if (straightness(before, corner, after) > minStraightness) return [{ type, ...corner }];
    const end = towards(corner, after);
    return [
      { type, ...towards(corner, before) },
      { type: 'Q', x1: corner.x, y1: corner.y, ...end },
    ];
  });
  return [...steps, { type: 'Z' }];
}

function towards(from: Point, to: Point): Point {
  const part = Math.min(radius / distance(from, to), 0.5);
  return { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part };
}

function straightness(a: Point, b: Point, c: Point): number {
  return ((b.x - a.x) * (c.x - b.x) + (b.y - a.y) * (c.y - b.y)) / (distance(a, b) * distance(b, c));
}

function distance(a: Point, b: Point): number {
  return Math.hypot(a.x - b.x, a.y - b.y);
}

function distanceToLine(point: Point, from: Point, to: Point): number {
  const length = distance(from, to);
  if (!length) return distance(point, from);
  return Math.abs((to.x - from.x) * (from.y - point.y) - (from.x - point.x) * (to.y - from.y)) / length;
}
