/*
 * Builds the full-screen panel that presents the outcome of a synthesis. The prefab function lays
 * down the rays, the halo and the bird, then blank holders for the icon, the name and the
 * description. SynthesisResultPanel receives those blank widgets together with a player for the
 * clip, so the layout is fixed here and the content comes from the component. A tap on the
 * covering node closes the panel.
 */
import { picture, prefab } from '../../../../engine/bundles';
import { clip } from '../../../../engine/clip';
import { Node } from '../../../../engine/node';
import { backOut, quadOut } from '../../../../engine/tween';
import { Button } from '../../../../engine/widgets/Button';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
import { SynthesisResultPanel } from '../../../../items/synthesis/panels/SynthesisResultPanel';
import { IconBase } from '../../../../ui/icons/IconBase';
import { card, cover, put, ribbon, sprite, text } from '../../../../ui/kit';
import { fullPanel, piece, rays } from '../../families/scenePanel';
import { synthesisBird } from '../../families/synthesisBird';
import BaseIcon from '../../prefabs/icon/BaseIcon';

/** The result shoots out of the bird's bill; then its name and description appear. */
const appear = clip({
  length: 1,
  tracks: {
    item: {
      y: [
        [0, -560, quadOut],
        [0.3, 0],
      ],
      scale: [
        [0, 0.2, quadOut],
        [0.35, 1.1],
        [0.45, 1],
      ],
    },
    name: {
      scale: [
        [0.4, 0, backOut],
        [0.6, 1],
      ],
    },
    words: {
      opacity: [
        [0.55, 0],
        [0.75, 255],
      ],
    },
    'anywhere/tip': {
      opacity: [
        [0.8, 0],
        [1, 220],
      ],
    },
  },
});

export default prefab(() => {
  const root = fullPanel({ color: 0x2a5263, strength: 1 });
  rays(root, { size: 10, seconds: 20, y: 231 }).color = 0xffe38a;
  const glow = sprite(root, picture('ui', 'glow/halo'), { width: 660, height: 660, y: 231 }).node;
  glow.color = 0xffc440;
  piece(root, 'shrine/gleam', { y: -370 });
  synthesisBird(root, { plays: 'proud', scale: 1.06, y: -532 });

  // The names 'item', 'name', 'words' and 'anywhere/tip' are the keys of the clip's tracks, so a
  // node renamed or moved to another parent here must be changed there too.
  const item = put(root, new Node('item'), { y: 231 });
  const tile = item.attach(BaseIcon());
  tile.scale = 1.83;
  const name = put(root, new Node('name'), { y: 30 });
  const nameLabel = ribbon(name, '');
  const words = put(root, new Node('words'), { y: -92 });
  const paper = card(words, { width: 540, height: 112 });
  const descLabel = text(paper, 'body', '', { width: 488, height: 88, y: 3 });

  const anywhere = cover(root, new Node('anywhere'));
  // The closure reads panel when it is pressed, long after the declaration below has run; calling
  // it while the prefab is still being built would throw.
  anywhere.add(Button, { press: () => panel.closePanel() });
  text(anywhere, 'wallet', '点击任意位置关闭', { name: 'tip', y: -601, size: 24 });
  const panel = root.add(SynthesisResultPanel, {
    nameLabel,
    descLabel,
    resultIcon: tile.need(IconBase),
    panelAnim: root.add(ClipPlayer, { clips: { appear } }),
  });
  return root;
});
