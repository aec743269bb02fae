// Standard panel, used by nearly every prefab: wooden frame, paper, dark background, title ribbon, close button and
// moss.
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
  /** Default: fits the content, which becomes a column. 'screen': as high as the screen allows. */
  height?: number | 'screen';
  /** Distance of the frame's middle above the middle of the screen. */
  lift?: number;
  gap?: number;
  close?: boolean;
  /**
   * Taps that press the close button: only those on it, also those beside the frame, or all that press nothing else.
   * 'button' is for panels that refuse something when they close, and for notices that open by themselves.
   */
  closeOn?: 'button' | 'outside' | 'anywhere';
  moss?: boolean;
  panel?: Partial<
    Pick<UiPanel, 'openAnim' | 'closeAnim' | 'isPanelSound' | 'openSound' | 'closeSound' | 'isShowBanner'>
  >;
}

export interface Popup {
  /** Return value of the prefab. Add the panel's own components here. */
  root: Node;
  /** Wooden frame. Attach decorations of its edges here. */
  frame: Node;
  /** Content area inside the frame. Its origin is its centre. */
  body: Node;
  panel: UiPanel;
  title: Label | undefined;
  close: SoundButton | undefined;
}

/** Distances between frame and content area. */
const EDGE = { top: 44, topWithRibbon: 70, side: 44, bottom: 64 };
/** Largest `x` of the close button, so that it stays on the screen. */
const CLOSE = 312;

export function popup(options: PopupOptions = {}): Popup {
  const { width = 640, height, lift = 0, gap = Gap.groups, close = true, moss = true } = options;
  const { closeOn = close ? 'outside' : 'button' } = options;
  const root = screenBox('panel');
  const behind = dim(root);
  // A node of its own, because the panel's animation moves the frame.
  const stand = lift ? put(root, new Node('stand'), { y: lift }) : root;
  const frame = put(stand, new Node('frame', { width, height: height === 'screen' ? fullHeight() : (height ?? 0) }));
  const panel = root.add(UiPanel, { panel: frame, ...options.panel });
  const wood = sprite(frame, kitPicture('panel'));
  const corners = moss ? [sprite(frame, kitPicture('moss')), sprite(frame, kitPicture('moss'))] : [];
  const top = options.title === undefined ? EDGE.top : EDGE.topWithRibbon;
  const body = put(frame, new Node('body', { width: width - 2 * EDGE.side }));
  body.color = Paper.panel;
  const title = options.title === undefined ? undefined : ribbon(frame, options.title);
  const button = close ? closeButton(frame) : undefined;
  // Guarded, because a quick second tap on what opens the panel often lands beside the frame.
  if (closeOn !== 'button') behind.add(Button, { isGuarded: true, press: () => button?.click() });
  if (closeOn === 'outside') frame.add(BlockTouches);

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

/** Dark background that blocks touches. */
export function dim(root: Node): Node {
  const node = put(root, new Node('dim', { width: root.width, height: root.height }));
  node.color = Ink.dim;
  node.add(Fill);
  node.add(BlockTouches);
  node.add(Dim);
  return node;
}

/** Title on a ribbon that grows with the text. */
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
