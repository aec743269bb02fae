// Row of the items won in a run; scrolls if there are more than four.
import type { Node } from '../../../engine/node';
import { type Place, row, scrollArea } from '../../../ui/kit';
import { ItemRow } from '../../../ui/rewards/ItemRow';

export function dropRow(parent: Node, panel: Node, at: Place): ItemRow {
  const { content } = scrollArea(parent, { width: 528, height: 132, horizontal: true, ...at });
  const icons = row(content, { gap: 12 });
  const follow = () => {
    content.width = Math.max(528, icons.width);
    icons.x = content.width / 2;
  };
  icons.on('SIZE_CHANGED', follow, content);
  follow();
  return icons.add(ItemRow, { panel });
}
