// Draws plain shapes: boxes, circles and lines.
import type { Node, Point } from '../node';
import type { Fill, Paint, Shape, ShapeStep } from '../visuals/Shape';
import type { Pen } from './Pen';
import { triangles } from './triangles';

/** A convex piece; `points` has `POINT` numbers per corner. */
interface Piece {
  points: number[];
  color: number | undefined;
  opacity: number;
}

export function drawFill(fill: Fill, node: Node, pen: Pen): void {
  const { quads, transform } = pen;
  const { width, height } = node;
  const left = -node.anchorX * width;
  const bottom = -node.anchorY * height;
  if (quads.hides(transform, left, left + width, bottom, bottom + height)) return;
  quads.tint(node.color, pen.opacity);
  quads.light(0, 0, pen.grey);
  if (fill.radius > 0) quads.shape(transform, outlineOf(fill, left, bottom, width, height));
  else quads.plain(transform, left, left + width, bottom, bottom + height);
}

interface Outline {
  /**
   * The numbers that `points` was made from, in the order of roundBox's parameters.
   */
  box: readonly number[];
  points: number[];
}

const outlines = new WeakMap<Fill, Outline>();

/** Cached until the box changes. */
function outlineOf(fill: Fill, left: number, bottom: number, width: number, height: number): number[] {
  const box = [left, bottom, width, height, fill.radius] as const;
  let outline = outlines.get(fill);
  // Also true when there is no outline yet, because `every` is then skipped and yields undefined.
  if (!outline?.box.every((value, i) => value === box[i])) {
    outline = { box, points: corners(roundBox(...box)) };
    outlines.set(fill, outline);
  }
  return outline.points;
}

/**
 * Keyed by the list of steps and not by the shape: pieces are built once per list, so a change
 * shows only when `drawn` becomes another array.
 */
const known = new WeakMap<Shape['drawn'], Piece[]>();

export function drawShape({ drawn }: Shape, node: Node, pen: Pen): void {
  let pieces = known.get(drawn);
  if (!pieces) {
    pieces = drawn.flatMap(piecesOf);
    known.set(drawn, pieces);
  }
  pen.quads.light(0, 0, pen.grey);
  for (const { points, color, opacity } of pieces) {
    pen.quads.tint(color ?? node.color, pen.opacity * opacity);
    pen.quads.shape(pen.transform, points);
  }
}

function piecesOf(step: ShapeStep & Paint): Piece[] {
  const { fill, fillAlpha = 1, line, lineWidth = 2, lineAlpha = 1 } = step;
  const way = wayRound(step);
  // Only a line can be open. An open one can still be filled; the flag matters just for its
  // stroke.
  const closed = step.kind !== 'line' || step.closed === true;
  const pieces: Piece[] = [];
  if (fill !== undefined) {
    // The other kinds are convex already and make a single piece; a line may have dents and must
    // be split.
    const parts = step.kind === 'line' ? triangles(way) : [way];
    pieces.push(...parts.map((part) => ({ points: corners(part), color: fill, opacity: fillAlpha })));
  }
  // Comes after the fill, so that the inner half of the stroke lies on top of it.
  if (line !== undefined) {
    pieces.push(...stroke(way, closed, lineWidth).map((points) => ({ points, color: line, opacity: lineAlpha })));
  }
  return pieces;
}

function wayRound(step: ShapeStep): readonly Point[] {
  switch (step.kind) {
    case 'rect':
      return roundBox(step.x, step.y, step.width, step.height, step.radius ?? 0);
    case 'circle':
      return ellipse(step.x, step.y, step.radius, step.radius);
    case 'ellipse':
      return ellipse(step.x, step.y, step.radiusX, step.radiusY);
    case 'line':
      return step.points;
  }
}

/**
 * Runs counterclockwise from the lower left. The radius is limited to half the shorter side: a box
 * of 100 by 40 with a wanted radius of 30 gets 20. Zero or less gives four plain corners.
 */
