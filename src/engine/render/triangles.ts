// Splits a polygon, which may be concave, into triangles.
import type { Point } from '../node';

export function triangles(shape: readonly Point[]): Point[][] {
  const rest = [...shape];
  if (area(rest) < 0) rest.reverse();
  const found: Point[][] = [];
  let at = 0;
  let tried = 0;
  // Cuts off corners that contain no other point. A shape that crosses itself ends early.
  while (rest.length > 3 && tried <= rest.length) {
    const i = at % rest.length;
    const corner = [rest[(i + rest.length - 1) % rest.length]!, rest[i]!, rest[(i + 1) % rest.length]!];
    if (area(corner) > 0 && !rest.some((point) => !corner.includes(point) && holds(corner, point))) {
      found.push(corner);
      rest.splice(i, 1);
      tried = 0;
    } else {
      at++;
      tried++;
    }
  }
  found.push(rest);
  return found;
}

function area(shape: readonly Point[]): number {
  let sum = 0;
  shape.forEach(({ x, y }, i) => {
    const next = shape[(i + 1) % shape.length]!;
    sum += x * next.y - next.x * y;
  });
  return sum;
}

function holds([a, b, c]: readonly Point[], point: Point): boolean {
  return area([a!, b!, point]) >= 0 && area([b!, c!, point]) >= 0 && area([c!, a!, point]) >= 0;
}
