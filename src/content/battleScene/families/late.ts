// Large pictures that only fights show. They lie in `layers` and are drawn on the device when a fight begins, so that they
// weigh on nobody at home.
import { load } from '../../../engine/bundles';
import type { Node } from '../../../engine/node';
import { Sprite } from '../../../engine/visuals/Sprite';

/** What goes across the screen: ribbons, and who belongs to them. */
export const ANNOUNCE = 'announce';

export class LateSprite extends Sprite {
  /** The picture's name in its set. */
  late = '';
}

/** Gives all below `root` their pictures. It is not seen before they have come: no letters without their ribbon. */
export function dress(root: Node, ...sets: string[]): void {
  root.opacity = 0;
  let missing = sets.length;
  for (const set of sets) {
    load(root, 'battleScene', set, 'layers', (_, pictures) => {
      for (const sprite of root.getAllBelow(LateSprite)) {
        const found = pictures?.get(sprite.late);
        if (!found) continue;
        Object.assign(sprite.node, { anchorX: found.anchorX, anchorY: found.anchorY });
        sprite.picture = found;
      }
      if (--missing === 0) root.opacity = 255;
    });
  }
}
