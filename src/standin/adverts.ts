// How the pretend phone's adverts are built.
import { picture } from '../engine/bundles';
import { BlockTouches } from '../engine/input';
import { Node } from '../engine/node';
import { pin, screenBox } from '../engine/screen';
import { Fill } from '../engine/visuals/Shape';
import { Ink, kitPicture, pressable, put, sprite, text, textButton } from '../ui/kit';
import { SplashAdvert } from './SplashAdvert';
import type { OnEnd } from './showAdvert';
import { VideoAdvert } from './VideoAdvert';

/** Higher than any phone's screen. */
const TALLEST = 1800;
const FOREST = 0x24423c;
const MEADOW = 0xa6d474;

/** Where the seed lies, from the middle of the screen. */
const SEED = -190;

const art = (name: string) => picture('start', `advert/${name}`);

/**
 * The skip button is the only part built here that calls `end`, with 'cancel'. `SplashAdvert`
 * receives `end` too, along with the sign and the label for its counter.
 */
export function splashAdvert(end: OnEnd): Node {
  const root = page('splashAdvert', FOREST);
  const sign = put(root, new Node('sign'), { y: 40 });
  sprite(sign, art('stone'), { y: 60 });
  text(sign, 'ribbon', '苔石工作室', { y: -150, size: 60 });
  const skip = pill(root, 150);
  pressable(skip.node, () => end('cancel'));
  pin(skip.node, { top: 24, right: 24 });
  root.add(SplashAdvert, { end, sign, counter: skip.label });
  return root;
}

/**
 * Builds the still scene and hands its moving parts to `VideoAdvert`. Both buttons go through
 * `film.close()`, so that component decides how the advert ends.
 */
export function videoAdvert(end: OnEnd): Node {
  const root = page('videoAdvert', MEADOW);
  // Height 1800 / 2 + 100 = 1000 around y = 400 covers -100 to 900. That reaches the top of the
  // tallest page and 100 below the middle, behind the hill.
  sprite(root, picture('start', 'title/sky'), { width: 760, height: TALLEST / 2 + 100, y: TALLEST / 4 - 50 });
  const sun = sprite(root, art('sun'), { x: 170, y: 40 }).node;
  sprite(root, art('hill'), { y: SEED - 52 });

  // Stem, leaves and flower are placed relative to the seed: the flower at 262 is 262 - 190 = 72
  // above the middle of the screen.
  const plant = put(root, new Node('plant'), { y: SEED });
  const stem = sprite(plant, art('stem'), { y: 125 });
  // Filled from the bottom, so a partly filled stem looks as if it grows out of the ground.
  Object.assign(stem, { mode: 'filled', fill: 'bottom' });
  const leaves = [sprite(plant, art('leaf'), { x: 4, y: 90 }).node, sprite(plant, art('leaf'), { x: -4, y: 130 }).node];
  const flower = sprite(plant, art('flower'), { y: 262 }).node;

  const can = put(root, new Node('can'), { x: -130, y: SEED + 190 });
  sprite(can, art('can'));
  // Beside the can in the tree, not inside it, so the drops don't turn or move along with the can.
  const spout = put(root, new Node('spout'), { x: -38, y: SEED + 150 });
  const drops = [-12, 0, 12].map((x) => sprite(spout, art('drop'), { x }).node);
  const folk = sprite(root, art('folk'), { x: -230, y: SEED + 30 }).node;

  const story = text(root, 'ribbon', '', { y: SEED - 190 });
  // `film` is declared further down. That works because the function reads it only when pressed,
  // after the whole scene is built.
  const claim = textButton(root, '领取奖励', { sprout: true, press: () => film.close() }).node;
  pin(claim, { bottom: 110 });
  const counter = pill(root, 380);
  pin(counter.node, { top: 28, left: 24 });
  const leave = sprite(root, kitPicture('close')).node;
  pressable(leave, () => film.close());
  leave.name = 'close';
  pin(leave, { top: 18, right: 18 });

  const parts = { sun, stem, leaves, flower, can, drops, folk, story, counter: counter.label, claim };
  const film = root.add(VideoAdvert, { end, ...parts });
  return root;
}

/** Covers the game, and keeps fingers off it. */
function page(name: string, color: number): Node {
  const root = screenBox(name);
  root.add(BlockTouches);
  // Taller than any screen, so the colour leaves no gap above or below.
  const back = put(root, new Node('back', { width: 720, height: TALLEST }));
  back.color = color;
  back.add(Fill);
  return root;
}

/**
 * Returns the node for placing or pressing, and the label so that a counter can change its text.
 */
function pill(parent: Node, width: number) {
  const node = put(parent, new Node('pill', { width, height: 60 }));
  const back = put(node, new Node('back', { width, height: 60 }));
  back.color = Ink.dim;
  // Set on the back alone, so the text beside it in the tree stays fully opaque.
  back.opacity = 170;
  // Half the height of 60, which makes both ends round.
  back.add(Fill, { radius: 30 });
  return { node, label: text(node, 'wallet') };
}
