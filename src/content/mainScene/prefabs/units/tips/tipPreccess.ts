/*
 * Draws a progress bar with a hammer at its left end; UnitPrecccess gets the ProgressBar to drive
 * it.
 */
import { UnitPrecccess } from '../../../../../base/scene/view/UnitPrecccess';
import { picture, prefab } from '../../../../../engine/bundles';
import { Node } from '../../../../../engine/node';
import { ProgressBar } from '../../../../../engine/widgets/ProgressBar';
import { kitPicture, sprite } from '../../../../../ui/kit';

const WIDTH = 140;

export default prefab(() => {
  const root = new Node('tipPreccess');
  sprite(root, kitPicture('bar/track'), { width: WIDTH, height: 40, y: 19 });
  const { node: bar } = sprite(root, kitPicture('bar/honey'), { width: WIDTH - 8, height: 32, y: 19 });
  // Anchored at its left end, so the bar grows to the right. It starts at 4 - 70 = -66 and, 132
  // wide, ends at 66: a margin of 4 on both sides.
  Object.assign(bar, { anchorX: 0, x: 4 - WIDTH / 2 });
  sprite(root, picture('mainScene', 'work/hammer'), { x: -WIDTH / 2, y: 26 });
  // `least` equals the bar's height of 32.
  const preccess = root.add(ProgressBar, { bar, full: WIDTH - 8, least: 32 });
  root.add(UnitPrecccess, { preccess });
  return root;
});
