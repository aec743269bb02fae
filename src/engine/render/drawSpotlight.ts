// Draws darkness with a round hole: rings of flat pieces whose corners differ in opacity.
import type { Node } from '../node';
import type { Spotlight } from '../visuals/effects';
import { clipOf } from './clip';
import type { Pen } from './Pen';

const STEPS = 48;
/** Distance into the soft edge and darkness there, both 0 to 1. */
const RINGS = [
  [0, 0],
  [0.25, 0.15],
  [0.5, 0.5],
  [0.75, 0.85],
  [1, 1],
] as const;

export function drawSpotlight(spot: Spotlight, node: Node, pen: Pen): void {
  const { quads, transform } = pen;
  const { centerX, centerY, radius, soft, strength } = spot;
  const left = -node.anchorX * node.width;
  const bottom = -node.anchorY * node.height;
  const right = left + node.width;
  const top = bottom + node.height;
  const far = Math.hypot(Math.max(right - centerX, centerX - left), Math.max(top - centerY, centerY - bottom));
  const rings: [radius: number, opacity: number][] = RINGS.map(([way, dark]) => [radius + way * soft, dark]);
  // Slightly too large, because the flat sides of the outermost ring must not reach into the box.
  rings.push([Math.max(far, radius + soft) * 1.01, 1]);

  quads.tint(node.color, pen.opacity * strength);
  quads.light(0, 0, pen.grey);
  quads.clips.push(clipOf(node, transform));
  for (let step = 0; step < STEPS; step++) {
    const [x0, y0, x1, y1] = [direction(step), direction(step + 1)].flat() as [number, number, number, number];
    for (let i = 1; i < rings.length; i++) {
      const [inner, light] = rings[i - 1]!;
      const [outer, dark] = rings[i]!;
      quads.shape(
        transform,
        [
          [centerX + x0 * inner, centerY + y0 * inner, 0, 0, light],
          [centerX + x0 * outer, centerY + y0 * outer, 0, 0, dark],
          [centerX + x1 * outer, centerY + y1 * outer, 0, 0, dark],
          [centerX + x1 * inner, centerY + y1 * inner, 0, 0, light],
        ].flat(),
      );
    }
  }
  quads.clips.pop();
}

function direction(step: number): [x: number, y: number] {
  const angle = (step / STEPS) * 2 * Math.PI;
  return [Math.cos(angle), Math.sin(angle)];
}
