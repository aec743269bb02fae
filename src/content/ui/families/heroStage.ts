// The hero as she stands in panels.
import { Node } from '../../../engine/node';
import { quadIn, quadOut, tween } from '../../../engine/tween';
import { Figure } from '../../../engine/visuals/Figure';
import { HeroFigure } from '../../../items/hero/panels/HeroFigure';
import { MainSceneMaker } from '../../../items/hero/panels/MainSceneMaker';
import { type Place, put } from '../../../ui/kit';
import { piece } from './overFight';

/** Of the figure as drawn, for fingers. */
const BODY = { width: 84, height: 130 };

/** Her feet are at the place. */
export function heroStand(parent: Node, { scale, ...at }: Place & { scale: number }): Node {
  const node = put(parent, new Node('hero', { ...BODY, anchorY: 0 }), at);
  node.scale = scale;
  const figure = node.attach(new Node('figure')).add(Figure);
  node.add(HeroFigure, { figure });
  node.add(MainSceneMaker, { dragonBones: figure });
  return node;
}

/** "Better now": hops, so that it is seen at the edge of the eye. */
export function upMark(parent: Node, at: Place): Node {
  const { node } = piece(parent, 'mark/up', at);
  tween(node).by(0.15, { y: 6 }, quadOut).by(0.15, { y: -6 }, quadIn).delay(0.9).forever().start();
  return node;
}
