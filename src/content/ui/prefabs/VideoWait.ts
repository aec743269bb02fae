/*
 * Builds a screen-sized box whose `VideoWait` component receives a tip banner, placed in the same
 * box, as its sign.
 */
import { prefab } from '../../../engine/bundles';
import { screenBox } from '../../../engine/screen';
import { tipBanner } from '../../../ui/kit';
import { VideoWait } from '../../../ui/rewards/VideoWait';

export default prefab(() => {
  const root = screenBox('VideoWait');
  root.add(VideoWait, { sign: tipBanner(root) });
  return root;
});
