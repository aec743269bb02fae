/*
 * Builds the line with icon and amount that floats up after a gain. The clip player is created
 * inside the props, so it exists before the component that plays `gain`.
 */
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { row, sprite, text } from '../../../ui/kit';
import { CommonItemFloatAnim } from '../../../ui/rewards/CommonItemFloatAnim';
import gain from '../clips/gain';

export default prefab(() => {
  const root = new Node('gain');
  const line = row(root, { gap: 4, name: 'line' });
  const icon = sprite(line);
  const label = text(line, 'wallet');
  root.add(CommonItemFloatAnim, { icon, label, animation: root.add(ClipPlayer, { clips: { gain } }) });
  return root;
});
