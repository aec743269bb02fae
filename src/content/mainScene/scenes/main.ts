// The base at its first sight: the tree of life, the houses round it, and folk about their day.
import { picture } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { pin, screenBox } from '../../../engine/screen';
import { quadIn, quadOut, sineInOut, tween } from '../../../engine/tween';
import { put, sprite } from '../../../ui/kit';
import { MainScene } from '../MainScene';
import btnAdventure from '../prefabs/BtnAdventure';

/** Places count from the middle of the screen; who stands lower is drawn in front. */
const THINGS: readonly [name: string, x: number, y: number, scale: number][] = [
  ['tree', 0, 28, 1],
  ['mine', -248, 8, 0.9],
  ['smithy', 242, 8, 0.9],
  ['statue', 0, -122, 0.9],
  ['cabin', -244, -206, 1],
  ['home', 232, -202, 0.95],
  ['hut', -260, -410, 1],
  ['hut', -140, -500, 1.05],
  ['fisher', 174, -456, 1.05],
];

/** Each goes so far along the path and back, again and again. */
const FOLK = [
  { x: -110, y: -56, way: -50, scale: 0.7 },
  { x: 70, y: -124, way: 46, scale: 0.75 },
  { x: -30, y: -300, way: 40, scale: 0.8 },
  { x: 32, y: -470, way: -70, scale: 0.85 },
];

const CLOUDS = [
  { x: -270, y: 500, scale: 1 },
  { x: 260, y: 580, scale: 1.1 },
  { x: 310, y: 400, scale: 0.7 },
];

/** From the middle of the screen to the land's top, and to where the sky meets it. */
const LAND_TOP = 640;
const HORIZON = 160;
const SKY_HEIGHT = 740;
/** Wider than any screen, since a stretched picture fades out at its edges. */
const SKY_WIDTH = 800;

const art = (name: string) => picture('mainScene', `home/${name}`);

export default () => {
  const canvas = screenBox('Canvas');
  canvas.add(MainScene);
  sprite(canvas, art('sky'), { width: SKY_WIDTH, height: SKY_HEIGHT, y: HORIZON + SKY_HEIGHT / 2 });
  for (const { scale, ...at } of CLOUDS) {
    const { node } = sprite(canvas, art('cloud'), at);
    node.scale = scale;
    tween(node).by(12, { x: 60 }, sineInOut).by(12, { x: -60 }, sineInOut).forever().start();
  }
  const { node: land } = sprite(canvas, art('land'));
  land.y = LAND_TOP - land.height / 2;

  const ground = put(canvas, new Node('ground'));
  for (const [name, x, y, scale] of THINGS) place(ground, name, x, y).scale = scale;
  for (const one of FOLK) walker(ground, one);
  pin(sprite(canvas, art('near')).node, { bottom: 0 });
  pin(put(canvas, btnAdventure()), { right: 24, bottom: 124 });
  return [canvas];
};

/** With its foot at x, y. */
function place(ground: Node, name: string, x: number, y: number): Node {
  const { node } = sprite(ground, art(name), { x, y, name });
  const { anchorX, anchorY } = art(name) ?? node;
  Object.assign(node, { anchorX, anchorY, zIndex: -y });
  return node;
}

function walker(ground: Node, { x, y, way, scale }: (typeof FOLK)[number]): void {
  const node = place(ground, 'villager', x, y);
  const turn = (to: number) => () => {
    node.scaleX = to * scale;
  };
  node.scale = scale;
  const seconds = Math.abs(way) / 24;
  tween(node)
    .call(turn(Math.sign(way)))
    .by(seconds, { x: way })
    .delay(1.6)
    .call(turn(-Math.sign(way)))
    .by(seconds, { x: -way })
    .delay(2.2)
    .forever()
    .start();
  tween(node).by(0.16, { y: 7 }, quadOut).by(0.16, { y: -7 }, quadIn).forever().start();
}
