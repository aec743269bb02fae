// Every letter is drawn once for each size and kept on a page; texts are put together from these, so that numbers may
// change in every frame. Letters are white: colour comes with the drawing.
import { font } from '../text/font';
import type { Gpu } from './Gpu';
import { type Cut, Texture } from './Texture';

const PAGE = 1024;
/** Above so many pages all letters are forgotten, and those in use drawn again. */
const MOST_PAGES = 6;
const GAP = 1;
const DIGITS = '0123456789';

interface Page {
  readonly texture: Texture;
  x: number;
  y: number;
  /** Height of the row that is being filled. */
  row: number;
}

/** A letter's cut counts in pixels from its pen point on the base line; null for one without ink. */
export type Face = Map<string, Cut | null>;

export class Letters {
  private faces = new Map<number, Face>();
  private pages: Page[] = [];
  private readonly pen: CanvasRenderingContext2D;

  constructor(private readonly gpu: Gpu) {
    this.pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
  }

  /** All letters of one size in pixels; `outline` is the width of a border round them, 0 for the letters alone. */
  face(size: number, bold: boolean, outline: number): Face {
    const key = (size * 256 + Math.round(outline * 4)) * 2 + (bold ? 1 : 0);
    let face = this.faces.get(key);
    if (!face) {
      face = new Map();
      this.faces.set(key, face);
    }
    return face;
  }

  letter(face: Face, letter: string, size: number, bold: boolean, outline: number): Cut | null {
    if (!face.has(letter)) {
      // Numbers change all the time, and ten letters at once cost little more than one.
      for (const one of DIGITS.includes(letter) ? DIGITS : [letter]) face.set(one, this.draw(one, size, bold, outline));
    }
    return face.get(letter) ?? null;
  }

  /** Before a frame: nothing that is being drawn may lose its place. */
  keep(): void {
    if (this.pages.length > MOST_PAGES) this.forget();
  }

  /** The device has taken all textures away. */
  lost(): void {
    for (const { texture } of this.pages) texture.handle = undefined;
    this.forget();
  }

  /** Those in use are drawn again in the next frame. */
  forget(): void {
    this.faces = new Map();
    // Never filled again: what is left of old letters would show as thin lines round the new ones.
    for (const { texture } of this.pages.splice(0)) this.gpu.release(texture);
  }

  private draw(letter: string, size: number, bold: boolean, outline: number): Cut | null {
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

    const page = this.room(width, height);
    this.gpu.patch(page.texture, page.x, page.y, width, height, canvas);
    const cut: Cut = {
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
    return cut;
  }

  /** A page whose pen stands at a free place of that size. */
  private room(width: number, height: number): Page {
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
