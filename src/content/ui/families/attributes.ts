// List of the attributes of a piece of equipment.
import { Node } from '../../../engine/node';
import { Fill } from '../../../engine/visuals/Shape';
import { Layout } from '../../../engine/widgets/Layout';
import { EquipmentAttributeItem } from '../../../items/equipment/panels/EquipmentAttributeItem';
import { EquipmentAttributeList } from '../../../items/equipment/panels/EquipmentAttributeList';
import { Ink, put, scrollArea, text } from '../../../ui/kit';

/**
 * Builds a scrolling column and gives its list component a function that makes rows on demand. A
 * row fits itself to its texts: when a label changes size, the row's height and the chip behind
 * the added value are worked out again. The look, airy or tight, sets height, font size and line
 * height together.
 */
const GREEN = { dot: 0x84c850, chip: 0xe4f3cf, text: Ink.gain };
/** Width at which a description wraps; the row grows with it. */
const WORDS = 400;
/** Row height, font size and line height. */
const AIRY = { height: 54, size: 26, line: 38 };
export const TIGHT: typeof AIRY = { height: 32, size: 23, line: 28 };

function attributeRow(width: number, { height, size, line } = AIRY): Node {
  const root = new Node('EquipmentAttributeItem', { width, height });
  const dot = put(root, new Node('dot', { width: 12, height: 12 }), { left: 22 });
  dot.color = GREEN.dot;
  dot.add(Fill, { radius: 6 });
  const baseAttributeLabel = text(root, 'body', '', { left: 46, width: WORDS, size });
  baseAttributeLabel.lineHeight = line;
  const chip = put(root, new Node('chip', { width: 100, height: line }), { right: 20 });
  chip.color = GREEN.chip;
  chip.add(Fill, { radius: 14 });
  // Centred on the chip, which is 100 wide and 20 from the right edge: 20 + 50 = 70. It hangs on
  // the row, not on the chip, so switching the chip off doesn't affect it.
  const addAttribute = text(root, 'heading', '', { x: width / 2 - 70, size, color: GREEN.text });
  // `height - line` is the padding around the text. In the airy look that is 16, so a description
  // of two lines, 76 high, makes a row of 92, while a single line keeps the minimum of 54.
  const follow = () => {
    root.height = Math.max(height, baseAttributeLabel.node.height + height - line);
    chip.active = addAttribute.text !== '';
  };
  baseAttributeLabel.node.on('SIZE_CHANGED', follow, root);
  addAttribute.node.on('SIZE_CHANGED', follow, root);
  // Both texts are still empty here, so this first call hides the chip until a value arrives.
  follow();
  root.add(EquipmentAttributeItem, { baseAttributeLabel, addAttribute });
  return root;
}

/** Fills its parent. */
export function attributeList(parent: Node, look = AIRY): EquipmentAttributeList {
  const width = parent.width - 16;
  const { node, scroll, content } = scrollArea(parent, { width, height: parent.height - 16, y: 4 });
  content.add(Layout, { kind: 'column', padY: 4 });
  return node.add(EquipmentAttributeList, {
    scrollView: scroll,
    attributeItem: () => attributeRow(width, look),
  });
}
