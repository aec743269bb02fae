// Background and foreground of a room: repeated strips, trunks and a canopy that reach the upper edge of the screen,
// and single objects. Their pictures are only drawn for the current room.
import { drawBundle, load, picture } from '../../../engine/bundles';
import { Component, type Need } from '../../../engine/component';
import { Node } from '../../../engine/node';
import type { Picture } from '../../../engine/pictures';
import { DESIGN_HEIGHT, screen } from '../../../engine/screen';
import { type ParticleSettings, Particles } from '../../../engine/visuals/Particles';
import { Sprite } from '../../../engine/visuals/Sprite';
import { ANNOUNCE } from '../families/lazyPictures';

/** Strips begin this far left of the room, because the camera may shake. */
const MARGIN_LEFT = 40;
/** x at which strips end: far enough for the foreground, which scrolls fastest. */
const STRIP_END = 2040;
/** Width by which a strip's picture continues beyond each end, so that its parts overlap. */
const OVERLAP = 2;
/** Height of the canopy on a screen of 9:16, and its share of any additional height. */
const CANOPY = 120;
const CANOPY_SHARE = 0.45;

export interface Piece {
  picture: string;
  /**
   * `strip` is repeated horizontally. `wide` is stretched to the room's width, `tall` to the upper edge of the screen,
   * and `sky` to both.
   */
  kind: 'strip' | 'wide' | 'sky' | 'tall' | 'canopy' | 'hanging' | 'thing' | 'glow';
  x: number;
  y: number;
  scale: number;
  color?: number;
  opacity?: number;
  flip?: boolean;
  /** At the same place in all rooms. */
  isFixed?: boolean;
}

type PieceOptions = Partial<Omit<Piece, 'kind' | 'picture' | 'x' | 'y'>>;

export const strip = (name: string, y: number, options?: PieceOptions): Piece => piece('strip', name, 0, y, options);
export const wide = (name: string, y: number, options?: PieceOptions): Piece => piece('wide', name, 0, y, options);
export const sky = (y: number, options?: PieceOptions): Piece => piece('sky', 'sky', 0, y, options);
export const tall = (name: string, x: number, y: number, options?: PieceOptions): Piece =>
  piece('tall', name, x, y, options);
/** Canopy along the upper edge of the screen. */
export const canopy = (): Piece => piece('canopy', 'canopy', 0, 0);
/** Hangs from the canopy, which hides the upper `y` units. */
export const hanging = (name: string, x: number, y: number, options?: PieceOptions): Piece =>
  piece('hanging', name, x, y, options);
/** Object; `x` and `y` are the middle of its lower edge. */
export const thing = (name: string, x: number, y: number, options?: PieceOptions): Piece =>
  piece('thing', name, x, y, options);
/** Soft light; `x` and `y` are its centre. */
export const glow = (x: number, y: number, scale: number, color: number, opacity = 255): Piece =>
  piece('glow', 'light/glow', x, y, { scale, color, opacity });

function piece(kind: Piece['kind'], name: string, x: number, y: number, options?: PieceOptions): Piece {
  return { kind, picture: name, x, y, scale: 1, ...options };
}

export type Layer = 'far' | 'mid' | 'back' | 'near';

export interface SceneryLook extends Readonly<Record<Layer, readonly Piece[]>> {
  /** Folder of the pictures, and mood of the fight music. */
  layers: string;
  /** Looks the same at every time of day. */
  hasOwnLight?: boolean;
  /** Particles in the air. Their pictures are in the `art` folder of this bundle. */
  air: Partial<Omit<ParticleSettings, 'pictures'>> & { pictures: readonly string[] };
}

export class Scenery extends Component {
  look!: Need<SceneryLook>;
  far!: Need<Node>;
  mid!: Need<Node>;
  back!: Need<Node>;
  near!: Need<Node>;
  /** True once the pictures are shown. */
  ready = false;
  private waiting: (() => void)[] = [];
  private fitted: { node: Node; piece: Piece; height: number }[] = [];

  override onLoad(): void {
    // Draws the pictures of fighters and effects first. The fight waits for the scenery, so all are complete then.
    for (const bundle of ['character', 'battleScene']) drawBundle(bundle);
    load(this, 'battleScene', this.look.layers, 'layers', (_, pictures) => {
      if (pictures) this.build(pictures);
      this.ready = true;
      for (const call of this.waiting.splice(0)) call();
    });
    // Loads the announcements' pictures now, so that they don't delay an announcement.
    load(this, 'battleScene', ANNOUNCE, 'layers', () => {});
  }

  override onDestroy(): void {
    screen.events.offOwner(this);
  }

  /** Calls back once the pictures are shown, or at once if they already are. */
  whenReady(call: () => void): void {
    if (this.ready) call();
    else this.waiting.push(call);
  }

  private build(pictures: ReadonlyMap<string, Picture>): void {
    const { look } = this;
    for (const layer of ['far', 'mid', 'back', 'near'] as const) {
      for (const one of look[layer]) {
        const shown = pictures.get(one.picture) ?? picture('battleScene', one.picture);
        if (shown) this[layer].attach(this.make(one, shown));
      }
    }
    const { pictures: names, ...air } = look.air;
    const floating = new Node('air', { x: 560, y: 1100 });
    this.mid.attach(floating);
    floating.add(Particles, { pictures: names.flatMap((name) => picture('battleScene', name) ?? []), ...air });
    screen.events.on('RESIZED', this.fit, this);
    this.fit();
  }

  private make(one: Piece, shown: Picture): Node {
    const { kind, scale, color, opacity, flip } = one;
    const { width, height } = shown;
    const node = new Node(one.picture, { x: one.x, y: one.y, anchorY: kind === 'glow' ? 0.5 : 0 });
    node.scaleX = flip ? -scale : scale;
    node.scaleY = scale;
    if (opacity !== undefined) node.opacity = opacity;
    if (kind === 'strip' || kind === 'canopy') {
      const step = width - 2 * OVERLAP;
      // Without its left edge, whose blurred pixels would be a seam. The next part covers the right one.
      const repeated = { ...shown, x: shown.x + OVERLAP, width: width - OVERLAP };
      for (let x = 0; x < (STRIP_END + MARGIN_LEFT - one.x) / scale; x += step) {
        const part = new Node('part', { x, anchorX: 0, anchorY: 0 });
        node.attach(part);
        part.add(Sprite, { picture: repeated });
        if (color !== undefined) part.color = color;
      }
      node.x = one.x - MARGIN_LEFT;
    } else {
      node.add(Sprite, { picture: shown });
      if (color !== undefined) node.color = color;
      if (kind === 'sky' || kind === 'wide') {
        node.x = STRIP_END / 2;
        // Wider than the room, because a stretched picture fades out at its edges.
        node.scaleX = (STRIP_END * 1.25) / width;
      }
    }
    if (kind === 'sky' || kind === 'tall' || kind === 'canopy' || kind === 'hanging') {
      this.fitted.push({ node, piece: one, height });
    }
    return node;
  }

  /** Adapts to the height of the screen. */
  private fit(): void {
    const canopyHeight = CANOPY + (screen.height - DESIGN_HEIGHT) * CANOPY_SHARE;
    for (const { node, piece, height } of this.fitted) {
      const top = screen.height + 20;
      if (piece.kind === 'canopy') node.y = top - Math.min(canopyHeight + 20, height);
      else if (piece.kind === 'hanging') node.y = top - canopyHeight - height + piece.y;
      else node.scaleY = (top - piece.y) / height;
    }
  }
}
