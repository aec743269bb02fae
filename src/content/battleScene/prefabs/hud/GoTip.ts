// Arrows to the next goal, and a joystick that shows how to go there.
import { prefab } from '../../../../engine/bundles';
import type { ClipKeys } from '../../../../engine/clip';
import { Node } from '../../../../engine/node';
import { sineInOut } from '../../../../engine/tween';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
import { GoTip } from '../../../../fight/hud/GoTip';
import { kitPicture, put, sprite } from '../../../../ui/kit';
import { hudPicture } from '../../families/hud';

/**
 * Starts and ends at 0, so the arrow can repeat it without a jump. The same keys move one arrow
 * along y and the other along x.
 */
const BOB: ClipKeys = [
  [0, 0, sineInOut],
  [0.4, 14, sineInOut],
  [0.8, 0],
];

/** Motion of the stick: pressed, pulled, held, released. */
const PULL: ClipKeys = [
  [0, 0],
  [0.3, 0, sineInOut],
  [0.8, 76],
  [1.6, 76],
];
/**
 * Opacity that belongs to PULL. The knob jumps from 76 back to 0 when the motion starts again, and
 * the fade-out by 1.6 hides this. Both lists must keep the same length.
 */
const PULL_SEEN: ClipKeys = [
  [0, 0],
  [0.2, 255],
  [1.4, 255],
  [1.6, 0],
];

export default prefab(() => {
  const root = new Node('GoTip');
  const down = put(root, new Node('down'));
  sprite(down, hudPicture('go-down'), { name: 'arrow', y: 58 });
  const aside = put(root, new Node('aside'));
  sprite(aside, hudPicture('rescue'), { name: 'arrow' });
  // A sibling of the arrow and not its child, so the face stays still while the arrow bobs.
  const face = sprite(aside, hudPicture('cat'), { name: 'face', y: 90 }).node;
  const tracks = { 'down/arrow': { y: BOB }, 'aside/arrow': { x: BOB } };
  root.add(ClipPlayer, { clips: { bob: { length: 0.8, plays: 0, tracks } }, playOnLoad: true });

  const pull = put(root, new Node('pull', { active: false }));
  sprite(pull, kitPicture('battle/stick'));
  // Joint between the stick and the knob. The clip moves the knob only along the y of this node,
  // so turning the node changes the direction of the pull while the keys stay as they are.
  const pullWay = put(pull, new Node('way'));
  const knob = put(pullWay, new Node('knob'));
  sprite(knob, hudPicture('arrow'), { y: 68 });
  sprite(knob, kitPicture('battle/stick-knob'));
  const hand = hudPicture('finger');
  const finger = sprite(knob, hand).node;
  // Placed by the tip of the finger.
  if (hand) Object.assign(finger, { anchorX: hand.anchorX, anchorY: hand.anchorY });
  // Paths count from the node that carries the player, so the empty one is the pull node itself
  // and fades everything in it.
  const motion = { length: 1.6, plays: 0, tracks: { 'way/knob': { y: PULL }, '': { opacity: PULL_SEEN } } };
  pull.add(ClipPlayer, { clips: { motion }, playOnLoad: true });
  root.add(GoTip, { down, aside, face, dragHint: pull, dragDirection: pullWay, finger });
  return root;
});
