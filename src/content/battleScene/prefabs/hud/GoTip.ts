// Arrows that show the way.
import { GoTip } from '../../../../battle/hud/GoTip';
import { prefab } from '../../../../engine/bundles';
import type { ClipKeys } from '../../../../engine/clip';
import { Node } from '../../../../engine/node';
import { sineInOut } from '../../../../engine/tween';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
import { put, sprite } from '../../../../ui/kit';
import { hudPicture } from '../../families/hud';

const BOB: ClipKeys = [
  [0, 0, sineInOut],
  [0.4, 14, sineInOut],
  [0.8, 0],
];

export default prefab(() => {
  const root = new Node('GoTip');
  const down = put(root, new Node('down'));
  sprite(down, hudPicture('go-down'), { name: 'arrow', y: 58 });
  const aside = put(root, new Node('aside'));
  sprite(aside, hudPicture('rescue'), { name: 'arrow' });
  const tracks = { 'down/arrow': { y: BOB }, 'aside/arrow': { x: BOB } };
  root.add(ClipPlayer, { clips: { bob: { length: 0.8, plays: 0, tracks } }, playOnLoad: true });
  root.add(GoTip, { down, aside });
  return root;
});
