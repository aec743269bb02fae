// Prefab of a small event in the village: one of the folk who needs help, with a bubble and a progress bar.
import type { RoomGame } from '../../../base/scene/events/RoomGame';
import { UnitInputArea } from '../../../base/scene/view/UnitInputArea';
import type { FigureData } from '../../../engine/figure/FigureData';
import { Node } from '../../../engine/node';
import { Figure } from '../../../engine/visuals/Figure';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { bar, put } from '../../../ui/kit';
import tipCanUpgrade_idle from '../clips/tipCanUpgrade_idle';
import { standing } from './bubble';

/**
 * The game class comes in as a constructor, since its component is made here with the parts it
 * works on; callers can fetch it from the returned root by the same class.
 */
export function roomGame(name: string, data: FigureData, game: new () => RoomGame): Node {
  const root = new Node(name, { width: 110, height: 130, anchorY: 0 });
  const figure = put(root, new Node('figure'));
  figure.scale = 0.8;
  const tipNode = put(root, new Node('tip'), { y: 92 });
  tipNode.scale = 0.6;
  standing(tipNode, 'shown', 'tip/tip-collect-make');
  // The idle clip starts by itself on the bubble's node, not on the root, so the figure and the
  // bar stay out of it.
  tipNode.add(ClipPlayer, { clips: { tipCanUpgrade_idle }, playOnLoad: true });
  const { bar: pregressBar, node } = bar(root, { fill: 'honey', width: 160, y: 116 });
  node.scale = 0.7;
  const bone = figure.add(Figure, { bundle: 'mainScene', data });
  // The figure component has to exist before this step because the game receives it as bone, and
  // the tap handler below needs the game in turn.
  const logic = root.add<RoomGame>(game, { bone, tipNode, pregressBar });
  root.add(UnitInputArea, { press: () => logic.onTap() });
  return root;
}
