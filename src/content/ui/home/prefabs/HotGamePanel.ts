/*
 * Builds a popup with a framed page and a scrolling grid in it, then hands the grid's content node
 * to the `HotGamePanel` component on the popup's root. The component also gets a factory instead
 * of finished entries.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Layout } from '../../../../engine/widgets/Layout';
import { HotGamePanel } from '../../../../platform/promotion/HotGamePanel';
import { page, popup, scrollArea } from '../../../../ui/kit';
import { gameIcon } from '../../families/gameIcon';
import { onlooker } from '../../families/onlooker';

const SHEET = { width: 560, height: 620 };

export default prefab(() => {
  const popped = popup({ title: '热门游戏', height: 800 });
  const { root, body } = popped;
  onlooker(popped, 'folk/cheer', { x: 0, up: -14, scale: 1.3 });
  const sheet = page(body, SHEET);
  // The area is 20 smaller than the sheet both ways, so the paper's rim stays visible.
  const { content: listPanel } = scrollArea(sheet, { width: 540, height: 600 });
  listPanel.add(Layout, { kind: 'grid', gapX: 40, gapY: 28, padX: 30, padY: 24, align: 'start' });
  root.add(HotGamePanel, { listPanel, itemPrefab: () => gameIcon(new Node('game')) });
  return root;
});
