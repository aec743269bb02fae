/*
 * Shows the abilities that the player holds as a grid of cards over the darkened fight. The grid
 * lies in a content node that scrolls behind a mask, and `follow` keeps the size of that node in
 * step with the grid and the screen. The component fills the grid with cards from `upgradeCard`.
 */
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { pin } from '../../../engine/screen';
import { RectMask } from '../../../engine/visuals/RectMask';
import { ScrollView } from '../../../engine/widgets/ScrollView';
import { BattleTcoListPanel } from '../../../fight/panels/BattleTcoListPanel';
import { closeButton, grid, put, ribbon } from '../../../ui/kit';
import { fullPanel } from '../families/scenePanel';
import { upgradeCard } from '../families/upgradeCard';

/** Width of three cards with what protrudes from them. */
const WIDTH = 700;

export default prefab(() => {
  const root = fullPanel({ strength: 0.82 });
  // Pinned at both ends, so its height follows the screen.
  const view = pin(put(root, new Node('view', { width: WIDTH })), { top: 210, bottom: 60 });
  view.add(RectMask);
  // With the anchor at the top, the content grows downwards and its own middle is at -height / 2.
  const content = view.attach(new Node('content', { width: WIDTH, anchorY: 1 }));
  const itemListPanel = grid(content, { width: 680, gap: 14 });
  // Centres the cards if they all fit, otherwise starts at the top.
  const follow = () => {
    // In a view of 1000, a grid of 700 gives a content of 1000 and is centred. A grid of 1500
    // gives 1580, with 40 units free above and below.
    content.height = Math.max(view.height, itemListPanel.height + 80);
    itemListPanel.y = -content.height / 2;
  };
  for (const node of [view, itemListPanel]) node.on('SIZE_CHANGED', follow, content);
  // The events report later changes, so the first layout needs a call of its own.
  follow();
  const scrollView = view.add(ScrollView, { content });

  const top = pin(put(root, new Node('top', { width: 720, height: 110 })), { top: 116 });
  const title = ribbon(top, '当前持有能力');
  closeButton(top, { right: 12 });
  root.add(BattleTcoListPanel, { title, itemListPanel, itemPrefab: upgradeCard, scrollView });
  return root;
});