function roundBox(x: number, y: number, width: number, height: number, wanted: number): Point[] {
  const radius = Math.min(wanted, width / 2, height / 2);
  const right = x + width;
  const top = y + height;
  if (radius <= 0) return [{ x, y }, { x: right, y }, { x: right, y: top }, { x, y: top }]; // biome-ignore format: one line
  return [
    ...arc(x + radius, y + radius, radius, radius, 180, 270),
    ...arc(right - radius, y + radius, radius, radius, 270, 360),
    ...arc(right - radius, top - radius, radius, radius, 0, 90),
    ...arc(x + radius, top - radius, radius, radius, 90, 180),
  ];
}

function ellipse(x: number, y: number, radiusX: number, radiusY: number): Point[] {
  // A full turn ends where it began; without dropping one of the two points, stroke would get a
  // side of practically no length.
  return arc(x, y, radiusX, radiusY, 0, 360).slice(1);
}

function arc(x: number, y: number, radiusX: number, radiusY: number, from: number, to: number): Point[] {
  // Larger arcs get more steps, in proportion to their angle. Radius 100 gives 12 + 3 * 10 = 42
  // for a full circle and 11 for a quarter; the limit of 96 is reached at radius 784.
  const steps = Math.ceil(((to - from) / 360) * Math.min(96, 12 + 3 * Math.sqrt(Math.max(radiusX, radiusY))));
  return Array.from({ length: steps + 1 }, (_, i) => {
    const angle = ((from + ((to - from) * i) / steps) * Math.PI) / 180;
    return { x: x + Math.cos(angle) * radiusX, y: y + Math.sin(angle) * radiusY };
  });
}

function corners(way: readonly Point[]): number[] {
  // Each corner is x, y, two texture coordinates, which a plain shape leaves at 0, and full
  // opacity.
  return way.flatMap(({ x, y }) => [x, y, 0, 0, 1]);
}

/** One piece per segment, mitred at the joints. */
function stroke(way: readonly Point[], closed: boolean, width: number): number[][] {
  const count = way.length;
  // A closed way wraps around. An open one stops at its ends, so an end point is its own neighbour
  // and has a normal on one side only.
  const at = (i: number) => way[closed ? (i + count) % count : Math.max(0, Math.min(count - 1, i))]!;
  // Finds the offset from each point to the edge of the stroke. The two unit normals are added and
  // scaled by the width over their squared length. On a straight stretch with width 4 the sum has
  // length 2, so `reach` is 4 / 4 = 1 and the offset is 2, half the width. At a right angle the
  // squared length is 2, and the offset of 2 along both axes keeps both edges 2 away from the
  // line.
  const sides = way.map((point, i) => {
    const before = normal(at(i - 1), point);
    const after = normal(point, at(i + 1));
    // A missing normal is replaced by the other one, which ends an open line at a right angle. If
    // both are missing, the offset is 0.
    const x = (before?.x ?? after?.x ?? 0) + (after?.x ?? before?.x ?? 0);
    const y = (before?.y ?? after?.y ?? 0) + (after?.y ?? before?.y ?? 0);
    // Limits the length of sharp corners.
    const reach = width / Math.max(x * x + y * y, 0.5);
    return { x: x * reach, y: y * reach };
  });
  const pieces: number[][] = [];
  for (let i = 0; i < (closed ? count : count - 1); i++) {
    const next = (i + 1) % count;
    const [from, to, out, outNext] = [way[i]!, way[next]!, sides[i]!, sides[next]!];
    pieces.push(
      corners([
        { x: from.x - out.x, y: from.y - out.y },
        { x: to.x - outNext.x, y: to.y - outNext.y },
        { x: to.x + outNext.x, y: to.y + outNext.y },
        { x: from.x + out.x, y: from.y + out.y },
      ]),
    );
  }
  return pieces;
}

/**
 * Unit vector to the left of the direction, or undefined for two equal points, which have no
 * direction.
 */
function normal(from: Point, to: Point): Point | undefined {
  const length = Math.hypot(to.x - from.x, to.y - from.y);
  return length > 0 ? { x: (from.y - to.y) / length, y: (to.x - from.x) / length } : undefined;
}
