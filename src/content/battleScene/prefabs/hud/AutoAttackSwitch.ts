import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { sprite, text } from '../../../../ui/kit';
import { hudPicture } from '../../families/hud';

export default prefab(() => {
  const root = new Node('AutoAttackSwitch', { width: 168, height: 88 });
  sprite(root, hudPicture('auto-off'), { name: 'bgSprite' });
  text(root, 'wallet', '自动攻击', { name: 'titleNode', size: 26, y: 2 });
  return root;
});
