// Places an element of the page exactly over a node.
import type { Node } from '../node';
import { screen } from '../screen';

/** Returns the element's size in CSS pixels. */
export function coverNode(
  canvas: HTMLCanvasElement,
  element: HTMLElement,
  at: Node,
): { width: number; height: number } {
  const box = canvas.getBoundingClientRect();
  const unit = box.width / screen.width;
  const low = at.toScreen({ x: -at.anchorX * at.width, y: -at.anchorY * at.height });
  const high = at.toScreen({ x: (1 - at.anchorX) * at.width, y: (1 - at.anchorY) * at.height });
  const width = (high.x - low.x) * unit;
  const height = (high.y - low.y) * unit;
  Object.assign(element.style, {
    position: 'fixed',
    boxSizing: 'border-box',
    left: `${box.left + low.x * unit}px`,
    top: `${box.top + (screen.height - high.y) * unit}px`,
    width: `${width}px`,
    height: `${height}px`,
  });
  return { width, height };
}
