/*
 * Builds the display of the skill points: a number on a round plate, an energy bar beside it, and
 * a light and a "full" text for the component to control. The component gets the changing pieces
 * by reference.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { ActiveSkillPoint } from '../../../../fight/hud/ActiveSkillPoint';
import { bar, kitPicture, sprite, text } from '../../../../ui/kit';
import { hudPicture } from '../../families/hud';

export default prefab(() => {
  const root = new Node('ActiveSkillPoint', { width: 250, height: 76 });
  const lightNode = sprite(root, hudPicture('ready'), { name: 'lightNode', x: -93, width: 116, height: 116 }).node;
  const energy = bar(root, { name: 'energyProgress', fill: 'sky', width: 232, x: 5 });
  // Stands at the same x of -93 as the light, so the two share a centre. The number is a child of
  // the plate and moves with it.
  const point = sprite(root, kitPicture('battle/boss-layers'), { x: -93 }).node;
  root.add(ActiveSkillPoint, {
    lightNode,
    energyProgress: energy.bar,
    pointLabel: text(point, 'hit', '0', { name: 'pointLabel', size: 36 }),
    fullNode: text(root, 'count', '满', { name: 'fullNode', color: 0xffe066, size: 26, x: 96 }).node,
  });
  // Fixed caption; no reference to it goes to the component.
  text(root, 'count', '技能点', { size: 24, x: 31 });
  return root;
});
