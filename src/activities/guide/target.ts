// Finds the targets of guide steps by the names of their nodes: "BtnAdventure", "UnitSmallBuildPanel/mainButton". "|"
// separates alternatives.
import { director } from '../../engine/director';
import type { Node, Point } from '../../engine/node';

/** `x` and `y` are the middle. */
export interface Box extends Point {
  width: number;
  height: number;
}

export function findTarget(names: string): Node | undefined {
  for (const path of names.split('|')) {
    const found = path
      .split('/')
      .reduce<Node | undefined>((node, name) => node && findShown(node, name), director.root);
    if (found) return found;
  }
  return undefined;
}

/** Skips hidden nodes, because lists keep unused cells. */
function findShown(node: Node, name: string): Node | undefined {
  for (const child of node.children) {
    if (!child.running) continue;
    const found = child.name === name ? child : findShown(child, name);
    if (found) return found;
  }
  return undefined;
}

/** Bounding box of a node in the coordinates of `space`. */
export function boxOf(node: Node, space: Node): Box {
  const { width, height, anchorX, anchorY } = node;
  const low = space.fromScreen(node.toScreen({ x: -anchorX * width, y: -anchorY * height }));
  const high = space.fromScreen(node.toScreen({ x: (1 - anchorX) * width, y: (1 - anchorY) * height }));
  return {
    x: (low.x + high.x) / 2,
    y: (low.y + high.y) / 2,
    width: Math.abs(high.x - low.x),
    height: Math.abs(high.y - low.y),
  };
}
