/*
 * Builds the popup that lists games to try out for free gems. The factory prepares a scrolling
 * column and gives it to the panel component together with `game`, the function that makes one
 * row; no row exists until that function is called. Each row has its own item component, which
 * receives the press of the row's button.
 */
import { prefab } from '../../../../engine/bundles';
import type { Node } from '../../../../engine/node';
import { Layout } from '../../../../engine/widgets/Layout';
import { ExcitationItem } from '../../../../platform/promotion/ExcitationItem';
import { ExcitationPanel } from '../../../../platform/promotion/ExcitationPanel';
import { badge, cell, icon, page, popup, scrollArea, smallButton, sprite, text } from '../../../../ui/kit';
import { onlooker } from '../../families/onlooker';

const ROW = { width: 536, height: 124 };
/**
 * The widths are nested: the sheet is 560, the scroll area in it 548 and a row 536, which leaves 6
 * on either side at each step.
 */
const SHEET = { width: 560, height: 612 };

function game(): Node {
  const node = cell(ROW);
  // Starts without a picture; the item component receives the sprite to fill it.
  const iconSprite = sprite(node, undefined, { left: 16, width: 92, height: 92 });
  const nameLabel = text(node, 'body', '', { left: 126, y: 22 });
  text(node, 'note', '奖励：', { left: 126, y: -24 });
  icon(node, 'gem', 40, { left: 196, y: -24 });
  text(node, 'note', '×50', { left: 244, y: -24 });
  const btnClaim = smallButton(node, '试玩', { right: 14, press: () => item.onClick() });
  const item = node.add(ExcitationItem, { iconSprite, nameLabel, btnClaim, redPoint: badge(btnClaim.node) });
  return node;
}

export default prefab(() => {
  const popped = popup({ title: '免费钻石', height: 800 });
  const { root, body } = popped;
  onlooker(popped, 'folk/cheer', { x: 0, up: -14, scale: 1.3 });
  text(body, 'note', '试玩15秒即可获得免费钻石', { top: 4 });
  const sheet = page(body, { ...SHEET, bottom: 0 });
  const { content: listPanel } = scrollArea(sheet, { width: 548, height: 592 });
  listPanel.add(Layout, { kind: 'column', gapY: 12, padY: 8 });
  root.add(ExcitationPanel, { listPanel, itemPrefab: game });
  return root;
});
