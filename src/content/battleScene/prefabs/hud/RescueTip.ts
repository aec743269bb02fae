// Arrow at the edge of the screen that points to a prisoner.
import { prefab } from '../../../../engine/bundles';
import type { Clip } from '../../../../engine/clip';
import { Node } from '../../../../engine/node';
import { pin, screenBox } from '../../../../engine/screen';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
import { put, sprite, text } from '../../../../ui/kit';
import { hudPicture } from '../../families/hud';

/**
 * Each clip sets both arrows, so changing clips cannot leave the old one on. With way -1 the x
 * keys run 0, -22, 0: a quick push outwards by 0.25, then a slower return.
 */
const nudge = (shown: string, hidden: string, way: number): Clip => ({
  length: 0.8,
  plays: 0,
  tracks: {
    [hidden]: { active: [[0, false]] },
    [shown]: {
      active: [[0, true]],
      x: [
        [0, 0],
        [0.25, 22 * way],
        [0.8, 0],
      ],
    },
  },
});

export default prefab(() => {
  const root = screenBox('RescueTip');
  // The side doubles as a sign: -1 gives x -284 and a mirrored picture, 1 gives x 284.
  for (const side of [-1, 1]) {
    const node = pin(put(root, new Node(side < 0 ? 'left' : 'right'), { x: side * 284 }), { bottom: 700 });
    sprite(node, hudPicture('rescue')).node.scaleX = side;
    text(node, 'wallet', '救命！', { y: 58 });
  }
  // The tracks find the arrows by the node names given in the loop, so rename both together.
  root.add(ClipPlayer, {
    clips: { rescue_tip_left: nudge('left', 'right', -1), rescue_tip_right: nudge('right', 'left', 1) },
  });
  return root;
});
