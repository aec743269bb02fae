import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { EnemyBuffShowItem } from '../../../../fight/hud/EnemyBuffShowItem';
import { sprite, text } from '../../../../ui/kit';
import { hudPicture, place } from '../../families/hud';

export default prefab(() => {
  const root = new Node('EnemyBuffShowItem', { width: 158, height: 44 });
  sprite(root, hudPicture('count'), { width: root.width, height: root.height });
  const iconSprite = place(root, 'iconSprite', { x: -54 });
  const nameLabel = text(root, 'count', '', { name: 'nameLabel', x: 20, width: 100, height: 36, size: 24 });
  root.add(EnemyBuffShowItem, { iconSprite, nameLabel });
  return root;
});
