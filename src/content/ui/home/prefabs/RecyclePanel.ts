/*
 * Builds the recycling popup: a tabbed item grid, and below it two cards previewing what one item
 * or all items return, each above its own button. `RecyclePanel` receives the scroll area, tabs
 * and previews, and gets the tab changes and presses back through `recycling`.
 */
import { prefab } from '../../../../engine/bundles';
import type { Node } from '../../../../engine/node';
import { Layout } from '../../../../engine/widgets/Layout';
import { RecyclePanel } from '../../../../items/panels/RecyclePanel';
import { card, page, popup, row, scrollArea, tabs, text, textButton } from '../../../../ui/kit';
import { ItemRow } from '../../../../ui/rewards/ItemRow';

const LIST = { width: 592, height: 400, scale: 104 / 120, gapX: 14, gapY: 20, pad: 12 };

export default prefab(() => {
  const { root, frame } = popup({ title: '回 收', width: 680, height: 960 });
  const sheet = page(frame, { width: 600, height: 416, top: 158 });
  const toggles = tabs(
    sheet,
    [
      { value: 'equipment', words: '装 备', icon: 'sword' },
      { value: 'material', words: '材 料', icon: 'ore' },
    ],
    { width: 260, change: (value) => recycling.showPage(value as RecyclePanel['currListType']) },
  );
  const { scroll, content } = scrollArea(sheet, { width: LIST.width, height: LIST.height });
  const { scale, gapX, gapY, pad } = LIST;
  // Scaling would also narrow the content, so it is widened first: 592 / (104 / 120) is about 683,
  // shown as 592 again. Five tiles of 120 need 600 + 4 * 14 + 2 * 12 = 680 and fit.
  content.width = LIST.width / scale;
  content.scale = scale;
  content.add(Layout, { kind: 'grid', gapX, gapY, padX: pad, padY: pad, align: 'start' });

  const returned = (words: string, left: number): ItemRow => {
    const paper = card(frame, { width: 294, height: 180, left, top: 590 });
    text(paper, 'note', words, { top: 12 });
    const items: Node = row(paper, { y: -16 });
    items.scale = 0.74;
    return items.add(ItemRow, { panel: root });
  };
  // The cards span 40 to 334 and 346 to 640, symmetric in the 680 frame, and the buttons below
  // repeat these columns.
  const obtainPanel = returned('一个可得', 40);
  const obtainPanelAll = returned('全部可得', 346);
  textButton(frame, '回 收', { left: 40, top: 786, width: 294, press: () => recycling.onPressedRecycle() });
  const { node: btnRecycleAll } = textButton(frame, '全部回收', {
    glaze: 'sky',
    left: 346,
    top: 786,
    width: 294,
    press: () => recycling.onPressedRecycleAll(),
  });
  const recycling = root.add(RecyclePanel, {
    itemListPanel: scroll,
    tabs: toggles,
    obtainPanel,
    obtainPanelAll,
    btnRecycleAll,
  });
  return root;
});
