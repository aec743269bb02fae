// Appears under the thumb. The knob moves by up to half its width.
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { JoyStick } from '../../../../fight/controls/JoyStick';
import { kitPicture, put, sprite } from '../../../../ui/kit';
import { hudPicture } from '../../families/hud';

export default prefab(() => {
  const root = new Node('JoyStick', { width: 208, height: 208 });
  sprite(root, kitPicture('battle/stick'));
  const stick = put(root, new Node('Stick'));
  // The arrow belongs to the stick, not to the root, so it travels with the knob and keeps its
  // distance of 68 from the centre.
  const arrow = sprite(stick, hudPicture('arrow'), { name: 'Arrow', y: 68 }).node;
  sprite(stick, kitPicture('battle/stick-knob'));
  // JoyStick gets the moving node and the arrow; the picture on the root stays put.
  root.add(JoyStick, { stick, arrow });
  return root;
});
