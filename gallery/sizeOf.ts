// Measures figures and nodes, so that small and large ones can be shown at the same size.
import { bundlePictures } from '../src/engine/bundles';
import type { FigureData } from '../src/engine/figure/FigureData';
import { FigurePlayer } from '../src/engine/figure/FigurePlayer';
import { PART } from '../src/engine/figure/pose';
import { ALPHA, PICTURE } from '../src/engine/figure/tracks';
import type { Node } from '../src/engine/node';

export interface Size {
  /** Middle of the box, from the figure's origin. */
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Size of a figure at rest. */
export function sizeOf(data: FigureData): Size {
  const { parts, pictures } = new FigurePlayer(data).look();
  const xs: number[] = [];
  const ys: number[] = [];
  for (let at = 0; at < parts.length; at += PART) {
    const picture = bundlePictures('character')?.get(pictures[parts[at + PICTURE]!] ?? '');
    if (!picture || parts[at + ALPHA]! <= 0) continue;
    const [a, b, c, d, x, y] = parts.subarray(at, at + 6) as unknown as [
      number,
      number,
      number,
      number,
      number,
      number,
    ];
    for (const right of [-picture.anchorX, 1 - picture.anchorX]) {
      for (const up of [-picture.anchorY, 1 - picture.anchorY]) {
        const [px, py] = [right * picture.width, up * picture.height];
        xs.push(a * px + c * py + x);
        ys.push(b * px + d * py + y);
      }
    }
  }
  return around(xs, ys);
}

/** Size of a node with everything below it. A scale of 0, with which many effects begin, counts as 1. */
export function spreadOf(root: Node): Size {
  const xs: number[] = [];
  const ys: number[] = [];
  const measure = (node: Node, x: number, y: number, scaleX: number, scaleY: number) => {
    if (node.visual) {
      for (const side of [-node.anchorX, 1 - node.anchorX]) xs.push(x + side * node.width * scaleX);
      for (const side of [-node.anchorY, 1 - node.anchorY]) ys.push(y + side * node.height * scaleY);
    }
    for (const child of node.children) {
      if (!child.active) continue;
      const place = [x + child.x * scaleX, y + child.y * scaleY] as const;
      measure(child, ...place, scaleX * (child.scaleX || 1), scaleY * (child.scaleY || 1));
    }
  };
  measure(root, 0, 0, 1, 1);
  return around(xs, ys);
}

function around(xs: number[], ys: number[]): Size {
  if (xs.length === 0) return { x: 0, y: 0, width: 200, height: 200 };
  const [left, right, low, high] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)];
  return { x: (left + right) / 2, y: (low + high) / 2, width: right - left, height: high - low };
}
