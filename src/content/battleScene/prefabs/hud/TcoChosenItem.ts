// One of the upgrades that the hero has picked in this run.
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { text } from '../../../../ui/kit';
import { place } from '../../families/hud';

export default prefab(() => {
  const root = new Node('TcoChosenItem', { width: 60, height: 60 });
  place(root, 'iconBg');
  place(root, 'iconSprite');
  text(root, 'count', 'Lv.1', { name: 'levelLabel', size: 18, y: -26 });
  return root;
});
