// Icon and name of another game that the platform promotes.
import type { Node } from '../../../engine/node';
import { MsdkAdIcon } from '../../../platform/promotion/MsdkAdIcon';
import { kitPicture, pressable, sprite, text } from '../../../ui/kit';

/**
 * Turns a node that the caller already has into a card with picture, name and press action, and
 * returns the same node. The picture spans y from -34 to 70, which leaves the lower part to the
 * name at -56.
 */
const SIZE = { width: 130, height: 160 };
const PICTURE = { width: 104, height: 104 };

export function gameIcon(node: Node): Node {
  node.setSize(SIZE.width, SIZE.height);
  sprite(node, kitPicture('card'), { ...SIZE });
  const iconSprite = sprite(node, undefined, { ...PICTURE, y: 18 });
  const nameLabel = text(node, 'note', '', { y: -56, size: 22 });
  const logic = node.add(MsdkAdIcon, { iconSprite, nameLabel });
  pressable(node, () => logic.onClick());
  return node;
}
