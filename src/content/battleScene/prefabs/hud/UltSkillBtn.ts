// Button of the ult, the largest one. Its cooldown runs around the rim.
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { UltSkillBtn } from '../../../../fight/hud/UltSkillBtn';
import { kitPicture } from '../../../../ui/kit';
import { skillButton } from '../../families/skillButton';

export default prefab(() => {
  const root = new Node('UltSkillBtn', { width: 160, height: 160 });
  // The parts come first, because UltSkillBtn takes them as its properties.
  const parts = skillButton(root, {
    ready: 193,
    back: kitPicture('battle/ult'),
    shade: 104,
    cooling: kitPicture('battle/ult-ring'),
    cost: { x: 54, y: -48 },
    level: 68,
  });
  const skill = root.add(UltSkillBtn, parts);
  // The handler needs the component that add returned, so it is set last. The arrow function keeps
  // skill as the receiver of onClickBtn.
  parts.button.press = () => skill.onClickBtn();
  return root;
});
