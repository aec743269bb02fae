// Parts of panels: cards, groups, bars and so on.
import { Node } from '../../engine/node';
import type { Picture } from '../../engine/pictures';
import type { Label } from '../../engine/visuals/Label';
import { Layout, type LayoutKind } from '../../engine/widgets/Layout';
import { ProgressBar } from '../../engine/widgets/ProgressBar';
import type { ChangeNumLabel } from '../widgets/ChangeNumLabel';
import { pressable } from './buttons';
import { Gap, Paper } from './look';
import { icon, kitPicture, sprite } from './pictures';
import { type Place, put } from './place';
import { rollingNumber, text } from './text';

export interface BoxOptions extends Place {
  width: number;
  height: number;
}

/** Sheet of cream paper that groups related content. */
export function card(parent: Node, { width, height, ...at }: BoxOptions): Node {
  return put(parent, cell({ width, height }), at);
}

/** Card without a parent, for the root of a list cell. */
export function cell({ width, height }: { width: number; height: number }): Node {
  const node = new Node('card', { width, height });
  node.color = Paper.card;
  sprite(node, kitPicture('card'), { width, height });
  return node;
}

/** Flat sheet for a list below tabs. */
export function page(parent: Node, { width, height, ...at }: BoxOptions): Node {
  const node = new Node('page', { width, height });
  node.color = Paper.page;
  sprite(node, kitPicture('page'), { width, height });
  return put(parent, node, at);
}

export interface GroupOptions extends Place {
  gap?: number;
  align?: 'start' | 'center' | 'end';
  /** Width of a grid, or minimum width of a column. */
  width?: number;
}

/** Places children side by side. The group fits its size to them and grows away from the edge given in its place. */
export function row(parent: Node, options: GroupOptions = {}): Node {
  return group(parent, 'row', options);
}

export function column(parent: Node, options: GroupOptions = {}): Node {
  return group(parent, 'column', options);
}

/** Places children in rows of the given width. */
export function grid(parent: Node, options: GroupOptions = {}): Node {
  return group(parent, 'grid', options);
}

function group(parent: Node, kind: LayoutKind, { gap = Gap.inGroup, align = 'center', width, ...at }: GroupOptions) {
  const node = new Node(kind, { width: width ?? 0 });
  if (at.left !== undefined) node.anchorX = 0;
  else if (at.right !== undefined) node.anchorX = 1;
  if (at.top !== undefined) node.anchorY = 1;
  else if (at.bottom !== undefined) node.anchorY = 0;
  node.add(Layout, { kind, gapX: gap, gapY: gap, align });
  return put(parent, node, at);
}

export interface BarOptions extends Place {
  fill?: 'berry' | 'sky' | 'leaf' | 'honey';
  width?: number;
  progress?: number;
}

export interface Bar {
  node: Node;
  bar: ProgressBar;
  label: Label;
}

export function bar(parent: Node, options: BarOptions = {}): Bar {
  const { fill = 'leaf', width = 300, progress = 0, ...at } = options;
  const node = new Node('bar', { width, height: 44 });
  sprite(node, kitPicture('bar/track'), { width, height: 44 });
  const inner = sprite(node, kitPicture(`bar/${fill}`), { width: width - 8, height: 36 });
  inner.node.anchorX = 0;
  inner.node.x = -width / 2 + 4;
  const label = text(node, 'wallet');
  put(parent, node, at);
  const made = node.add(ProgressBar, { bar: inner.node, full: width - 8, least: 36 });
  made.progress = progress;
  return { node, bar: made, label };
}

export interface WalletOptions extends Place {
  icon: Picture | string;
  /** If set, the pill shows a green plus and can be pressed. */
  press?: () => void;
}

/** Shows how much of an item the player owns. Returns the amount. */
export function walletPill(parent: Node, { icon: shown, press, ...at }: WalletOptions): ChangeNumLabel {
  const node = new Node('wallet', { width: 212, height: 64 });
  sprite(node, kitPicture('purse'), { width: 204, height: 56, x: 4 });
  icon(node, shown, 68, { x: -90 });
  const amount = rollingNumber(node, 'wallet', { x: press ? -4 : 14 });
  if (press) sprite(node, kitPicture('plus'), { x: 82 });
  put(parent, node, at);
  if (press) pressable(node, press);
  return amount;
}

/** Dark banner with one line, for short messages. */
export function tipBanner(parent: Node, words = '', at: Place = {}): Label {
  const { node } = sprite(parent, kitPicture('tip'), at);
  return text(node, 'wallet', words, { width: node.width - 200, height: 44 });
}
