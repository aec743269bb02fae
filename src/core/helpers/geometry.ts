// Directions, distances and intersection tests. Angles are in degrees, counter-clockwise from the right.
import type { Point } from '../../engine/node';

export interface Velocity {
  velocityX: number;
  velocityY: number;
}

export interface Circle {
  position: Point;
  radius: number;
}

/** `x` and `y` are the lower left corner. */
export interface Rect extends Point {
  xMax: number;
  yMax: number;
}

export type Line = readonly [from: Point, to: Point];
export type Polygon = readonly Point[];

const DEGREES = 180 / Math.PI;
const ORIGIN: Point = { x: 0, y: 0 };

/**
 * If the limits are the wrong way round, `least` wins.
 */
export function clamp(value: number, least: number, most: number): number {
  return Math.max(Math.min(value, most), least);
}

export function isInteger(value: unknown): boolean {
  return Number.isInteger(value);
}

export function calcRadian(from: Point, to: Point): number {
  const x = to.x - from.x;
  const y = to.y - from.y;
  // Settles the cases on the horizontal: equal points give 0, and a point to the left gives π,
  // where `atan2` would return -π for a y of -0.
  if (y === 0) return x >= 0 ? 0 : Math.PI;
  return Math.atan2(y, x);
}

export function calcAngle(from: Point, to: Point): number {
  return calcRadian(from, to) * DEGREES;
}

export function getRadianByAngle(angle: number): number {
  return angle / DEGREES;
}

export function getVelocityByRadian(radian: number, speed: number): Velocity {
  return { velocityX: speed * Math.cos(radian), velocityY: speed * Math.sin(radian) };
}

export function getVelocityByAngle(angle: number, speed: number): Velocity {
  return getVelocityByRadian(getRadianByAngle(angle), speed);
}

export function getVelocityByPosition(speed: number, from: Point, to: Point): Velocity {
  return getVelocityByRadian(calcRadian(from, to), speed);
}

/**
 * Only the direction counts, not its length: (3, 4) at speed 10 gives about (6, 8). A zero
 * direction has the angle 0 and so moves to the right at full speed.
 */
export function getVelocityByDir(speed: number, direction: Point): Velocity {
  return getVelocityByPosition(speed, ORIGIN, direction);
}

export function getRightDir(): Point {
  return { x: 1, y: 0 };
}

export function getLeftDir(): Point {
  return { x: -1, y: 0 };
}

export function getDistancePow(a: Point, b: Point = ORIGIN): number {
  return (a.x - b.x) ** 2 + (a.y - b.y) ** 2;
}

export function getDistance(a: Point, b: Point = ORIGIN): number {
  return Math.sqrt(getDistancePow(a, b));
}

/**
 * Compares squares to avoid the root, which loses the sign of `range`; it must not be negative.
 */
export function isInRange(a: Point, b: Point, range: number): boolean {
  return getDistancePow(a, b) <= range * range;
}

/** True on the border. */
export function intersectPointCircle(point: Point, { position, radius }: Circle): boolean {
  return isInRange(point, position, radius);
}

/** False when the circles only touch. */
export function intersectCircleCircle(a: Circle, b: Circle): boolean {
  return getDistancePow(a.position, b.position) < (a.radius + b.radius) ** 2;
}

/** True on the border. */
export function intersectPointPolygon(point: Point, polygon: Polygon): boolean {
  let inside = false;
  // `j` trails `i` by one corner and starts at the last, so the closing edge is included.
  for (let i = 0, j = polygon.length - 1; i < polygon.length; j = i++) {
    const a = polygon[i]!;
    const b = polygon[j]!;
    if (distancePowToLine(point, a, b, true) === 0) return true;
    // Treating one end as inclusive counts a corner at the height of the point once, not twice,
    // and skips horizontal edges, which would divide by 0 in the next line.
    const crosses = a.y > point.y !== b.y > point.y;
    // Counts the edges to the right of the point; an odd number means inside. For (0.9, 1) and the
    // triangle (0, 0), (2, 2), (4, 0) they lie at x = 1 and x = 3, so it is outside.
    if (crosses && point.x < ((b.x - a.x) * (point.y - a.y)) / (b.y - a.y) + a.x) inside = !inside;
  }
  return inside;
}

