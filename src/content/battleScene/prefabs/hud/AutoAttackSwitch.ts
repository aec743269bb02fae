/*
 * Builds the switch for automatic attacks. The component gets the background, the caption and the
 * pictures for both states, and a press on the root is passed on to it.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { AutoAttackSwitch } from '../../../../fight/hud/AutoAttackSwitch';
import { pressable, sprite, text } from '../../../../ui/kit';
import { hudPicture } from '../../families/hud';

export default prefab(() => {
  const root = new Node('AutoAttackSwitch', { width: 168, height: 88 });
  // Starts with the same picture that is given below as offSpriteFrame, so the switch looks off
  // until the component changes it.
  const bgSprite = sprite(root, hudPicture('auto-off'), { name: 'bgSprite' });
  const titleNode = text(root, 'wallet', '自动攻击', { name: 'titleNode', size: 26, x: 17, y: 2 });
  const own = root.add(AutoAttackSwitch, {
    bgSprite,
    titleNode,
    onSpriteFrame: hudPicture('auto-on'),
    offSpriteFrame: hudPicture('auto-off'),
  });
  pressable(root, () => own.onPressedSwitch());
  return root;
});
