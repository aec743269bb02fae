// The button of a skill: what it costs, its level, and a shade that shrinks like the hand of a clock.
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { kitPicture, sprite, text } from '../../../../ui/kit';
import { clock, hudPicture, place } from '../../families/hud';

export default prefab(() => {
  const root = new Node('ActiveSkill', { width: 124, height: 124 });
  sprite(root, hudPicture('ready'), { name: 'effectNode' }).node.active = false;
  sprite(root, kitPicture('skill/leaf'), { name: 'bgSprite' });
  place(root, 'iconSprite', { y: 3 });
  sprite(root, kitPicture('skill/shade'), { name: 'blackMask', y: 3 });
  clock(root, 'cdProgress', kitPicture('skill/shade'), { y: 3 });
  text(root, 'count', 'lv.1', { name: 'levelLabel', y: 52 });
  const cost = sprite(root, hudPicture('cost'), { x: 42, y: -38 }).node;
  text(cost, 'count', '1', { name: 'costLabel' });
  return root;
});
