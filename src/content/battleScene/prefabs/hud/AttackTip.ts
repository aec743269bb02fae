// Finger that shows where to tap for an attack.
import { prefab } from '../../../../engine/bundles';
import type { ClipKeys } from '../../../../engine/clip';
import { Node } from '../../../../engine/node';
import { sineInOut } from '../../../../engine/tween';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
import { AttackTip } from '../../../../fight/hud/AttackTip';
import { put, sprite } from '../../../../ui/kit';
import { hudPicture } from '../../families/hud';

/** Down onto the attack button, and up again. */
const TAP: ClipKeys = [
  [0, -34, sineInOut],
  [0.2, 0],
  [0.3, 0, sineInOut],
  [0.6, -34],
];
/** Expands from under the finger. */
const RING = {
  scale: [
    [0, 0.9],
    [0.2, 0.9],
    [0.6, 1.7],
  ],
  opacity: [
    [0, 0],
    [0.2, 255],
    [0.6, 0],
  ],
} as const;

export default prefab(() => {
  const root = new Node('AttackTip');
  const finger = put(root, new Node('finger', { active: false }));
  sprite(finger, hudPicture('ready'), { name: 'ring' });
  const picture = hudPicture('finger');
  const hand = sprite(finger, picture, { name: 'hand' }).node;
  // Placed by the tip of the finger.
  if (picture) Object.assign(hand, { anchorX: picture.anchorX, anchorY: picture.anchorY });
  finger.add(ClipPlayer, {
    clips: { tap: { length: 0.6, plays: 0, tracks: { hand: { y: TAP }, ring: RING } } },
    playOnLoad: true,
  });
  root.add(AttackTip, { finger });
  return root;
});
