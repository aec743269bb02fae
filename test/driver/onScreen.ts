/*
 * Finds where on the screen the middle of a node lies, whatever its anchor, and whether a point is
 * within the screen, edges included.
 */
import type { Node, Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';

/** Middle of a node in screen coordinates. */
export function middleOf(node: Node): Point {
  const { width, height, anchorX, anchorY } = node;
  return node.toScreen({ x: (0.5 - anchorX) * width, y: (0.5 - anchorY) * height });
}

export const isOnScreen = ({ x, y }: Point): boolean => x >= 0 && x <= screen.width && y >= 0 && y <= screen.height;
