// Mark on the ground in front of the hero that shows the direction of the controls.
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Sprite } from '../../../../engine/visuals/Sprite';

export default prefab(() => {
  const node = new Node('dirFlag');
  node.zIndex = -1;
  node.opacity = 200;
  node.add(Sprite, { picture: picture('character', 'dirFlag') });
  return node;
});
