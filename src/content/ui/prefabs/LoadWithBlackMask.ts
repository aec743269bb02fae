/*
 * Covers the screen with a black fill that also blocks touches, and puts the logic component on
 * the same node.
 */
import { LoadWithBlackMask } from '../../../boot/LoadWithBlackMask';
import { prefab } from '../../../engine/bundles';
import { BlockTouches } from '../../../engine/input';
import { screenBox } from '../../../engine/screen';
import { Fill } from '../../../engine/visuals/Shape';

export default prefab(() => {
  const root = screenBox('LoadWithBlackMask');
  root.color = 0;
  root.add(Fill);
  root.add(BlockTouches);
  root.add(LoadWithBlackMask);
  return root;
});
