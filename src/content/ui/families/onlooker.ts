// Folk who lean over the frame of a panel, behind it or standing on its edge.
import { Node } from '../../../engine/node';
import { type Popup, put } from '../../../ui/kit';
import { Onlooker } from '../../../ui/visual/Onlooker';
import { piece } from './overFight';

interface Place {
  x: number;
  /** His feet, above the frame's upper edge. */
  up: number;
  scale?: number;
  /** With what he has on his head, when that is more than himself. */
  tall?: number;
  /** On the edge, not behind it. */
  isInFront?: boolean;
  /** The bundle that he is from. */
  from?: string;
}

/** Returns him, so that he may carry something. */
export function onlooker(
  { root, frame }: Popup,
  name: string,
  { x, up, scale = 1, tall, isInFront, from }: Place,
): Node {
  const place = put(frame, new Node('onlooker', { zIndex: isInFront ? 0 : -1 }), { x });
  const figure = place.attach(new Node('figure'));
  const { node } = piece(figure, name, { scale, from });
  root.add(Onlooker, { figure, place, up, tall: tall ?? node.height * (1 - node.anchorY) * scale });
  return figure;
}
