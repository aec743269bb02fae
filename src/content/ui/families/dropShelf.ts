// Row of the items won in a run. More than four are smaller: five fit, and a part of the sixth shows that the row scrolls.
import type { Node } from '../../../engine/node';
import { type Place, row, scrollArea } from '../../../ui/kit';
import { ItemRow } from '../../../ui/rewards/ItemRow';

const WIDTH = 528;
const SMALL = 0.75;
const FIT = 4;

export function dropRow(parent: Node, panel: Node, at: Place): ItemRow {
  const { content } = scrollArea(parent, { width: WIDTH, height: 132, horizontal: true, ...at });
  const icons = row(content, { gap: 12 });
  const follow = () => {
    // Not by their width, because each icon grows for a moment when it appears.
    icons.scale = icons.children.length > FIT ? SMALL : 1;
    content.width = Math.max(WIDTH, icons.width * icons.scale);
    icons.x = content.width / 2;
  };
  icons.on('SIZE_CHANGED', follow, content);
  follow();
  return icons.add(ItemRow, { panel });
}
