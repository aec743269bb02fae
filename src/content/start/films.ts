// Builds the nodes of the pretend phone's reward videos. The components in src/platform/pretend/films animate them.
import { Node } from '../../engine/node';
import type { Picture } from '../../engine/pictures';
import { CatFilm } from '../../platform/pretend/films/CatFilm';
import type { Film } from '../../platform/pretend/films/Film';
import { SeedFilm } from '../../platform/pretend/films/SeedFilm';
import { TowerFilm } from '../../platform/pretend/films/TowerFilm';
import { kitPicture, type Place, put, sprite, text } from '../../ui/kit';
import { advertPicture } from './advertPage';

/** Y of the ground, from the middle of the screen. */
export const GROUND = -190;

/**
 * Stands at the same place in the seed and tower films, 30 above the ground.
 */
const folkOn = (root: Node): Node => sprite(root, advertPicture('folk'), { x: -230, y: GROUND + 30 }).node;

/** Uses the anchor of the picture, around which it turns and grows. */
function rooted(parent: Node, shown: Picture | undefined, at?: Place): Node {
  const { node } = sprite(parent, shown, at);
  // Runs after `sprite` has made the node, so the picture's own anchor replaces the one set there.
  // Object.assign hands back the same node.
  return Object.assign(node, { anchorX: shown?.anchorX, anchorY: shown?.anchorY });
}

/**
 * Builds the plant, the can and the drops, then gives them to the component; the sun comes from
 * the caller. Children of `plant` count their height from the ground, so the flower at 262 is at
 * 72 from the middle of the screen.
 */
function seed(root: Node, sun: Node): Film {
  const plant = put(root, new Node('plant'), { y: GROUND });
  const stem = sprite(plant, advertPicture('stem'), { y: 125 });
  // `stem` is the sprite and not its node, unlike the leaves and the flower, because `mode` and
  // `fill` belong to the sprite. Filling from the bottom lets it grow out of the ground.
  Object.assign(stem, { mode: 'filled', fill: 'bottom' });
  const leaves = [90, 134].map((y) => rooted(plant, advertPicture('leaf'), { y }));
  const flower = sprite(plant, advertPicture('flower'), { y: 262 }).node;
  const can = sprite(root, advertPicture('can'), { x: -140, y: GROUND + 190 }).node;
  const spout = put(root, new Node('spout'), { x: -38, y: GROUND + 150 });
  const drops = [-12, 0, 12].map((x) => sprite(spout, advertPicture('drop'), { x }).node);
  return root.add(SeedFilm, { sun, stem, leaves, flower, can, drops, folk: folkOn(root) });
}

/** From bottom to top, each slightly offset from the last. */
const STONES = [
  { x: 0, y: 44, scale: 1.25 },
  { x: 12, y: 130, scale: 1.05 },
  { x: -8, y: 203, scale: 0.9 },
  { x: 4, y: 264, scale: 0.72 },
];

function tower(root: Node): Film {
  const pile = put(root, new Node('tower'), { x: 20, y: GROUND - 14 });
  // The scale is split off, so only x and y go to `sprite` as the place. The stones stay in order
  // from bottom to top.
  const stones = STONES.map(({ scale, ...at }, i) => {
    const { node } = sprite(pile, advertPicture('pebble'), at);
    // Every second stone is mirrored by a negative x scale, so that one picture serves for all
    // without looking repeated: the second gets -1.05 across and 1.05 up.
    return Object.assign(node, { scaleX: i % 2 ? -scale : scale, scaleY: scale });
  });
  // `top` is given from the root and not from the pile. Its x of 24 is the pile's 20 plus the last
  // stone's 4, so move it along with them.
  return root.add(TowerFilm, { tower: pile, stones, folk: folkOn(root), top: { x: 24, y: GROUND + 368 } });
}

function cat(root: Node, sun: Node): Film {
  const rim = { y: GROUND + 100 };
  const sleeper = rooted(root, kitPicture('cat'), rim);
  sleeper.scale = 1.2;
  // A child of the cat, so the shut eyes take on its scale of 1.2 and follow its movements.
  const shutEyes = rooted(sleeper, advertPicture('asleep'));
  // Stands between the cat and its paws on purpose: the body goes behind the basket, the paws in
  // front. Both share `rim`, so they meet at the same edge.
  sprite(root, advertPicture('basket'), { y: GROUND + 44 });
  const paws = rooted(root, kitPicture('cat-paws'), rim);
  const dreams = put(root, new Node('dreams'), { x: 90, y: GROUND + 250 });
  const snores = [0, 1, 2].map(() => text(dreams, 'ribbon', 'Z').node);
  return root.add(CatFilm, { sun, cat: sleeper, paws, shutEyes, snores });
}

/** In playing order. */
export const films = [seed, tower, cat];
