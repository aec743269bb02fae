/*
 * Buff icon with a clock made from the plate's shade, which the component uses for the cooldown.
 */
import { BuffIconCd } from '../../../../fight/hud/BuffIconCd';
import { buffIcon } from '../../families/buffIcon';
import { clock, hudPicture } from '../../families/hud';

export default buffIcon('BuffIconCd', (root, iconSprite) => {
  const cdProgress = clock(root, 'cdProgress', hudPicture('plate-shade'));
  return root.add(BuffIconCd, { iconSprite, cdProgress });
});
