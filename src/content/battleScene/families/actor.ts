// Nodes of effects, magic units, barriers and triggers: `root` at the feet, `rootNode` for the scale, and `spriteNode`,
// which is mirrored, faded and animated.
import type { Clip } from '../../../engine/clip';
import { Node } from '../../../engine/node';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { build, type Parts } from './parts';

export interface Actor {
  root: Node;
  rootNode: Node;
  spriteNode: Node;
  animation: ClipPlayer;
}

/** The tracks of the parts are added to the first clip. Further clips have tracks by path. */
export function actor(name: string, parts: Parts, clips: Readonly<Record<string, Clip>>): Actor {
  const root = new Node(name);
  const rootNode = new Node('rootNode');
  const spriteNode = new Node('spriteNode');
  root.attach(rootNode);
  rootNode.attach(spriteNode);
  const tracks = build(spriteNode, parts);
  const [first, ...others] = Object.entries(clips);
  const all = first ? [[first[0], { ...first[1], tracks: { ...tracks, ...first[1].tracks } }] as const, ...others] : [];
  const animation = spriteNode.add(ClipPlayer, { clips: Object.fromEntries(all) });
  return { root, rootNode, spriteNode, animation };
}
