// Buttons of all kinds. A button smaller than a finger gets a larger touch area.
import { Node } from '../../engine/node';
import type { Picture } from '../../engine/pictures';
import { Layout } from '../../engine/widgets/Layout';
import { Btn } from '../widgets/Btn';
import { BtnClose } from '../widgets/BtnClose';
import { type Glaze, glazes, Ink, MIN_TOUCH_SIZE } from './look';
import { icon, kitPicture, sprite } from './pictures';
import { type Place, put } from './place';
import { SoundButton } from './SoundButton';
import { type ButtonSize, TextButton } from './TextButton';
import { text } from './text';

export interface ButtonOptions extends Place {
  /** Default: honey. */
  glaze?: Glaze;
  press?: () => void;
  /** Shown before the text. Violet buttons have the video icon by default. */
  icon?: Picture | string;
  width?: number;
  sound?: string;
  /** See `Button`. */
  isGuarded?: boolean;
  /** Adds two leaves, for the one main action of a screen. */
  sprout?: boolean;
}

const sizes = {
  button: { width: 288, height: 100, icon: 64, rest: 6, style: 'button' },
  'small-button': { width: 168, height: 88, icon: 50, rest: 5, style: 'smallButton' },
} as const;

/** Large button, 288 x 100. */
export function textButton(parent: Node, words: string, options: ButtonOptions = {}): TextButton {
  return glazedButton(parent, words, 'button', options);
}

/** Small button for cells and cards, 168 x 88. */
export function smallButton(parent: Node, words: string, options: ButtonOptions = {}): TextButton {
  return glazedButton(parent, words, 'small-button', options);
}

function glazedButton(parent: Node, words: string, size: ButtonSize, options: ButtonOptions): TextButton {
  const { glaze = 'honey', press, icon: shown, sound, isGuarded = false, sprout, ...at } = options;
  const look = sizes[size];
  const node = new Node('button', { width: options.width ?? look.width, height: look.height });
  const leaves = sprout ? sprite(node, kitPicture('sprout'), { right: 18, y: look.height / 2 + 6 }).node : undefined;
  const face = sprite(node, kitPicture(`${size}/${glaze}`), { width: node.width, height: node.height });
  const content = put(node, new Node('content', { height: look.height }), { y: look.rest });
  const iconSprite = icon(content, shown ?? (glaze === 'violet' ? 'video' : undefined), look.icon);
  iconSprite.node.active = iconSprite.picture !== undefined;
  const label = text(content, look.style, words);
  label.node.active = words !== '';
  content.add(Layout, { gapX: 8 });
  node.add(TextButton, {
    face,
    content,
    iconSprite,
    label,
    sprout: leaves,
    size,
    rest: look.rest,
    glaze,
    press,
    isGuarded,
    ...(sound !== undefined && { sound }),
  });
  put(parent, node, at);
  return node.need(TextButton);
}

/** Button that shows a price or that it is free. Its owner emits "initBtn" on its node whenever that changes. */
export function priceButton(parent: Node, options: Omit<ButtonOptions, 'press' | 'icon'> = {}): Btn {
  const { glaze = 'leaf', ...rest } = options;
  const button = glazedButton(parent, '', 'button', { glaze, ...rest });
  const numLabel = text(button.content, 'button', '', { outline: glazes[glaze] });
  button.content.attach(button.label.node);
  return button.node.add(Btn, { button, numLabel });
}

/** Round button with an icon, 96 wide. */
export function iconButton(
  parent: Node,
  shown: Picture | string,
  { press, ...at }: Place & { press?: () => void } = {},
): SoundButton {
  const node = new Node('iconButton', { width: 96, height: 96 });
  const back = sprite(node, kitPicture('round'));
  icon(back.node, shown, 58, { y: 3 });
  put(parent, node, at);
  return node.add(SoundButton, { press, look: shrinkWhenPressed(node) });
}

export function closeButton(parent: Node, at: Place = {}): SoundButton {
  const node = new Node('BtnClose', { width: 96, height: 96 });
  sprite(node, kitPicture('close'));
  const close = node.add(BtnClose);
  put(parent, node, at);
  return node.add(SoundButton, { press: () => close.onPressed(), look: shrinkWhenPressed(node) });
}

/** Makes a node pressable, with a touch area of at least `MIN_TOUCH_SIZE`. */
export function pressable(node: Node, press: () => void): SoundButton {
  node.setSize(Math.max(node.width, MIN_TOUCH_SIZE), Math.max(node.height, MIN_TOUCH_SIZE));
  return node.add(SoundButton, { press, look: shrinkWhenPressed(node) });
}

export function link(parent: Node, words: string, press: () => void, at: Place = {}): SoundButton {
  const node = new Node('link');
  node.width = text(node, 'body', words, { color: Ink.link }).node.width;
  const button = pressable(node, press);
  put(parent, node, at);
  return button;
}

function shrinkWhenPressed(node: Node): SoundButton['look'] {
  return ({ pressed, interactable }) => {
    node.scale = pressed ? 0.92 : 1;
    node.effect = interactable ? undefined : { kind: 'grey', strength: 1 };
  };
}

/** Red dot at the upper right corner of `parent`, for something that needs attention. */
export function badge(parent: Node): Node {
  const { node } = sprite(parent, kitPicture('badge'), { right: -4, top: -4 });
  node.name = 'badge';
  node.active = false;
  return node;
}
