// Shared parts of all skill buttons, which differ in size and in how they show the cooldown.
import type { Node, Point } from '../../../engine/node';
import type { Picture } from '../../../engine/pictures';
import { kitPicture, pressable, sprite, text } from '../../../ui/kit';
import { clock, hudPicture, place } from './hud';

interface SkillButtonLook {
  /** Width of the glow. */
  ready: number;
  back: Picture | undefined;
  /** Width of the shade for missing points. */
  shade: number;
  cooling: Picture | undefined;
  cost: Point;
  /** Height of the level above the centre. */
  level: number;
}

export function skillButton(root: Node, { ready, back, shade, cooling, cost, level }: SkillButtonLook) {
  const effectNode = sprite(root, hudPicture('ready'), { name: 'effectNode', width: ready, height: ready }).node;
  effectNode.active = false;
  const bgSprite = sprite(root, back, { name: 'bgSprite' });
  const iconSprite = place(root, 'iconSprite', { y: 3 });
  const mask = sprite(root, kitPicture('skill/shade'), { name: 'blackMask', y: 3, width: shade, height: shade });
  const cdProgress = clock(root, 'cdProgress', cooling, { y: cooling === kitPicture('skill/shade') ? 3 : 0 });
  const levelLabel = text(root, 'count', 'lv.1', { name: 'levelLabel', size: 22, y: level });
  const costLabel = text(sprite(root, hudPicture('cost'), cost).node, 'count', '', { name: 'costLabel', size: 26 });
  const button = pressable(root, () => {});
  // `ActiveSkill` plays the sound, because it knows whether the skill was cast.
  button.sound = '';
  return { effectNode, bgSprite, iconSprite, blackMask: mask.node, cdProgress, levelLabel, costLabel, button };
}
