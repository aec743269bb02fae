// The block below the chosen stage; it grows out of its tip.
import { StageInfoPanel } from '../../../../adventure/ui/StageInfoPanel';
import { picture, prefab } from '../../../../engine/bundles';
import { BlockTouches } from '../../../../engine/input';
import { Node } from '../../../../engine/node';
import { Fill } from '../../../../engine/visuals/Shape';
import { Layout } from '../../../../engine/widgets/Layout';
import { card, icon, kitPicture, put, row, sprite, text, textButton } from '../../../../ui/kit';
import { piece } from '../../families/overFight';

const HEIGHT = 384;

export default prefab(() => {
  const root = new Node('StageInfoPanel');
  const shade = sprite(root, picture('ui', 'shade/low'), { width: 1600, height: 900, y: -430 }).node;
  shade.color = 0x14243a;
  const tip = piece(root, 'map/info-tip', { y: 6 }).node;
  const panel = put(root, new Node('panel', { width: 648, height: HEIGHT }), { y: -HEIGHT / 2 });
  panel.add(BlockTouches);
  sprite(panel, kitPicture('panel'), { width: 648, height: HEIGHT });
  root.attach(tip);
  for (const side of [-1, 1]) {
    const moss = sprite(panel, kitPicture('moss'), { x: side * 324, y: (-side * HEIGHT) / 2 }).node;
    moss.angle = side > 0 ? 180 : 0;
  }

  // Where nobody waits any more the drops have the whole width.
  const facts = put(panel, new Node('facts', { width: 552, height: 124 }), { y: 80 });
  facts.add(Layout, { kind: 'row', gapX: 14, hug: false });
  const polletPanel = card(facts, { width: 232, height: 124 });
  text(polletPanel, 'body', '待解救：', { top: 10 });
  icon(polletPanel, 'moss', 64, { x: -44, y: -18 });
  const polletCount = text(polletPanel, 'heading', '', { x: 34, y: -20, size: 38 });
  const drops = card(facts, { width: 306, height: 124 });
  const line = row(drops, { gap: 6 });
  text(line, 'body', '特别掉落：', { size: 24 });
  const rewardListPanel = row(line, { gap: 6 });

  const start = textButton(panel, '出 发', {
    width: 552,
    y: -72,
    press: () => logic.onPressedStartBtn(),
  });
  start.label.size = 54;
  sprite(start.node, kitPicture('sprout'), { left: 24, y: 56 });
  const price = put(panel, new Node('price', { width: 100, height: 50 }), { x: 232, y: -12 });
  price.color = 0x3a2a35;
  price.add(Fill, { radius: 25 });
  const well = put(price, new Node('well', { width: 92, height: 42 }));
  well.color = 0x54404d;
  well.add(Fill, { radius: 21 });
  icon(price, 'energy', 46, { x: -26 });
  const startEnergyLabel = text(price, 'wallet', '', { x: 14, size: 27 });

  const logic = root.add(StageInfoPanel, { tip, startEnergyLabel, polletPanel, polletCount, rewardListPanel });
  return root;
});
