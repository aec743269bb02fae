// Figure that looks over the upper edge of a panel, or stands on it.
import { Node } from '../../../engine/node';
import { type Popup, put } from '../../../ui/kit';
import { Onlooker } from '../../../ui/visual/Onlooker';
import { piece } from './scenePanel';

interface Place {
  x: number;
  /** Height of the feet above the frame's upper edge. */
  up: number;
  scale?: number;
  /** Height of the figure together with what it carries, if that is higher than the picture. */
  tall?: number;
  /** Stands in front of the frame instead of behind it. */
  isInFront?: boolean;
  /** Bundle of the picture; `ui` by default. */
  from?: string;
}

/** Returns the figure's node, so that things can be attached to it. */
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
