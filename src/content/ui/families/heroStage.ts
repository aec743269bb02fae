// The hero as panels show her.
import { Node } from '../../../engine/node';
import { quadIn, quadOut, tween } from '../../../engine/tween';
import { Figure } from '../../../engine/visuals/Figure';
import { HeroFigure } from '../../../items/hero/panels/HeroFigure';
import { MainSceneMaker } from '../../../items/hero/panels/MainSceneMaker';
import { type Place, put } from '../../../ui/kit';
import { piece } from './scenePanel';

/** Touch area, in units of the unscaled figure. */
const BODY = { width: 84, height: 130 };

/** `at` is the position of her feet. */
export function heroStand(parent: Node, { scale, ...at }: Place & { scale: number }): Node {
  const node = put(parent, new Node('hero', { ...BODY, anchorY: 0 }), at);
  node.scale = scale;
  const figure = node.attach(new Node('figure')).add(Figure);
  node.add(HeroFigure, { figure });
  node.add(MainSceneMaker, { dragonBones: figure });
  return node;
}

/** Hopping arrow that marks a possible improvement. */
export function upMark(parent: Node, at: Place): Node {
  const { node } = piece(parent, 'mark/up', at);
  tween(node).by(0.15, { y: 6 }, quadOut).by(0.15, { y: -6 }, quadIn).delay(0.9).forever().start();
  return node;
}
