// Bubble over a building, anchored at its tail.
import { UnitInputArea } from '../../../base/scene/view/UnitInputArea';
import { picture } from '../../../engine/bundles';
import type { Clip } from '../../../engine/clip';
import { Node } from '../../../engine/node';
import { Sprite } from '../../../engine/visuals/Sprite';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { put } from '../../../ui/kit';

export interface Bubble {
  root: Node;
  anim: ClipPlayer;
}

export function bubble(name: string, look: string, clips: Readonly<Record<string, Clip>>, press: () => void): Bubble {
  // A little larger than the picture, so that a thumb hits it.
  const root = new Node(name, { width: 110, height: 125, anchorY: 0 });
  standing(root, 'shown', `tip/${look}`);
  root.add(UnitInputArea, { press });
  return { root, anim: root.add(ClipPlayer, { clips, playOnLoad: true }) };
}

/** Picture anchored at its own origin, usually its foot. */
export function standing(parent: Node, name: string, path: string): Node {
  const shown = picture('mainScene', path);
  const node = new Node(name);
  node.add(Sprite, { picture: shown });
  Object.assign(node, { anchorX: shown?.anchorX ?? 0.5, anchorY: shown?.anchorY ?? 0 });
  return put(parent, node);
}
