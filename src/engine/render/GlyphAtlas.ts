// Glyph atlas: each letter is drawn once per size, so that texts can change every frame. Letters are white; quads tint
// them.
import { font } from '../text/font';
import type { Gpu } from './Gpu';
import { Texture, type TextureRegion } from './Texture';

const PAGE = 1024;
/** With more pages than this, the atlas is cleared, and letters in use are drawn again. */
const MAX_PAGES = 6;
const GAP = 1;
const DIGITS = '0123456789';

interface Page {
  readonly texture: Texture;
  x: number;
  y: number;
  /** Height of the current row. */
  row: number;
}

/** Letters of one size. Regions are in pixels from the pen position on the base line; null for letters without ink. */
export type Face = Map<string, TextureRegion | null>;

export class GlyphAtlas {
  private faces = new Map<number, Face>();
  private pages: Page[] = [];
  private readonly pen: CanvasRenderingContext2D;

  constructor(private readonly gpu: Gpu) {
    this.pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
  }

  /** `size` is in pixels. `outline` is the width of a border around the letters, or 0. */
  face(size: number, bold: boolean, outline: number): Face {
    const key = (size * 256 + Math.round(outline * 4)) * 2 + (bold ? 1 : 0);
    let face = this.faces.get(key);
    if (!face) {
      face = new Map();
      this.faces.set(key, face);
    }
    return face;
  }

  glyph(face: Face, letter: string, size: number, bold: boolean, outline: number): TextureRegion | null {
    if (!face.has(letter)) {
      // Numbers change all the time, and drawing ten digits costs little more than drawing one.
      for (const one of DIGITS.includes(letter) ? DIGITS : [letter]) face.set(one, this.draw(one, size, bold, outline));
    }
    return face.get(letter) ?? null;
  }

  /** Clears a full atlas. Only called before a frame, because letters in use must not move. */
  clearIfFull(): void {
    if (this.pages.length > MAX_PAGES) this.clear();
  }

  /** Call this after the WebGL context was lost. */
  lost(): void {
    for (const { texture } of this.pages) texture.handle = undefined;
    this.clear();
  }

  /** Clears the atlas; letters in use are drawn again in the next frame. */
  clear(): void {
    this.faces = new Map();
    // Pages are not reused: remains of old letters would show as thin lines around the new ones.
    for (const { texture } of this.pages.splice(0)) this.gpu.release(texture);
  }

  private draw(letter: string, size: number, bold: boolean, outline: number): TextureRegion | null {
    const { pen } = this;
    const name = `${bold ? 'bold ' : ''}${size}px "${font().family}", sans-serif`;
    pen.font = name;
    const ink = pen.measureText(letter);
    const pad = Math.ceil(outline) + GAP;
    const left = Math.ceil(ink.actualBoundingBoxLeft) + pad;
    const up = Math.ceil(ink.actualBoundingBoxAscent) + pad;
    const width = left + Math.ceil(ink.actualBoundingBoxRight) + pad;
    const height = up + Math.ceil(ink.actualBoundingBoxDescent) + pad;
    if (width <= 2 * pad || height <= 2 * pad || width > PAGE || height > PAGE) return null;

    const { canvas } = pen;
    if (canvas.width < width || canvas.height < height) {
      canvas.width = Math.max(canvas.width, width);
      canvas.height = Math.max(canvas.height, height);
    }
    pen.clearRect(0, 0, width, height);
    pen.font = name;
    pen.fillStyle = '#fff';
    pen.strokeStyle = '#fff';
    pen.lineJoin = 'round';
    pen.lineWidth = outline * 2;
    if (outline > 0) pen.strokeText(letter, left, up);
    pen.fillText(letter, left, up);

    const page = this.reserve(width, height);
    this.gpu.patch(page.texture, page.x, page.y, width, height, canvas);
    const region: TextureRegion = {
      texture: page.texture,
      u0: page.x / PAGE,
      u1: (page.x + width) / PAGE,
      vTop: page.y / PAGE,
      vBottom: (page.y + height) / PAGE,
      left: -left,
      right: width - left,
      top: up,
      bottom: up - height,
    };
    page.x += width;
    return region;
  }

  /** Returns a page with free space of that size at its current position. */
  private reserve(width: number, height: number): Page {
    let page = this.pages.at(-1);
    if (page && page.x + width > PAGE) {
      page.x = 0;
      page.y += page.row;
      page.row = 0;
    }
    if (!page || page.y + height > PAGE) {
      page = { texture: new Texture(), x: 0, y: 0, row: 0 };
      this.gpu.blank(page.texture, PAGE, PAGE);
      this.pages.push(page);
    }
    page.row = Math.max(page.row, height);
    return page;
  }
}
