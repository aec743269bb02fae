/*
 * Builds the formula book: a dimmed screen, a paper frame with a bird and book pictures, and a
 * list of formula tiles in four columns. `UiPanel` is given the frame as its panel, while
 * `SynthesisFomulaListPanel` gets the list and the unlock button. The order of creation is the
 * drawing order, so the pieces around the list depend on it.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { screenBox } from '../../../../engine/screen';
import { SynthesisFomulaItem } from '../../../../items/synthesis/panels/SynthesisFomulaItem';
import { SynthesisFomulaListPanel } from '../../../../items/synthesis/panels/SynthesisFomulaListPanel';
import { IconBase } from '../../../../ui/icons/IconBase';
import { closeButton, dim, put, ribbon, scrollList, textButton } from '../../../../ui/kit';
import { UiPanel } from '../../../../ui/UiPanel';
import { piece } from '../../families/scenePanel';
import { synthesisBird } from '../../families/synthesisBird';
import BaseIcon from '../../prefabs/icon/BaseIcon';

const BOOK = { width: 660, height: 980, paper: 0xfff3dd };
/** Tiles are a little smaller than usual (120), to make room for the book's fold. */
const CELL = { size: 116, gapX: 34, gapY: 26, margin: 16 };

/**
 * The outer node keeps the plain cell size for the list to arrange, and the scaled icon sits
 * inside it as `face`, so the two can be changed separately.
 */
function formula(): Node {
  const root = new Node('formula', { width: CELL.size, height: CELL.size });
  const face = root.attach(BaseIcon());
  face.scale = CELL.size / face.width;
  root.add(SynthesisFomulaItem, { icon: face.need(IconBase), face, margin: CELL.margin });
  return root;
}

export default prefab(() => {
  const root = screenBox('panel');
  dim(root);
  const frame = put(root, new Node('frame', BOOK));
  frame.color = BOOK.paper;
  root.add(UiPanel, { panel: frame });
  synthesisBird(frame, { plays: 'look_1', scale: 0.96, y: 306 });
  piece(frame, 'shrine/book', { y: 480 });
  piece(frame, 'folk/stand', { x: -268, y: 478, scale: 1.05 });

  const { view: listView, adapter: listAdapter } = scrollList(frame, {
    item: formula,
    width: 580,
    height: 724,
    x: 6,
    top: 56,
    column: 4,
    spacing: CELL.gapY,
    spacingX: CELL.gapX,
    margin: 24,
  });
  // Covers the list's ends, which fade into the paper.
  piece(frame, 'shrine/fold', { y: 480 });
  // The ribbon is moved through the parent of the returned node, since moving that node alone
  // would shift the words off the ribbon. At 470 it is level with the close button, 20 below the
  // frame's upper edge.
  ribbon(frame, '配 方').node.parent!.y = 470;
  closeButton(frame, { x: 312, y: 470 });
  const { node: btnUnlock } = textButton(frame, '获得线索', {
    glaze: 'violet',
    width: 328,
    top: 862,
    // `panel` is assigned below, so it must not be read before a press.
    press: () => panel.onPressedRandomUnlock(),
  });
  const panel = root.add(SynthesisFomulaListPanel, { btnUnlock, listView, listAdapter });
  return root;
});
