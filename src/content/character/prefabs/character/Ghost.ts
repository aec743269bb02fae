// What somebody fast leaves behind for a moment.
import { Ghost } from '../../../../character/visuals/Ghost';
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Afterimage } from '../../../../engine/visuals/Figure';

export default prefab(() => {
  const node = new Node('Ghost');
  node.add(Ghost, { sprite: node.add(Afterimage) });
  return node;
});
