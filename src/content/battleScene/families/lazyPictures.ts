// Large pictures that only fights show. They are in `layers`, and drawn when a fight begins, so that they take no
// memory in the village.
import { load } from '../../../engine/bundles';
import type { Node } from '../../../engine/node';
import { Sprite } from '../../../engine/visuals/Sprite';

/** Set of pictures for announcements: ribbons, and the figures on them. */
export const ANNOUNCE = 'announce';

export class LazySprite extends Sprite {
  /** The picture's name in its set. */
  pictureName = '';
}

/**
 * Sets the pictures of all lazy sprites below `root`. It stays invisible until they have loaded, so that no text
 * appears without its ribbon.
 */
export function loadLazyPictures(root: Node, ...sets: string[]): void {
  root.opacity = 0;
  let missing = sets.length;
  for (const set of sets) {
    load(root, 'battleScene', set, 'layers', (_, pictures) => {
      for (const sprite of root.getAllBelow(LazySprite)) {
        const found = pictures?.get(sprite.pictureName);
        if (!found) continue;
        Object.assign(sprite.node, { anchorX: found.anchorX, anchorY: found.anchorY });
        sprite.picture = found;
      }
      if (--missing === 0) root.opacity = 255;
    });
  }
}
