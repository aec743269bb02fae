// Common parts of the pretend phone's adverts.
import { picture } from '../../engine/bundles';
import { BlockTouches } from '../../engine/input';
import { Node } from '../../engine/node';
import type { Picture } from '../../engine/pictures';
import { screenBox } from '../../engine/screen';
import type { Label } from '../../engine/visuals/Label';
import { Fill } from '../../engine/visuals/Shape';
import { Ink, put, text } from '../../ui/kit';

/** Height that covers any phone's screen. */
export const TALLEST = 1800;

/** Background that covers the game and blocks touches. */
export function advertPage(name: string, color: number): Node {
  const root = screenBox(name);
  root.add(BlockTouches);
  // Put in before the page is returned, so it comes ahead of everything a caller adds later.
  put(root, filled(720, TALLEST, color));
  return root;
}

export function advertPicture(name: string): Picture | undefined {
  // The result can be undefined, so callers have to pass it on or read it with `?.`.
  return picture('start', `advert/${name}`);
}

export function pill(parent: Node, width: number): Label {
  const node = put(parent, new Node('pill', { width, height: 60 }));
  // The opacity is set on the returned back alone and not on the pill, so the text isn't dimmed
  // with it. A radius of 30 is half the height of 60, which makes the ends fully round.
  put(node, filled(width, 60, Ink.dim, 30)).opacity = 170;
  return text(node, 'wallet');
}

function filled(width: number, height: number, color: number, radius = 0): Node {
  const node = new Node('back', { width, height });
  node.color = color;
  node.add(Fill, { radius });
  return node;
}
