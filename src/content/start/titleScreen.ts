// Title screen with the tree of life, the hero, the moss folk and the game's name. The first scene and the login scene
// share it, so that the change between them is invisible.
import { picture } from '../../engine/bundles';
import { Node } from '../../engine/node';
import { pin, screenBox } from '../../engine/screen';
import { Ink, put, sprite, text } from '../../ui/kit';
import { Drift } from './Drift';
import { Hop } from './Hop';

const NAME = '小小苔民';
const LETTER = 118;
/** Offset upwards and angle of each letter. */
const RISE = [0, 14, 14, 0];
const LEAN = [6, 2, -2, -6];

/** Wider than the screen: the picture is stretched, and its blurred edges must stay outside. */
const SKY_WIDTH = 1000;

/** Y of the tree's top, from the middle of the screen. */
const LAND_TOP = 400;

const CLOUDS = [
  { x: -270, y: 610, scale: 1 },
  { x: 250, y: 430, scale: 1.2 },
];

/** Positions and scales of the moss folk around the hero and at the hut. */
const FOLK = [
  { x: -110, y: -200, scale: 0.67 },
  { x: 152, y: -368, scale: 0.88, scaleX: -0.88 },
  { x: -146, y: -394, scale: 1 },
];
const NEXT_HOP = 370;

/** Returns a `screenBox`, to which the scene adds its own nodes. */
export function titleScreen(): Node {
  const canvas = screenBox('Canvas');
  sprite(canvas, picture('start', 'title/sky'), { width: SKY_WIDTH, height: 1100, y: 350 });
  for (const { scale, ...at } of CLOUDS) {
    const { node } = sprite(canvas, picture('start', 'title/cloud'), at);
    node.scale = scale;
    node.add(Drift, { from: at.x });
  }
  const land = sprite(canvas, picture('start', 'title/land')).node;
  land.y = LAND_TOP - land.height / 2;
  FOLK.forEach((place, i) => {
    const { node } = sprite(canvas, picture('start', 'title/folk'));
    node.anchorY = 0.05;
    Object.assign(node, place);
    node.add(Hop, { floor: place.y, after: i * NEXT_HOP });
  });
  // Its lower part may be hidden by the phone's navigation bar.
  pin(sprite(canvas, picture('start', 'title/near')).node, { bottom: -60 });
  pin(put(canvas, gameName()), { top: 56 });
  return canvas;
}

function gameName(): Node {
  const name = new Node('name', { width: LETTER * NAME.length, height: LETTER * 1.3 });
  [...NAME].forEach((letter, i) => {
    const x = (i - (NAME.length - 1) / 2) * LETTER;
    const label = text(name, 'ribbon', letter, { x, y: RISE[i]!, size: LETTER, color: Ink.cream });
    label.outline = { color: Ink.outline, width: 9 };
    label.shadow = { color: 0x4f9a45, x: 0, y: -8 };
    label.node.angle = LEAN[i]!;
  });
  sprite(name, picture('start', 'title/sprout'), { x: LETTER * 1.5, y: LETTER * 0.62 });
  return name;
}
