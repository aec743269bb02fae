// Lower and upper edge of a figure in its current pose, in the node's space.
import { bundlePictures } from '../bundles';
import type { Figure } from '../visuals/Figure';
import { PART } from './pose';
import { ALPHA, PICTURE } from './tracks';

/** Ignores the shadow. */
export function heightOf({ player, bundle }: Figure): { bottom: number; top: number } {
  const known = bundlePictures(bundle);
  let bottom = Number.POSITIVE_INFINITY;
  let top = Number.NEGATIVE_INFINITY;
  // Without a player or pictures, as when no part counts, bottom stays above top: Infinity and
  // -Infinity.
  if (!player || !known) return { bottom, top };
  const { parts, pictures, solid } = player.look();
  for (let at = 0, part = 0; at < parts.length; at += PART, part++) {
    const picture = known.get(pictures[parts[at + PICTURE]!]!);
    if (!picture || !solid[part] || parts[at + ALPHA]! <= 0) continue;
    const { width, height, anchorX, anchorY } = picture;
    const byWidth = parts[at + 1]! * width;
    const byHeight = parts[at + 3]! * height;
    // Height of the picture's origin corner; the other corners add `byWidth`, `byHeight` or both.
    // Turned by 90 degrees at y 25, a 10 × 4 picture with anchors 0.5 gives 25 - 5 = 20, so it
    // reaches from 20 to 30.
    const corner = parts[at + 5]! - anchorX * byWidth - anchorY * byHeight;
    bottom = Math.min(bottom, corner + Math.min(0, byWidth) + Math.min(0, byHeight));
    top = Math.max(top, corner + Math.max(0, byWidth) + Math.max(0, byHeight));
  }
  return { bottom, top };
}
