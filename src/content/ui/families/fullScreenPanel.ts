// Full-screen panels, such as the market. The village is silent while one is open.
import { BlockTouches } from '../../../engine/input';
import { Node } from '../../../engine/node';
import { screenBox } from '../../../engine/screen';
import { Fill } from '../../../engine/visuals/Shape';
import { cover, type Place, put } from '../../../ui/kit';
import type { Purse } from '../../../ui/rewards/Purses';
import { PanelAnim, UiPanel } from '../../../ui/UiPanel';
import { QuietWorkers } from '../../../ui/widgets/QuietWorkers';
import { purse } from './purse';

export function fullScreenPanel(name: string, color: number): Node {
  const root = screenBox(name);
  root.add(UiPanel, { openAnim: PanelAnim.Fade, closeAnim: PanelAnim.Fade });
  root.add(QuietWorkers);
  const back = cover(root, new Node('back'));
  back.color = color;
  back.add(Fill);
  back.add(BlockTouches);
  return root;
}

/** Gem count as in the village's HUD. Without a plus, because gems can't be bought. */
export const gemPurse = (parent: Node, at: Place): Purse => purse(parent, 'gem', 146, at);

/** Rectangle with round corners. */
export function roundBox(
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
