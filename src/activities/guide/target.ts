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

/** The target and whatever else takes its taps: for a building or its bubble, the building with all its bubbles. */
export function touchAreasOf(target: Node): Node[] {
  const index = target.pathToRoot.map(({ name }) => /^(?:unit|tips)_(\d+)$/.exec(name)?.[1]).find(Boolean);
  if (!index) return [target];
  const building = findTarget(`unit_${index}/InputArea`) ?? target;
  const bubbles = findTarget(`tips_${index}`)?.children.filter((node) => node.hasListener('TOUCH_START')) ?? [];
  return [target, building, ...bubbles];
}

/** Smallest box around all of these. */
export function boxAround(boxes: readonly Box[]): Box {
  const left = Math.min(...boxes.map(({ x, width }) => x - width / 2));
  const right = Math.max(...boxes.map(({ x, width }) => x + width / 2));
  const low = Math.min(...boxes.map(({ y, height }) => y - height / 2));
  const high = Math.max(...boxes.map(({ y, height }) => y + height / 2));
  return { x: (left + right) / 2, y: (low + high) / 2, width: right - left, height: high - low };
}
