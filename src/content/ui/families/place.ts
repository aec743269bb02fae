// Places to which the player goes: they fill the screen, and the village falls silent behind them.
import { BlockTouches } from '../../../engine/input';
import { Node } from '../../../engine/node';
import { screenBox } from '../../../engine/screen';
import { Fill } from '../../../engine/visuals/Shape';
import { cover, icon, kitPicture, type Place, put, rollingNumber, sprite } from '../../../ui/kit';
import { PanelAnim, UiPanel } from '../../../ui/UiPanel';
import type { ChangeNumLabel } from '../../../ui/widgets/ChangeNumLabel';
import { QuietWorkers } from '../../../ui/widgets/QuietWorkers';

export function place(name: string, color: number): Node {
  const root = screenBox(name);
  root.add(UiPanel, { openAnim: PanelAnim.Fade, closeAnim: PanelAnim.Fade });
  root.add(QuietWorkers);
  const back = cover(root, new Node('back'));
  back.color = color;
  back.add(Fill);
  back.add(BlockTouches);
  return root;
}

/** How many gems there are; they can't be bought, so it has no plus. */
export function gemPurse(parent: Node, at: Place): { node: Node; amount: ChangeNumLabel } {
  const node = put(parent, new Node('gems', { width: 160, height: 56 }), at);
  sprite(node, kitPicture('purse'), { width: 160, height: 56 });
  icon(node, 'gem', 62, { x: -56 });
  return { node, amount: rollingNumber(node, 'wallet', { x: 18 }) };
}

/** A plain box with round corners. */
export function plate(
  parent: Node,
  color: number,
  radius: number,
  size: { width: number; height: number } & Place,
): Node {
  const { width, height, ...at } = size;
  const node = new Node('plate', { width, height });
  node.color = color;
  node.add(Fill, { radius });
  return put(parent, node, at);
}
