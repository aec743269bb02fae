/*
 * Builds a line with the words for a new skill and, to their right, a skill card that the
 * component receives to fill.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { DegreeSkillItem } from '../../../../items/hero/panels/DegreeSkillItem';
import { text } from '../../../../ui/kit';
import { skillCard } from '../../families/skillCard';

export default prefab(() => {
  const root = new Node('DegreeSkillItem', { width: 260, height: 120 });
  text(root, 'body', '新技能:', { left: 0 });
  root.add(DegreeSkillItem, { card: skillCard(root, { x: 66 }) });
  return root;
});
