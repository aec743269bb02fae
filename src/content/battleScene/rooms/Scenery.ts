// The land round a fight: strips that go on for ever, trunks that reach up to the edge of the screen, crowns that hang
// from it, and single things. Its pictures are drawn on the device when the room comes up, and only those of this room.
import { drawBundle, load, picture } from '../../../engine/bundles';
import { Component, type Need } from '../../../engine/component';
import { Node } from '../../../engine/node';
import type { Picture } from '../../../engine/pictures';
import { DESIGN_HEIGHT, screen } from '../../../engine/screen';
import { type ParticleSettings, Particles } from '../../../engine/visuals/Particles';
import { Sprite } from '../../../engine/visuals/Sprite';
import { ANNOUNCE } from '../families/lazyPictures';

/** Strips begin so far left of the room, for a shaken camera, and reach this far: the nearest layer goes by most. */
const BEFORE = 40;
const LENGTH = 2040;
/** Units of the next one that each piece of a strip shows on either side, so that no seam comes up between them. */
const OVERLAP = 2;
/** By how much a crown hangs down on a screen of 9:16, and how much of any further height it takes. */
const CROWN = 120;
const CROWN_SHARE = 0.45;

export interface Piece {
  picture: string;
  /**
   * `strip` repeats sideways, `wide` is pulled sideways; `sky` is pulled both ways and `tall` only up, to the edge of
   * the screen.
   */
  kind: 'strip' | 'wide' | 'sky' | 'tall' | 'crown' | 'hanging' | 'thing' | 'glow';
  x: number;
  y: number;
  scale: number;
  color?: number;
  opacity?: number;
  flip?: boolean;
}

type More = Partial<Omit<Piece, 'kind' | 'picture' | 'x' | 'y'>>;

export const strip = (name: string, y: number, more?: More): Piece => piece('strip', name, 0, y, more);
export const wide = (name: string, y: number, more?: More): Piece => piece('wide', name, 0, y, more);
export const sky = (y: number, more?: More): Piece => piece('sky', 'sky', 0, y, more);
export const tall = (name: string, x: number, y: number, more?: More): Piece => piece('tall', name, x, y, more);
/** A strip along the upper edge of the screen. */
export const crown = (): Piece => piece('crown', 'canopy', 0, 0);
/** Hangs out of the crown; `y` is how much of it stays hidden there. */
export const hanging = (name: string, x: number, y: number, more?: More): Piece => piece('hanging', name, x, y, more);
/** Stands with the middle of its foot at x, y. */
export const thing = (name: string, x: number, y: number, more?: More): Piece => piece('thing', name, x, y, more);
/** A soft light round x, y. */
export const glow = (x: number, y: number, scale: number, color: number, opacity = 255): Piece =>
  piece('glow', 'light/glow', x, y, { scale, color, opacity });

function piece(kind: Piece['kind'], name: string, x: number, y: number, more?: More): Piece {
  return { kind, picture: name, x, y, scale: 1, ...more };
}

export type Layer = 'far' | 'mid' | 'back' | 'near';

export interface SceneryLook extends Readonly<Record<Layer, readonly Piece[]>> {
  /** Folder of the pictures, and mood of the fight music. */
  layers: string;
  /** The same at every time of day. */
  hasOwnLight?: boolean;
  /** What floats in the air: pictures of the bundle's own sheet. */
  air: Partial<Omit<ParticleSettings, 'pictures'>> & { pictures: readonly string[] };
}

export class Scenery extends Component {
  look!: Need<SceneryLook>;
  far!: Need<Node>;
  mid!: Need<Node>;
  back!: Need<Node>;
  near!: Need<Node>;
  /** Whether the land can be seen. */
  ready = false;
  private waiting: (() => void)[] = [];
  private upright: { node: Node; piece: Piece; height: number }[] = [];

  override onLoad(): void {
    // Before the land, for which the fight waits: whoever comes later is whole, too.
    for (const bundle of ['character', 'battleScene']) drawBundle(bundle);
    load(this, 'battleScene', this.look.layers, 'layers', (_, pictures) => {
      if (pictures) this.build(pictures);
      this.ready = true;
      for (const call of this.waiting.splice(0)) call();
    });
    // Drawn after the land, so that the ribbons of this room come at once.
    load(this, 'battleScene', ANNOUNCE, 'layers', () => {});
  }

  override onDestroy(): void {
    screen.events.offOwner(this);
  }

  /** A room is shown when its land is there: at once, or when the pictures have been drawn. */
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
    if (kind === 'strip' || kind === 'crown') {
      const step = width - 2 * OVERLAP;
      for (let x = 0; x < (LENGTH + BEFORE - one.x) / scale; x += step) {
        const part = new Node('part', { x: x - OVERLAP, anchorX: 0, anchorY: 0 });
        node.attach(part);
        part.add(Sprite, { picture: shown });
        if (color !== undefined) part.color = color;
      }
      node.x = one.x - BEFORE;
    } else {
      node.add(Sprite, { picture: shown });
      if (color !== undefined) node.color = color;
      if (kind === 'sky' || kind === 'wide') {
        node.x = LENGTH / 2;
        // Wider than the room, since a stretched picture fades out over its last pixel.
        node.scaleX = (LENGTH * 1.25) / width;
      }
    }
    if (kind === 'sky' || kind === 'tall' || kind === 'crown' || kind === 'hanging') {
      this.upright.push({ node, piece: one, height });
    }
    return node;
  }

  /** To the height of the screen. */
  private fit(): void {
    const deep = CROWN + (screen.height - DESIGN_HEIGHT) * CROWN_SHARE;
    for (const { node, piece, height } of this.upright) {
      const top = screen.height + 20;
      if (piece.kind === 'crown') node.y = top - Math.min(deep + 20, height);
      else if (piece.kind === 'hanging') node.y = top - deep - height + piece.y;
      else node.scaleY = (top - piece.y) / height;
    }
  }
}
