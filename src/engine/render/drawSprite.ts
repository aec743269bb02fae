// Draws a picture in its node's box: stretched, with fixed corners, tiled, or partly filled.
import type { Node } from '../node';
import type { Picture } from '../pictures';
import type { Sprite } from '../visuals/Sprite';
import { POINT } from './clip';
import type { Pen } from './Pen';
import type { TextureRegion } from './Texture';

export function drawSprite(sprite: Sprite, node: Node, pen: Pen): void {
  const { picture } = sprite;
  if (!picture) return;
  const { quads, transform } = pen;
  const region = pen.sheets.region(picture);
  const { width, height } = node;
  const left = -node.anchorX * width;
  const bottom = -node.anchorY * height;
  // One test for the whole box saves going through all parts or tiles of a picture that can't be
  // seen.
  if (sprite.mode !== 'simple' && quads.hides(transform, left, left + width, bottom, bottom + height)) return;
  quads.tint(node.color, pen.opacity, sprite.add);
  // A grey sprite is fully grey, whatever the pen says.
  quads.light(0, 0, sprite.grey ? 1 : pen.grey);
  switch (sprite.mode) {
    case 'simple':
      quads.part(transform, region, left, left + width, bottom, bottom + height, 0, 1, 0, 1);
      break;
    case 'sliced':
      drawSliced(pen, region, picture, left, bottom, width, height);
      break;
    case 'tiled':
      drawTiled(pen, region, picture, left, bottom, width, height);
      break;
    case 'filled':
      drawFilled(pen, region, sprite, left, bottom, width, height);
  }
}

function drawSliced(
  { quads, transform }: Pen,
  region: TextureRegion,
  picture: Picture,
  left: number,
  bottom: number,
  width: number,
  height: number,
): void {
  // Order is left, top, right, bottom, in pixels of the picture. Without a slice all are 0, and
  // only the middle part remains, stretched over the box.
  const [l, t, r, b] = picture.slice ?? [0, 0, 0, 0];
  // Corners shrink in a box that is smaller than they are.
  const narrow = Math.min(1, width / (l + r || 1));
  // With borders of 20 + 20 in a height of 30, the factor is 0.75 and each border gets 15. Without
  // borders, the 1 avoids dividing by zero.
  const low = Math.min(1, height / (t + b || 1));
  const xs = [left, left + l * narrow, left + width - r * narrow, left + width];
  const ys = [bottom, bottom + b * low, bottom + height - t * low, bottom + height];
  const us = [0, l / picture.width, 1 - r / picture.width, 1];
  // Measured on the whole picture, so shrunken corners still show their full content. Rows count
  // from the bottom, hence `b` first.
  const vs = [0, b / picture.height, 1 - t / picture.height, 1];
  for (let row = 0; row < 3; row++) {
    // Borders that fill the box leave no middle row.
    if (ys[row + 1]! <= ys[row]!) continue;
    for (let column = 0; column < 3; column++) {
      if (xs[column + 1]! <= xs[column]!) continue;
      const [u0, u1] = [us[column]!, us[column + 1]!];
      quads.part(
        transform,
        region,
        xs[column]!,
        xs[column + 1]!,
        ys[row]!,
        ys[row + 1]!,
        u0,
        u1,
        vs[row]!,
        vs[row + 1]!,
      );
    }
  }
}

/** Tiles start at the lower left; the last ones are cut off. */
function drawTiled(
  { quads, transform }: Pen,
  region: TextureRegion,
  picture: Picture,
  left: number,
  bottom: number,
  width: number,
  height: number,
): void {
  for (let y = 0; y < height; y += picture.height) {
    // Share of the tile that fits. A height of 250 with a picture of 100 gives tiles at 0, 100 and
    // 200, the last with 0.5.
    const high = Math.min(1, (height - y) / picture.height);
    for (let x = 0; x < width; x += picture.width) {
      const wide = Math.min(1, (width - x) / picture.width);
      const x0 = left + x;
      const y0 = bottom + y;
      quads.part(transform, region, x0, x0 + wide * picture.width, y0, y0 + high * picture.height, 0, wide, 0, high);
    }
  }
}

function drawFilled(
  { quads, transform }: Pen,
  region: TextureRegion,
  { fill, filled }: Sprite,
  left: number,
  bottom: number,
  width: number,
  height: number,
): void {
  const share = Math.max(0, Math.min(1, filled));
  if (share === 0) return;
  if (fill === 'clock') {
    // The points are shares of the box from 0 to 1 and serve for both position and texture, so the
    // picture is uncovered and not distorted.
    const points = clockHand(share).flatMap(([x, y]) => [
      left + x * width,
      bottom + y * height,
      region.u0 + (region.u1 - region.u0) * x,
      region.vBottom + (region.vTop - region.vBottom) * y,
      1,
    ]);
    // One triangle for each step along the edge, because more than half a circle is not convex.
    for (let i = POINT; i + POINT < points.length; i += POINT) {
      // Joins the centre with two neighbouring edge points. A share of 0.5 has five points and
      // makes three triangles.
      quads.shape(transform, [...points.slice(0, POINT), ...points.slice(i, i + 2 * POINT)], region.texture);
    }
    return;
  }
  // `fill` names the side where the filled part sits: 'right' with a share of 0.3 shows x from 0.7
  // to 1.
  const x0 = fill === 'right' ? 1 - share : 0;
  const x1 = fill === 'left' ? share : 1;
  const y0 = fill === 'top' ? 1 - share : 0;
  const y1 = fill === 'bottom' ? share : 1;
  const box = [left + x0 * width, left + x1 * width, bottom + y0 * height, bottom + y1 * height] as const;
  quads.part(transform, region, ...box, x0, x1, y0, y1);
}

/**
 * Share at which the hand passes a corner of the square, then the x and y of that corner.
 */
const CORNERS = [
  [0.125, 1, 1],
  [0.375, 1, 0],
  [0.625, 0, 0],
  [0.875, 0, 1],
] as const;

/** The centre, then points along the edge of a square, clockwise from the top. */
function clockHand(share: number): [x: number, y: number][] {
  const way: [number, number][] = [
    [0.5, 0.5],
    [0.5, 1],
  ];
  // A corner reached exactly is left out, because the hand's own end point lies there.
  for (const [at, x, y] of CORNERS) if (at < share) way.push([x, y]);
  const angle = share * 2 * Math.PI;
  // Stretches the direction until its larger part is 0.5, which puts the end on the square's edge.
  // A share of 0.25 gives (1, 0.5), and 0.125 the corner (1, 1).
  const reach = 0.5 / Math.max(Math.abs(Math.sin(angle)), Math.abs(Math.cos(angle)));
  way.push([0.5 + Math.sin(angle) * reach, 0.5 + Math.cos(angle) * reach]);
  return way;
}
