// The bird of the crafting bench as decoration.
import { Node } from '../../../engine/node';
import { Figure } from '../../../engine/visuals/Figure';
import { type Place, put } from '../../../ui/kit';
import bird from '../figures/synthesisBird';

/** `at` is the position of its feet. */
export function synthesisBird(parent: Node, { scale = 1, plays, ...at }: Place & { scale?: number; plays: string }) {
  const node = put(parent, new Node('bird'), at);
  node.scale = scale;
  const figure = node.add(Figure, { bundle: 'ui', data: bird });
  figure.play(plays);
  return figure;
}
