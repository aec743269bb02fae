// Rows of the battle screen have little room: their things move together when there are many.
import type { Node } from '../../engine/node';
import { Layout } from '../../engine/widgets/Layout';

/** With their usual gap, or with as much less as it takes. */
export function squeeze(row: Node, gap: number, mostWidth: number): void {
  const shown = row.children.filter(({ active }) => active);
  const width = shown.reduce((sum, child) => sum + child.width, 0);
  const free = (mostWidth - width) / Math.max(1, shown.length - 1);
  const layout = row.need(Layout);
  layout.gapX = Math.min(gap, free);
  layout.refresh();
}
