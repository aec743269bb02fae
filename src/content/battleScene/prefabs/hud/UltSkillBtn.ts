// The button of the ultimate skill, the largest: its cooldown runs round the rim.
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { kitPicture, sprite, text } from '../../../../ui/kit';
import { clock, hudPicture, place } from '../../families/hud';

export default prefab(() => {
  const root = new Node('UltSkillBtn', { width: 160, height: 160 });
  sprite(root, hudPicture('ready'), { name: 'effectNode', width: 190, height: 190 }).node.active = false;
  sprite(root, kitPicture('battle/ult'), { name: 'bgSprite' });
  place(root, 'iconSprite', { y: 3 });
  sprite(root, kitPicture('skill/shade'), { name: 'blackMask', width: 100, height: 100 });
  clock(root, 'cdProgress', kitPicture('battle/ult-ring'));
  text(root, 'count', 'lv.1', { name: 'levelLabel', y: 66 });
  const cost = sprite(root, hudPicture('cost'), { x: 54, y: -48 }).node;
  text(cost, 'count', '2', { name: 'costLabel' });
  return root;
});
