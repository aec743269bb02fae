// The things that the guide points at, as its table names them: "BtnAdventure", "UnitSmallBuildPanel/mainButton", and
// others that do as well after a "|".
import { director } from '../../engine/director';
import type { Node, Point } from '../../engine/node';

/** Its middle and size. */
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

/** Lists keep cells that are not in use. */
function findShown(node: Node, name: string): Node | undefined {
  for (const child of node.children) {
    if (!child.running) continue;
    const found = child.name === name ? child : findShown(child, name);
    if (found) return found;
  }
  return undefined;
}

/** Where a node is seen, in the space of another one. */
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
