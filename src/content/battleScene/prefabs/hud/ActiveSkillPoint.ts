// Skill points, and how near the next one is.
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { bar, kitPicture, sprite, text } from '../../../../ui/kit';
import { hudPicture } from '../../families/hud';

export default prefab(() => {
  const root = new Node('ActiveSkillPoint', { width: 250, height: 76 });
  sprite(root, hudPicture('ready'), { name: 'lightNode', x: -92, width: 108, height: 108 }).node.active = false;
  bar(root, { name: 'energyProgress', fill: 'sky', width: 190, x: 22, y: -10 });
  const point = sprite(root, kitPicture('battle/boss-layers'), { x: -92 }).node;
  text(point, 'hit', '0', { name: 'pointLabel', size: 34 });
  text(root, 'count', '技能点', { x: 6, y: 22 });
  text(root, 'count', '满', { name: 'fullNode', color: 0xffe066, size: 26, x: 92, y: 22 }).node.active = false;
  return root;
});
