/*
 * Makes a node that draws one Figure from the mainScene bundle and starts its `idle` animation at
 * once.
 */
import { prefab } from '../../../../../engine/bundles';
import { Node } from '../../../../../engine/node';
import { Figure } from '../../../../../engine/visuals/Figure';
import data from '../../../figures/builders';

export default prefab(() => {
  const root = new Node('builders', { zIndex: 1 });
  root.add(Figure, { bundle: 'mainScene', data }).play('idle');
  return root;
});
