/*
 * Builds the single icon that flies across the screen; its picture is left open for
 * `CommonItemFlyAnim` to set.
 */
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { sprite } from '../../../ui/kit';
import { CommonItemFlyAnim } from '../../../ui/rewards/CommonItemFlyAnim';

export default prefab(() => {
  const root = new Node('flight');
  root.add(CommonItemFlyAnim, { icon: sprite(root, undefined, { width: 64, height: 64 }) });
  return root;
});
