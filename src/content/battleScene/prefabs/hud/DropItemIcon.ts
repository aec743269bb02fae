/*
 * Builds a small loot icon from three pictures and a quantity below them, and hands all four to
 * the component.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { DropItemIcon } from '../../../../fight/hud/DropItemIcon';
import { text } from '../../../../ui/kit';
import { place } from '../../families/hud';

export default prefab(() => {
  const root = new Node('DropItemIcon', { width: 52, height: 52 });
  // This place and the next two get a name but no picture; what they show is left to the
  // component.
  const iconSprite = place(root, 'iconSprite');
  const iconFrameSprite = place(root, 'iconFrameSprite');
  const iconFrameIconSprite = place(root, 'iconFrameIconSprite');
  const quantityLabel = text(root, 'count', '0', { name: 'quantityLabel', size: 22, y: -28 });
  root.add(DropItemIcon, { iconSprite, iconFrameSprite, iconFrameIconSprite, quantityLabel });
  return root;
});
