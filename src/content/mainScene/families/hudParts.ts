// Parts of the village's HUD. Positions are for a screen of 720 x 1280, from the edge to which the part is pinned.
import { picture } from '../../../engine/bundles';
import { BlockTouches } from '../../../engine/input';
import { Node } from '../../../engine/node';
import { badge, icon, kitPicture, MinFontSize, pressable, put, rollingNumber, sprite, text } from '../../../ui/kit';
import type { ChangeNumLabel } from '../../../ui/widgets/ChangeNumLabel';

export const hudPicture = (name: string) => picture('mainScene', `hud/${name}`);

export interface Pill {
  node: Node;
  amount: ChangeNumLabel;
}

/** Amount of a currency or resource; with `press` it has a green plus. */
export function pill(parent: Node, shown: string, left: number, width: number, y: number, press?: () => void): Pill {
  const node = new Node(shown, { width, height: 56 });
  sprite(node, kitPicture('purse'), { width, height: 56 });
  icon(node, shown, shown === 'moss' ? 56 : 62, { x: 24 - width / 2 });
  const amount = rollingNumber(node, 'wallet', { x: press ? 3 : 18 });
  if (press) {
    sprite(node, kitPicture('plus'), { x: width / 2 - 22 });
    pressable(node, press);
  } else node.add(BlockTouches);
  // `left` and `y` count from the parent's upper left corner.
  put(parent, node, { x: left + width / 2 - parent.width / 2, y: parent.height / 2 - y });
  return { node, amount };
}

export function roundButton(parent: Node, name: string, shown: string, x: number, y: number, press: () => void) {
  const node = new Node(name, { width: 96, height: 96 });
  const back = put(node, new Node('back'));
  back.scale = 0.9;
  sprite(back, kitPicture('round'));
  icon(node, hudPicture(shown), 62, { y: 3 });
  const redPoint = badge(node);
  pressable(node, press);
  put(parent, node, { x: x - parent.width / 2, y: parent.height / 2 - y });
  return { node, redPoint };
}

export function toolButton(name: string, shown: Node, words: string, press: () => void): Node {
  const node = new Node(name, { width: 116, height: 112 });
  sprite(node, hudPicture('tool-btn'));
  put(node, shown, { y: 16 });
  const label = text(node, 'note', words, { y: -25, size: 23, color: 0x6b4a3a });
  // The side bar scales its buttons.
  label.node.add(MinFontSize, { size: 23 });
  pressable(node, press);
  return node;
}

export function toolIcon(shown: Parameters<typeof icon>[1]): Node {
  const holder = new Node('shown');
  icon(holder, shown, 58);
  return holder;
}