export function intersectPointRect({ x, y }: Point, rect: Rect): boolean {
  return x >= rect.x && x <= rect.xMax && y >= rect.y && y <= rect.yMax;
}

export function intersectPolygonCircle(polygon: Polygon, { position, radius }: Circle): boolean {
  const near = (a: Point, i: number) =>
    distancePowToLine(position, a, polygon[(i + 1) % polygon.length]!, true) < radius * radius;
  // The first test is needed for a small circle deep inside the polygon, whose edges are all
  // further away than the radius.
  return intersectPointPolygon(position, polygon) || polygon.some(near);
}

export function intersectRectCircle(rect: Rect, circle: Circle): boolean {
  return intersectPolygonCircle(cornersOf(rect), circle);
}

export function intersectPolygonPolygon(a: Polygon, b: Polygon): boolean {
  const crosses = (from: Point, i: number) => intersectLinePolygon([from, a[(i + 1) % a.length]!], b);
  // The edges of `a` also find an `a` that lies inside `b`. What remains is `b` inside `a`; no
  // edges meet then, so one corner of `b` is enough.
  return a.some(crosses) || intersectPointPolygon(b[0]!, a);
}

/** `isSegment`: the line ends at its two points. Otherwise it is infinite. */
export function intersectLineCircle([a, b]: Line, { position, radius }: Circle, isSegment = false): boolean {
  return distancePowToLine(position, a, b, isSegment) <= radius * radius;
}

export function intersectLineRect(line: Line, rect: Rect): boolean {
  return intersectLinePolygon(line, cornersOf(rect));
}

/** Also true for a segment inside the polygon. */
export function intersectLinePolygon([a, b]: Line, polygon: Polygon): boolean {
  const crossed = (from: Point, i: number) => segmentsMeet(a, b, from, polygon[(i + 1) % polygon.length]!);
  // A segment that crosses no edge is wholly inside or wholly outside, so testing one end decides
  // it.
  return polygon.some(crossed) || intersectPointPolygon(a, polygon);
}

/**
 * The corners go round the rectangle in order, because neighbours in the list are joined as edges.
 */
export function cornersOf({ x, y, xMax, yMax }: Rect): Polygon {
  return [
    { x, y },
    { x, y: yMax },
    { x: xMax, y: yMax },
    { x: xMax, y },
  ];
}

function distancePowToLine(point: Point, a: Point, b: Point, isSegment: boolean): number {
  const length = getDistancePow(a, b);
  if (length === 0) return getDistancePow(point, a);
  // Position of the nearest point along the line, 0 at `a` and 1 at `b`. For the point (0, 0) and
  // a line from (6, 0) to (9, 0) it is -18 / 9 = -2, which leads back to the origin; a segment is
  // held at 0, so its nearest point is (6, 0).
  let along = ((point.x - a.x) * (b.x - a.x) + (point.y - a.y) * (b.y - a.y)) / length;
  if (isSegment) along = clamp(along, 0, 1);
  return getDistancePow(point, { x: a.x + (b.x - a.x) * along, y: a.y + (b.y - a.y) * along });
}

/** Positive when c lies to the left of the line from a to b. */
function side(a: Point, b: Point, c: Point): number {
  return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
}

function segmentsMeet(a: Point, b: Point, c: Point, d: Point): boolean {
  // True if r and s lie strictly on the same side of the line through p and q. A point on the line
  // gives 0, so segments that only touch still meet.
  const apart = (p: Point, q: Point, r: Point, s: Point) => side(p, q, r) * side(p, q, s) > 0;
  if (apart(a, b, c, d) || apart(c, d, a, b)) return false;
  // Segments on the same line intersect only if their bounding boxes do.
  return (
    Math.max(a.x, b.x) >= Math.min(c.x, d.x) &&
    Math.max(c.x, d.x) >= Math.min(a.x, b.x) &&
    Math.max(a.y, b.y) >= Math.min(c.y, d.y) &&
    Math.max(c.y, d.y) >= Math.min(a.y, b.y)
  );
}
