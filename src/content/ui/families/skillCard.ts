// Round icon of an ultimate skill, with its cost in a drop.
import { Node } from '../../../engine/node';
import { SkillCard } from '../../../items/hero/panels/SkillCard';
import { type Place, put, sprite, text } from '../../../ui/kit';
import { piece } from './scenePanel';

/**
 * Lays the background, the icon and a cost drop at the lower right on one node and hands them to
 * the returned SkillCard. Both sprites start without a picture, and the cost label hangs on the
 * drop, so it moves along with it.
 */
export function skillCard(parent: Node, at: Place): SkillCard {
  const node = put(parent, new Node('skill', { width: 110, height: 110 }), at);
  const bgSprite = sprite(node);
  const iconSprite = sprite(node);
  const { node: drop } = piece(node, 'mark/drop', { x: 46, y: -42 });
  const costLabel = text(drop, 'smallButton', '', { y: -5, size: 24, outline: 0x50338a });
  return node.add(SkillCard, { bgSprite, iconSprite, costLabel });
}
