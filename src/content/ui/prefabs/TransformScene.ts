/*
 * Builds the loading screen between scenes. A dark ground and a middle part with fireflies, a
 * runner and hopping dots lie behind two leafy halves, the canopy above and the hedge below. The
 * tip is added last, so it lies over the hedge. The logic component gets the player with the clips
 * for coming in and going out, and the tip.
 */
import { TransformScene } from '../../../boot/TransformScene';
import { picture, prefab } from '../../../engine/bundles';
import { BlockTouches } from '../../../engine/input';
import { Node } from '../../../engine/node';
import { screenBox } from '../../../engine/screen';
import { tween } from '../../../engine/tween';
import { Figure } from '../../../engine/visuals/Figure';
import { Particles } from '../../../engine/visuals/Particles';
import { Fill } from '../../../engine/visuals/Shape';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { put, sprite, text } from '../../../ui/kit';
import TranformSceneIn from '../clips/TranformSceneIn';
import TranformSceneOut from '../clips/TranformSceneOut';
import runner from '../figures/runner';

const TIP = '合成材料可以在矿场和战斗中获得';

/** Edges of the leaves, from the middle of the screen. */
const CANOPY = 130;
const HEDGE = -150;
/** More than half the height of any phone's screen. */
const BEYOND = 900;

const art = (name: string) => picture('ui', `loading/${name}`);

export default prefab(() => {
  const root = screenBox('TransformScene');
  root.add(BlockTouches);
  // Centred on the screen, it reaches from -900 to 900.
  fill(root, 'dark', 0x1f4b48, 0, 2 * BEYOND);

  const middle = put(root, new Node('middle'));
  const light = art('dot');
  // The picture may be absent; the particles then get an empty list instead of an undefined entry.
  put(middle, new Node('fireflies')).add(Particles, {
    pictures: light ? [light] : [],
    rate: 6,
    burst: 14,
    life: [2, 4],
    spread: { x: 330, y: 150 },
    speed: [6, 24],
    startScale: [0.4, 1],
    endScale: 0.2,
    startOpacity: 220,
  });
  const folk = put(middle, new Node('folk'), { y: -20 });
  folk.scale = 1.6;
  folk.add(Figure, { bundle: 'ui', data: runner }).play('idle');
  const words = text(middle, 'ribbon', '加载中', { x: -14, y: -78 });
  // Starts at the right edge of the text, measured from its middle, so the words must be in place
  // first. The dots follow 12, 28 and 44 beyond that edge.
  for (const i of [0, 1, 2]) dot(middle, words.node.x + words.node.width / 2 + 12 + 16 * i, i);

  const canopy = put(root, new Node('canopy'));
  sprite(canopy, art('canopy'), { y: CANOPY + 135 });
  // The position is the middle of the fill, so half its height is added: 130 + 265 + 450 = 845
  // puts the lower edge at 395. The hedge mirrors this downwards, with its upper edge at -445.
  fill(canopy, 'leaves', 0x7dbb6c, CANOPY + 265 + BEYOND / 2, BEYOND);
  const hedge = put(root, new Node('hedge'));
  sprite(hedge, art('hedge'), { y: HEDGE - 150 });
  fill(hedge, 'leaves', 0x468f66, HEDGE - 295 - BEYOND / 2, BEYOND);

  const tip = text(root, 'wallet', TIP, { y: HEDGE - 190 }).node;
  // Hidden at first; the logic component holds the node and can show it.
  tip.active = false;
  const animation = root.add(ClipPlayer, { clips: { TranformSceneIn, TranformSceneOut } });
  root.add(TransformScene, { animation, tip });
  return root;
});

function fill(parent: Node, name: string, color: number, y: number, height: number): void {
  const node = put(parent, new Node(name, { width: 760, height }), { y });
  node.color = color;
  node.add(Fill);
}

/** One of three dots that hop in turn. */
function dot(parent: Node, x: number, i: number): void {
  // Each round lasts 1.05 seconds whatever the index, because the last delay gives back what the
  // first one took: 0.15 + 0.3 + 0.6 for dot 1. Without that the dots would lose their order.
  const { node } = text(parent, 'ribbon', '.', { x, y: -78 });
  tween(node)
    .delay(0.15 * i)
    .by(0.15, { y: 12 })
    .by(0.15, { y: -12 })
    .delay(0.75 - 0.15 * i)
    .forever()
    .start();
}
