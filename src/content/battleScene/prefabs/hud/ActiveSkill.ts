// Button of an active skill: cost, level, and a cooldown that shrinks clockwise.
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { ActiveSkill } from '../../../../fight/hud/ActiveSkill';
import { kitPicture } from '../../../../ui/kit';
import { skillButton } from '../../families/skillButton';

export default prefab(() => {
  const root = new Node('ActiveSkill', { width: 124, height: 124 });
  // Hangs the pieces of the button under the root and returns them by name.
  const parts = skillButton(root, {
    ready: 144,
    back: kitPicture('skill/leaf'),
    shade: 86,
    cooling: kitPicture('skill/shade'),
    cost: { x: 40, y: -36 },
    level: 54,
  });
  // The pieces already have the names of the component's fields, so they are passed on whole.
  const skill = root.add(ActiveSkill, parts);
  // Wired last, because the handler needs the component, which is itself made from these parts.
  parts.button.press = () => skill.onClickBtn();
  return root;
});
