// Labels in the text styles of the game.
import { Node } from '../../engine/node';
import type { Align } from '../../engine/text/layout';
import { Label, type TextFit } from '../../engine/visuals/Label';
import { RichText } from '../../engine/visuals/RichText';
import { ChangeNumLabel } from '../widgets/ChangeNumLabel';
import { type TextStyle, type TextStyleName, textStyles } from './look';
import { type Place, put } from './place';

export interface TextOptions extends Place {
  /** Lines wrap at this width. */
  width?: number;
  /** Together with `width`: the text shrinks to fit the box. */
  height?: number;
  align?: Align;
  color?: number;
  size?: number;
  /** Outline colour, for styles with an outline. */
  outline?: number;
  /** Supports `<color=#ee5f4c>…</color>` and `<size=40>…</size>`. */
  rich?: boolean;
}

/** Creates a label. When its text changes, it keeps the edge given in its place, or else its centre. */
export function text(parent: Node, style: TextStyleName, words = '', options: TextOptions = {}): Label {
  return write(parent, options.rich ? RichText : Label, style, words, options);
}

/** Number that rolls to its next value: `.setTargetNum(5)`. */
export function rollingNumber(parent: Node, style: TextStyleName, options: TextOptions = {}): ChangeNumLabel {
  return write(parent, ChangeNumLabel, style, '', options);
}

function write<L extends Label>(
  parent: Node,
  type: new () => L,
  style: TextStyleName,
  words: string,
  options: TextOptions,
): L {
  const { width, height, color, size, outline, rich: _, ...at } = options;
  const look: TextStyle = textStyles[style];
  const node = new Node('text', { width: width ?? 0, height: height ?? 0 });
  const align = options.align ?? alignOf(at);
  node.anchorX = ANCHOR[align];
  if (at.top !== undefined) node.anchorY = 1;
  else if (at.bottom !== undefined) node.anchorY = 0;
  node.color = color ?? look.color;
  const label = node.add<Label>(type, {
    // `fit` must come first: a growing text would overwrite the width of the node.
    fit: fitOf(width, height),
    size: size ?? look.size,
    bold: look.bold ?? false,
    align,
    ...(look.outline && { outline: { ...look.outline, ...(outline !== undefined && { color: outline }) } }),
    ...(look.lineHeight && height === undefined && { lineHeight: look.lineHeight }),
    text: words,
  });
  put(parent, node, at);
  return label as L;
}

const ANCHOR = { left: 0, center: 0.5, right: 1 };

function alignOf({ left, right }: Place): Align {
  if (left !== undefined) return 'left';
  return right === undefined ? 'center' : 'right';
}

function fitOf(width: number | undefined, height: number | undefined): TextFit {
  if (width === undefined) return 'grow';
  return height === undefined ? 'wrap' : 'shrink';
}
