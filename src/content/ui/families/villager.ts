import { loadBundle, picture } from '../../../engine/bundles';
import type { Node } from '../../../engine/node';
import { sprite } from '../../../ui/kit';

/** One of the folk in working clothes; loads its picture from the village's bundle. */
export function villager(parent: Node, name: string, at: { x: number; y: number; scale: number }): Node {
  const made = sprite(parent);
  const show = () => {
    const shown = picture('mainScene', `folk/${name}`);
    if (!shown) return;
    const { width, height, anchorX, anchorY } = shown;
    made.picture = shown;
    Object.assign(made.node, { width, height, anchorX, anchorY });
  };
  loadBundle('mainScene', (error) => !error && show(), made);
  return Object.assign(made.node, at);
}
