// Shapes around and over a card that show its state.
import { Node } from '../../../engine/node';
import { Fill } from '../../../engine/visuals/Shape';
import { put } from '../../../ui/kit';

export interface CardSize {
  width: number;
  height: number;
}

const LIP = 7;

/** Rectangle that is `less` smaller than the card on each side; `lip` lifts its lower edge. */
export const cardRect = ({ width, height }: CardSize, fill: number, less: number, lip = 0) => ({
  kind: 'rect' as const,
  x: -width / 2 + less,
  y: -height / 2 + less + lip,
  width: width - 2 * less,
  height: height - 2 * less - lip,
  radius: 30 - less,
  fill,
});

/** Dims a card whose reward has been claimed. */
export function veil(parent: Node, { width, height }: CardSize): Node {
  const node = put(parent, new Node('veil', { width, height: height - LIP }), { y: LIP / 2 });
  node.color = 0xe6ce9e;
  node.opacity = 150;
  node.add(Fill, { radius: 24 });
  return node;
}
