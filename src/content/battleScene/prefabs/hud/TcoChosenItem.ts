/*
 * Builds a 54 by 60 node with a background, a picture and a level label below the centre, and
 * hands all three to the TcoChosenItem component.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { TcoChosenItem } from '../../../../fight/hud/TcoChosenItem';
import { text } from '../../../../ui/kit';
import { place } from '../../families/hud';

export default prefab(() => {
  const root = new Node('TcoChosenItem', { width: 54, height: 60 });
  root.add(TcoChosenItem, {
    iconBg: place(root, 'iconBg'),
    iconSprite: place(root, 'iconSprite', { y: 3 }),
    levelLabel: text(root, 'count', 'Lv.1', { name: 'levelLabel', size: 19, y: -27 }),
  });
  return root;
});
