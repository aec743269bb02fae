/*
 * Builds a node that gets its Afterimage first, because Ghost is handed that component as
 * `sprite`.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Afterimage } from '../../../../engine/visuals/Figure';
import { Ghost } from '../../../../fight/effects/Ghost';

export default prefab(() => {
  const node = new Node('Ghost');
  node.add(Ghost, { sprite: node.add(Afterimage) });
  return node;
});
