// Moves the items of a HUD row closer together when there are too many.
import type { Node } from '../../engine/node';
import { Layout } from '../../engine/widgets/Layout';

/** Uses the usual `gap`, or a smaller one if the row would exceed `mostWidth`. */
export function fitRow(row: Node, gap: number, mostWidth: number): void {
  const shown = row.children.filter(({ active }) => active);
  const width = shown.reduce((sum, child) => sum + child.width, 0);
  const free = (mostWidth - width) / Math.max(1, shown.length - 1);
  const layout = row.need(Layout);
  layout.gapX = Math.min(gap, free);
  layout.refresh();
}
