// Info panel below the selected stage. It grows out of its pointer.
import { StageInfoPanel } from '../../../../adventure/ui/StageInfoPanel';
import { picture, prefab } from '../../../../engine/bundles';
import { BlockTouches } from '../../../../engine/input';
import { Node } from '../../../../engine/node';
import { Layout } from '../../../../engine/widgets/Layout';
import { card, icon, kitPicture, put, row, sprite, text, textButton } from '../../../../ui/kit';
import { piece } from '../../families/scenePanel';
import { priceTag, sweepButton } from '../../families/sweepButton';

const WIDTH = 648;
const HEIGHT = 384;
/** Height of an additional row of buttons. */
const A_ROW = 100;

export default prefab(() => {
  const root = new Node('StageInfoPanel');
  const shade = sprite(root, picture('ui', 'shade/low'), { width: 1600, height: 1400, y: -680 }).node;
  shade.color = 0x14243a;
  // Anchored at the upper edge, because the panel grows downwards.
  const panel = put(root, new Node('panel', { width: WIDTH, height: HEIGHT, anchorY: 1 }));
  panel.add(BlockTouches);
  const wood = sprite(panel, kitPicture('panel'), { width: WIDTH, height: HEIGHT }).node;
  const tip = piece(root, 'map/info-tip', { y: 6 }).node;
  sprite(panel, kitPicture('moss'), { x: -WIDTH / 2 });
  const moss = sprite(panel, kitPicture('moss'), { x: WIDTH / 2 }).node;
  moss.angle = 180;
  const grow = () => {
    wood.height = panel.height;
    wood.y = -panel.height / 2;
    moss.y = -panel.height;
  };
  panel.on('SIZE_CHANGED', grow, panel);
  grow();

  // A row, so that the drops get the full width when no folk are left to rescue.
  const facts = put(panel, new Node('facts', { width: 552, height: 124 }), { y: -112 });
  facts.add(Layout, { kind: 'row', gapX: 14, hug: false });
  const polletPanel = card(facts, { width: 232, height: 124 });
  text(polletPanel, 'body', '待解救：', { top: 10 });
  icon(polletPanel, 'moss', 64, { x: -44, y: -18 });
  const polletCount = text(polletPanel, 'heading', '', { x: 34, y: -20, size: 38 });
  const drops = card(facts, { width: 306, height: 124 });
  const line = row(drops, { gap: 6 });
  text(line, 'body', '特别掉落：', { size: 24 });
  const rewardListPanel = row(line, { gap: 6 });

  const triple = textButton(panel, '三倍领取', {
    glaze: 'violet',
    width: 552,
    y: -HEIGHT + 4,
    press: () => sweep.claimSweep3XReward(),
  }).node;
  const sweep = sweepButton(panel, { x: -156, y: -252 }, (isOffered) => {
    triple.active = isOffered;
    panel.height = HEIGHT + (isOffered ? A_ROW : 0);
  });
  const start = textButton(panel, '出 发', {
    name: 'start',
    width: 300,
    x: 126,
    y: -252,
    // Costs stamina, and often lies below the button that has just closed a video.
    isGuarded: true,
    press: () => logic.onPressedStartBtn(),
  });
  start.node.height = 124;
  start.face.node.height = 124;
  start.label.size = 54;
  sprite(start.node, kitPicture('sprout'), { left: 24, y: 68 });
  const price = priceTag(start.node, { x: 102, y: 62 });

  const logic = root.add(StageInfoPanel, {
    tip,
    sweepPanel: sweep,
    startEnergyLabel: price.label,
    polletPanel,
    polletCount,
    rewardListPanel,
  });
  return root;
});
