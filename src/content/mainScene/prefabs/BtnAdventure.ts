// The large button that opens the stage map.
import { BtnAdventure } from '../../../base/scene/hud/BtnAdventure';
import { picture, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { glazes, kitPicture, put, SoundButton, sprite, text } from '../../../ui/kit';

const SIZE = { width: 192, height: 168 };
/** Distance that the face moves down when pressed. */
const DEPTH = 8;

/**
 * The sprout is added before the face so that it lies behind it; its centre at 92 is above the
 * button's top edge at 84, so it peeks out.
 */
export default prefab(() => {
  const root = new Node('BtnAdventure', SIZE);
  sprite(root, kitPicture('sprout'), { x: 44, y: 92 });
  const face = sprite(root, kitPicture('button/honey'), SIZE);
  // Gate and label share this node, so that one change of y moves both with the face.
  const content = put(root, new Node('content'));
  sprite(content, picture('mainScene', 'hud/gate'), { y: 26 });
  text(content, 'button', '冒 险', { y: -46, size: 36, outline: glazes.honey });
  const logic = root.add(BtnAdventure);
  root.add(SoundButton, {
    press: () => logic.openAdventureMap(),
    // Sets picture and offset together for both states, so a release restores what a press
    // changed.
    look: ({ pressed }) => {
      face.picture = kitPicture(pressed ? 'button/honey-down' : 'button/honey');
      content.y = pressed ? -DEPTH : 0;
    },
  });
  return root;
});
