// A strength that the hero carries now, with how many of it, how long still, or how soon it works again.
import { type Prefab, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { sprite, text } from '../../../ui/kit';
import { clock, hudPicture, place } from './hud';

export interface BuffIconLook {
  name: string;
  label?: string;
  progress?: string;
}

export function buffIcon({ name, label, progress }: BuffIconLook): Prefab {
  return prefab(() => {
    const root = new Node(name, { width: 56, height: 56 });
    sprite(root, hudPicture('plate'));
    place(root, 'iconSprite');
    if (progress) clock(root, progress, hudPicture('plate-shade'));
    if (label) text(root, 'count', '', { name: label, size: 20, x: 14, y: -20 });
    return root;
  });
}
