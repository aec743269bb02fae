/*
 * Builds the bag popup: a detail card for the selected item above a tabbed list of item tiles. The
 * nodes are created first and then passed to `PlayerBagPanel`, which fills the texts, the icon
 * holder and the list. Switching tabs calls back into that component, so the callback must not run
 * before `bag` is assigned.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Layout } from '../../../../engine/widgets/Layout';
import { PlayerBagPanel } from '../../../../items/panels/PlayerBagPanel';
import { iconCell } from '../../../../ui/icons/IconCell';
import { card, icon, page, popup, put, scrollArea, scrollList, tabs, text } from '../../../../ui/kit';
import { onlooker } from '../../families/onlooker';
import { rays } from '../../families/scenePanel';

const WIDTH = 608;
/**
 * Text ends at 184 + 404 = 588, which leaves 20 of the card's 608 free on the right.
 */
const DETAIL = { height: 178, icon: 94, text: { left: 184, width: 404 } };
/** Upper edge of the list, from the frame's upper edge. */
const LIST_TOP = 358;
/** Scale of the tiles, which are 120 wide by default; five fit side by side. */
const SCALE = 104 / 120;
/**
 * Scaled with the tiles so that a row fits: 5 * 104 + 4 * 12.1 + 2 * 10.4 is about 589, within the
 * list's 592.
 */
const GAPS = { spacingX: 14 * SCALE, spacing: 20 * SCALE, margin: 12 * SCALE, marginX: 12 * SCALE };
const LIST = { width: 592, height: 576, column: 5, ...GAPS };

export default prefab(() => {
  const popped = popup({ title: '仓 库', width: 680, height: 1030 });
  const { root, frame } = popped;
  const folk = onlooker(popped, 'folk/carry', { x: 230, up: -20, scale: 1.15, tall: 210 });
  icon(folk, 'bag', 92, { x: 2, y: 130 }).node.angle = 5;

  const paper = card(frame, { width: WIDTH, height: DETAIL.height, top: 78 });
  // Placeholder while no item is selected.
  icon(paper, 'moss', 112, { y: 4 }).node.opacity = 60;
  // Same size as the paper and added after the placeholder, so showing this card covers the moss
  // icon and hiding it reveals the icon again.
  const detail = card(paper, { width: WIDTH, height: DETAIL.height });
  // Turns a distance from the left edge into one from the card's middle: 94 - 304 = -210.
  const iconHolder = put(detail, new Node('icon'), { x: DETAIL.icon - WIDTH / 2 });
  rays(iconHolder, { size: 1.6, seconds: 24 }).color = 0xffe38a;
  const title = text(detail, 'heading', '', { left: DETAIL.text.left, top: 8, width: DETAIL.text.width, height: 44 });
  const words = scrollArea(detail, { ...DETAIL.text, height: 110, y: -22 });
  const desc = text(words.content, 'note', '', { width: DETAIL.text.width, left: 0, top: 0, color: 0x6b4a3a });
  desc.lineHeight = 27;
  // The column layout arranges the description from the left inside the scrolled content, where a
  // long text can be moved through the 110 high window.
  words.content.add(Layout, { kind: 'column', align: 'start' });

  const sheet = page(frame, { width: 600, height: 592, top: LIST_TOP });
  const toggles = tabs(
    sheet,
    [
      { value: 'equip', words: '装 备', icon: 'sword' },
      { value: 'matrial', words: '材 料', icon: 'ore' },
    ],
    { width: 260, sound: '', change: (value) => (value === 'equip' ? bag.selectEquipShow() : bag.selectMatrialShow()) },
  );
  const list = scrollList(sheet, { ...LIST, item: () => iconCell(120 * SCALE) });
  const emptyMark = icon(sheet, 'bag', 180).node;
  emptyMark.opacity = 70;

  const bag = root.add(PlayerBagPanel, {
    detail,
    iconHolder,
    title,
    desc,
    descScroll: words.scroll,
    list,
    emptyMark,
    tabs: toggles,
  });
  return root;
});
