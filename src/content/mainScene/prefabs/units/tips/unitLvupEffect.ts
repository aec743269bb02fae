/*
 * Makes a light that plays the `levelUp` clip as soon as it loads; the `unitLvupEffect` component
 * on the same root handles the rest of its life.
 */
import { unitLvupEffect } from '../../../../../base/scene/view/unitLvupEffect';
import { prefab } from '../../../../../engine/bundles';
import { Node } from '../../../../../engine/node';
import { ClipPlayer } from '../../../../../engine/widgets/ClipPlayer';
import levelUp from '../../../clips/levelUp';
import { standing } from '../../../families/bubble';

export default prefab(() => {
  const root = new Node('unitLvupEffect', { zIndex: 1 });
  standing(root, 'light', 'tip/level-up');
  root.add(ClipPlayer, { clips: { levelUp }, playOnLoad: true });
  root.add(unitLvupEffect);
  return root;
});
