// Icons of the hero's buffs, with their stacks, duration or cooldown.
import { type Prefab, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import type { Sprite } from '../../../engine/visuals/Sprite';
import type { BuffIcon } from '../../../fight/hud/BuffIcon';
import { sprite } from '../../../ui/kit';
import { hudPicture, place } from './hud';

/**
 * The callback has to add the icon's own component to the root. Its result isn't used here; the
 * return type only makes callers create one.
 */
export function buffIcon(name: string, finish: (root: Node, iconSprite: Sprite) => BuffIcon): Prefab {
  return prefab(() => {
    const root = new Node(name, { width: 56, height: 56 });
    // The plate comes first, so that the icon lies over it.
    sprite(root, hudPicture('plate'));
    finish(root, place(root, 'iconSprite'));
    return root;
  });
}
