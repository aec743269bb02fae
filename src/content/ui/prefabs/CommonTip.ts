/*
 * Builds a short message on a banner, without buttons; `CommonTip` sets the text and gets the
 * player of the `rise` clip.
 */
import { prefab } from '../../../engine/bundles';
import { screenBox } from '../../../engine/screen';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { CommonTip } from '../../../ui/dialogs/CommonTip';
import { tipBanner } from '../../../ui/kit';
import rise from '../clips/tip';

export default prefab(() => {
  const root = screenBox();
  const tipLabel = tipBanner(root, '', { name: 'banner' });
  root.add(CommonTip, { tipLabel, animation: root.add(ClipPlayer, { clips: { rise } }) });
  return root;
});
