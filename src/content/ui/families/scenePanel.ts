// Common parts of panels with a scene of their own, mainly those that open during a fight: dark background, light
// beams, and pictures placed by their own origin.
import { getAsset, load, loadBundle, picture } from '../../../engine/bundles';
import { BlockTouches } from '../../../engine/input';
import { Node } from '../../../engine/node';
import { pin, screen, screenBox } from '../../../engine/screen';
import { tween } from '../../../engine/tween';
import { Figure } from '../../../engine/visuals/Figure';
import { Fill } from '../../../engine/visuals/Shape';
import type { Sprite } from '../../../engine/visuals/Sprite';
import {
  cover,
  Ink,
  type Place,
  type Popup,
  type PopupOptions,
  popup,
  put,
  sprite,
  type TextButton,
  textButton,
} from '../../../ui/kit';
import { PanelAnim, UiPanel } from '../../../ui/UiPanel';

/** Wider than any screen, because a stretched picture fades out at its edges. */
const WIDE = 1600;

interface Dark {
  color?: number;
  /** Opacity, 0 to 1. */
  strength?: number;
}

/** Full-screen panel. Positions count from the middle of the 720 x 1280 area that every phone shows. */
export function fullPanel(dark: Dark = {}): Node {
  const root = screenBox('panel');
  root.add(UiPanel, { openAnim: PanelAnim.Fade, closeAnim: PanelAnim.Fade });
  darken(root, dark);
  return root;
}

/** Darkens the screen, and its upper and lower ends even more, so that the fight's buttons don't show through. */
function darken(root: Node, { color = Ink.dim, strength = 0.7 }: Dark = {}): void {
  const dark = cover(root, new Node('dark'));
  dark.color = color;
  dark.opacity = 255 * strength;
  dark.add(Fill);
  dark.add(BlockTouches);
  shade(root, 'bottom', 720, color);
  shade(root, 'top', 170, color);
}

export function shade(root: Node, edge: 'top' | 'bottom', height: number, color: number = Ink.dim): Node {
  const { node } = sprite(root, picture('ui', 'shade/low'), { width: WIDE, height });
  node.color = color;
  if (edge === 'top') node.scaleY = -1;
  return pin(node, edge === 'top' ? { top: -screen.safe.top } : { bottom: -screen.safe.bottom });
}

/** Covers the screen and a little more, because a stretched picture fades out at its edges. */
export function backdrop(root: Node, node: Node): Node {
  cover(root, node).scale = 1.03;
  return node;
}

export function beam(root: Node, stretch = 2.44): Node {
  const light = piece(root, 'card/beam', { name: 'beam' });
  Object.assign(light.node, { scaleX: 1.9, scaleY: stretch });
  const top = new Node('sky');
  root.attach(top).attach(light.node);
  return pin(top, { top: -screen.safe.top });
}

/** Sprite anchored at the picture's own origin. */
export function piece(
  parent: Node,
  name: string,
  { scale = 1, from = 'ui', ...at }: Place & { scale?: number; from?: string | undefined } = {},
): Sprite {
  const shown = picture(from, name);
  const made = sprite(parent, shown, at);
  const { node } = made;
  if (shown) Object.assign(node, { anchorX: shown.anchorX, anchorY: shown.anchorY });
  node.scale = scale;
  return made;
}

/** Button for other cards. Its place catches taps even while it is hidden, because the new cards fly past it. */
export function refreshButton(root: Node, y: number, press: () => void): TextButton {
  const place = put(root, new Node('refresh', { width: 300, height: 110 }), { y });
  place.add(BlockTouches);
  return textButton(place, '换一批', { glaze: 'violet', isGuarded: true, press });
}

/** Makes a part that extends beyond its button pressable, too. */
export function extendTouch(part: Node): void {
  part.on('TOUCH_START', () => {}, part);
}

/**
 * Sprite of a large picture that loads when first shown. `path` is relative to the bundle's `layers` folder:
 * "offer/wheel".
 */
export function latePiece(parent: Node, path: string, at: Place = {}): Sprite {
  const [set = '', ...rest] = path.split('/');
  const shown = sprite(parent, undefined, { name: rest.at(-1)!, ...at });
  load(shown, 'ui', set, 'layers', (_, pictures) => {
    const found = pictures?.get(rest.join('/'));
    if (!found) return;
    Object.assign(shown.node, { anchorX: found.anchorX, anchorY: found.anchorY });
    shown.picture = found;
  });
  return shown;
}

/** Rotating rays behind something rare; `size` is their scale. */
export function rays(parent: Node, { size, seconds = 8, ...at }: Place & { size: number; seconds?: number }): Node {
  const { node } = sprite(parent, picture('ui', 'glow/rays'), at);
  node.scale = size;
  // The picture repeats every 45 degrees, so a loop only needs an eighth of a turn.
  tween(node)
    .by(seconds / 8, { angle: -45 })
    .forever()
    .start();
  return node;
}

export interface Standing extends Popup {
  /** Layer behind the frame; its origin is on the frame's upper edge. */
  behind: Node;
}

/**
 * Wooden frame that grows upwards: its lower edge stays at `bottom`, above the thumbs. The panel fades in; the frame
 * can have a clip of its own.
 */
export function standingPopup(options: PopupOptions, bottom: number): Standing {
  const panelOptions = { openAnim: PanelAnim.Fade, closeAnim: PanelAnim.Fade, ...options.panel };
  const made = popup({ closeOn: 'button', ...options, panel: panelOptions });
  const { root, frame, panel } = made;
  panel.panel = undefined;
  root.find('dim')!.zIndex = -3;
  for (const edge of ['top', 'bottom'] as const) shade(root, edge, edge === 'top' ? 420 : 720).zIndex = -2;
  const behind = put(root, new Node('behind', { zIndex: -1 }));
  // Moves the frame relatively, because a clip may be moving it at the same time.
  let height = 0;
  const arrange = () => {
    frame.y += (frame.height - height) / 2;
    behind.y = bottom + frame.height;
    height = frame.height;
  };
  frame.y = bottom;
  frame.on('SIZE_CHANGED', arrange, behind);
  arrange();
  return { ...made, behind };
}

interface Part {
  plays: string;
  scale?: number;
  weapon?: string;
  /** Freezes the motion at this second. */
  still?: number;
}

/** A figure of the fight as decoration. It appears once its bundle has loaded. */
export function actor(parent: Node, name: string, { plays, scale = 1, weapon, still, ...at }: Place & Part): Figure {
  const node = put(parent, new Node(name), at);
  node.scale = scale;
  const figure = node.add(Figure);
  figure.play(plays);
  loadBundle(
    'character',
    () => {
      figure.data = getAsset('character', `figures/${name}`, 'figure');
      if (weapon) figure.player?.attach('weapon1', getAsset('character', 'figures/weapons', 'figure'), weapon);
      if (still === undefined) return;
      figure.player?.advance(still);
      figure.timeScale = 0;
    },
    figure,
  );
  return figure;
}
