// Position of a new node: distances from the edges of its parent, or `x` and `y` from the parent's origin.
import type { Node } from '../../engine/node';

export interface Place {
  name?: string;
  x?: number;
  y?: number;
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
}

/** Attaches the child and keeps it at the size of its parent. */
export function cover<N extends Node>(parent: Node, child: N): N {
  const follow = () => child.setSize(parent.width, parent.height);
  parent.on('SIZE_CHANGED', follow, child);
  follow();
  return parent.attach(child);
}

/** Attaches the child at the given place, by default at the parent's origin. Rows and columns place it themselves. */
export function put<N extends Node>(parent: Node, child: N, at: Place = {}): N {
  if (at.name) child.name = at.name;
  parent.attach(child);
  const width = child.width * child.scaleX;
  const height = child.height * child.scaleY;
  if (at.left !== undefined) child.x = -parent.width * parent.anchorX + at.left + width * child.anchorX;
  else if (at.right !== undefined) {
    child.x = parent.width * (1 - parent.anchorX) - at.right - width * (1 - child.anchorX);
  } else child.x = at.x ?? 0;
  if (at.top !== undefined) child.y = parent.height * (1 - parent.anchorY) - at.top - height * (1 - child.anchorY);
  else if (at.bottom !== undefined) child.y = -parent.height * parent.anchorY + at.bottom + height * child.anchorY;
  else child.y = at.y ?? 0;
  return child;
}
