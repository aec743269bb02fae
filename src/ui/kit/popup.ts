// The wooden frame with its paper, in which nearly every panel lives: dim, ribbon, close button and moss included.
import { BlockTouches } from '../../engine/input';
import { Node } from '../../engine/node';
import { screenBox } from '../../engine/screen';
import type { Label } from '../../engine/visuals/Label';
import { Fill } from '../../engine/visuals/Shape';
import { Button } from '../../engine/widgets/Button';
import { Layout } from '../../engine/widgets/Layout';
import { UiPanel } from '../UiPanel';
import { closeButton } from './buttons';
import { Dim } from './Dim';
import { FullHeight, fullHeight } from './FullHeight';
import { Gap, Ink, Paper } from './look';
import { kitPicture, sprite } from './pictures';
import { put } from './place';
import type { SoundButton } from './SoundButton';
import { text } from './text';

export interface PopupOptions {
  title?: string;
  width?: number;
  /** Without one the panel is a column and as high as what stands in its body; 'screen': as high as there is room. */
  height?: number | 'screen';
  /** Between the parts of the column. */
  gap?: number;
  close?: boolean;
  /** A tap beside the frame closes it too. */
  closeOutside?: boolean;
  moss?: boolean;
  /** How it comes and goes, and with which sounds. */
  panel?: Partial<
    Pick<UiPanel, 'openAnim' | 'closeAnim' | 'isPanelSound' | 'openSound' | 'closeSound' | 'isShowBanner'>
  >;
}

export interface Popup {
  /** What the prefab returns; the panel's own components go here. */
  root: Node;
  /** The wood; what leans over the edge hangs here. */
  frame: Node;
  /** The free paper inside: put everything here. Its origin is its middle. */
  body: Node;
  panel: UiPanel;
  title: Label | undefined;
  close: SoundButton | undefined;
}

/** From the frame's edges to the free paper. */
const EDGE = { top: 44, topWithRibbon: 70, side: 44, bottom: 64 };
/** So far from the middle the close button may go, or it would leave the screen. */
const CLOSE = 312;

export function popup(options: PopupOptions = {}): Popup {
  const { width = 640, height, gap = Gap.groups, close = true, moss = true } = options;
  const root = screenBox('panel');
  const behind = dim(root);
  const frame = put(root, new Node('frame', { width, height: height === 'screen' ? fullHeight() : (height ?? 0) }));
  const panel = root.add(UiPanel, { panel: frame, ...options.panel });
  if (options.closeOutside) {
    behind.add(Button, { press: () => panel.close() });
    frame.add(BlockTouches);
  }
  const wood = sprite(frame, kitPicture('panel'));
  const corners = moss ? [sprite(frame, kitPicture('moss')), sprite(frame, kitPicture('moss'))] : [];
  const top = options.title === undefined ? EDGE.top : EDGE.topWithRibbon;
  const body = put(frame, new Node('body', { width: width - 2 * EDGE.side }));
  body.color = Paper.panel;
  const title = options.title === undefined ? undefined : ribbon(frame, options.title);
  const button = close ? closeButton(frame) : undefined;

  const arrange = () => {
    wood.node.setSize(frame.width, frame.height);
    if (height !== undefined) body.height = frame.height - top - EDGE.bottom;
    body.y = (EDGE.bottom - top) / 2;
    if (title) title.node.parent!.y = frame.height / 2 - 7;
    if (button) Object.assign(button.node, { x: Math.min(frame.width / 2 - 24, CLOSE), y: frame.height / 2 - 24 });
    corners.forEach(({ node }, i) => {
      const side = i === 0 ? -1 : 1;
      Object.assign(node, { x: (side * frame.width) / 2, y: (-side * frame.height) / 2, angle: i * 180 });
    });
  };
  frame.on('SIZE_CHANGED', arrange, frame);
  if (height === undefined) {
    body.on('SIZE_CHANGED', () => frame.setSize(width, body.height + top + EDGE.bottom), body);
    body.add(Layout, { kind: 'column', gapY: gap, padY: 8 }).refresh();
  }
  if (height === 'screen') frame.add(FullHeight);
  arrange();
  return { root, frame, body, panel, title, close: button };
}

/** Darkens what lies behind and keeps fingers off it. */
export function dim(root: Node): Node {
  const node = put(root, new Node('dim', { width: root.width, height: root.height }));
  node.color = Ink.dim;
  node.add(Fill);
  node.add(BlockTouches);
  node.add(Dim);
  return node;
}

/** A title; the ribbon grows with it. */
export function ribbon(parent: Node, words: string): Label {
  const back = sprite(parent, kitPicture('ribbon'));
  const label = text(back.node, 'ribbon', words, { y: 10 });
  const least = back.node.width;
  const stretch = () => {
    back.node.width = Math.max(least, label.node.width + 200);
  };
  label.node.on('SIZE_CHANGED', stretch, label);
  stretch();
  return label;
}
