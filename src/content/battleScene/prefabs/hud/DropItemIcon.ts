// An item that has dropped in this run, and how many.
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { text } from '../../../../ui/kit';
import { place } from '../../families/hud';

export default prefab(() => {
  const root = new Node('DropItemIcon', { width: 64, height: 64 });
  place(root, 'iconSprite');
  place(place(root, 'iconFrameSprite').node, 'iconFrameIconSprite');
  text(root, 'count', '0', { name: 'quantityLabel', y: -26 });
  return root;
});
