// Draws the sheets of pictures on the device, at its own sharpness, and finds single pictures on them. A sheet that
// nobody has looked at for long gives its memory back when it gets scarce, and is drawn again once it is wanted.
import { log } from '../log';
import { pause } from '../pause';
import type { Picture, PictureGroup, PictureSheet } from '../pictures';
import { screen } from '../screen';
import type { Gpu } from './Gpu';
import { type Cut, Texture } from './Texture';

const MOST_WIDTH = 2048;
const MOST_HEIGHT = 4096;
/** Bytes of textures above which those out of use go. */
const MEMORY = 160e6;
/** Frames after which a texture counts as out of use. */
const OLD = 600;
/** Milliseconds until a sheet that could not be fetched is tried again. */
const RETRY = 3000;
/** By how much the screen has to be sharper than a sheet for drawing it again. */
const SHARPER = 1.15;

/** Pixels that are drawn at once: a few milliseconds' work. A sheet takes half as long like this as in one piece. */
const STRIP = 1 << 17;

interface Drawn {
  readonly sheet: PictureSheet;
  readonly texture: Texture;
  /** Pixels a design unit. */
  scale: number;
  drawing: Promise<void> | undefined;
  /** By the browser's clock, in milliseconds. */
  triedAt: number;
  /** Its file's text, once it is here: after an update the server no longer has it. */
  svg: string | undefined;
}

export class Sheets {
  /** Whether the file of a picture in sight has not come. */
  lacksFiles = false;
  private readonly sheets = new Map<string, Drawn>();
  private readonly cuts = new WeakMap<Picture, Cut>();
  /** Those of images from elsewhere that are on the device now. */
  private readonly images = new Set<Texture>();
  private queue: Promise<void> = Promise.resolve();
  private frame = 0;

  /** Draws with the processor: a weak graphics card takes seconds for so many curves. */
  private readonly pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;

  constructor(private readonly gpu: Gpu) {}

  /** Fails when a sheet cannot be fetched. */
  async prepare({ sheets }: PictureGroup): Promise<void> {
    await Promise.all(sheets.map((sheet) => this.draw(this.entry(sheet))));
  }

  /** Only brings the files, so that they can be drawn at any time. */
  async fetch({ sheets }: PictureGroup): Promise<void> {
    await Promise.all(sheets.map((sheet) => textOf(this.entry(sheet))));
  }

  cut(picture: Picture): Cut {
    let cut = this.cuts.get(picture);
    if (!cut) {
      cut = picture.source ? wholeOf(picture) : cutOf(picture, this.entry(picture.sheet).texture);
      this.cuts.set(picture, cut);
    }
    if (picture.source && !cut.texture.handle) this.show(cut.texture, picture.source as TexImageSource);
    return cut;
  }

  /** Once a frame. */
  keep(frame: number): void {
    this.frame = frame;
    this.lacksFiles = false;
    const now = performance.now();
    for (const drawn of this.sheets.values()) {
      const { texture, drawing, triedAt, svg } = drawn;
      const wanted = texture.used > frame - 2;
      if (wanted && !svg) this.lacksFiles = true;
      if (drawing || now < triedAt + RETRY) continue;
      if (!wanted || (texture.handle && scaleOf(drawn.sheet) <= drawn.scale * SHARPER)) continue;
      void this.drawAgain(drawn);
    }
    for (const texture of this.images) {
      if (texture.used > frame - OLD) continue;
      this.gpu.release(texture);
      this.images.delete(texture);
    }
    if (this.gpu.memory > MEMORY) this.releaseOldest();
  }

  get isDrawing(): boolean {
    for (const { drawing } of this.sheets.values()) if (drawing) return true;
    return false;
  }

  /** The device has taken all textures away. Answers when those in sight are there again, or cannot be drawn. */
  async lost(): Promise<void> {
    for (const texture of this.images) texture.handle = undefined;
    this.images.clear();
    const inSight: Promise<void>[] = [];
    for (const drawn of this.sheets.values()) {
      drawn.texture.handle = undefined;
      drawn.triedAt = -RETRY;
      if (drawn.texture.used > this.frame - 2) inSight.push(this.drawAgain(drawn));
    }
    await Promise.all(inSight);
  }

  private drawAgain(drawn: Drawn): Promise<void> {
    return this.draw(drawn).catch((error: Error) => {
      log.warn(`Sheet ${drawn.sheet.url} was not drawn:`, error.message);
    });
  }

  private releaseOldest(): void {
    let oldest: Texture | undefined;
    for (const { texture } of this.sheets.values()) {
      if (texture.handle && texture.used < (oldest?.used ?? this.frame - OLD)) oldest = texture;
    }
    if (oldest) this.gpu.release(oldest);
  }

  private entry(sheet: PictureSheet): Drawn {
    let drawn = this.sheets.get(sheet.url);
    if (!drawn) {
      drawn = { sheet, texture: new Texture(), scale: 0, drawing: undefined, triedAt: -RETRY, svg: undefined };
      this.sheets.set(sheet.url, drawn);
    }
    return drawn;
  }

  private draw(drawn: Drawn): Promise<void> {
    const { sheet, texture } = drawn;
    if (texture.handle && scaleOf(sheet) <= drawn.scale * SHARPER) return Promise.resolve();
    if (drawn.drawing) return drawn.drawing;
    drawn.triedAt = performance.now();
    // A file that hangs holds up none of the others.
    const done = textOf(drawn).then((svg) => this.inTurn(() => this.paint(drawn, svg)));
    drawn.drawing = done.finally(() => {
      drawn.drawing = undefined;
    });
    return drawn.drawing;
  }

  /** One after the other: there is one pen. */
  private inTurn(paint: () => Promise<void>): Promise<void> {
    const done = this.queue.then(paint);
    this.queue = done.catch(() => {});
    return done;
  }

  private async paint(drawn: Drawn, svg: string): Promise<void> {
    const { sheet, texture } = drawn;
    const scale = scaleOf(sheet);
    const width = Math.round(sheet.width * scale);
    const height = Math.round(sheet.height * scale);
    const image = await toImage(svg, width, height);
    while (!this.gpu.complete(await this.fill(image, width, height), texture)) {
      if (this.gpu.gl.isContextLost()) throw new Error('the device has taken the graphics away');
    }
    texture.used = this.frame;
    drawn.scale = scale;
  }

  /** Strip by strip, so that frames and touches come in between. Half of it must not be seen, so it is a new texture. */
  private async fill(image: HTMLImageElement, width: number, height: number): Promise<Texture> {
    const { gpu, pen } = this;
    const texture = new Texture();
    gpu.blank(texture, width, height, true);
    const rows = Math.ceil(STRIP / width);
    Object.assign(pen.canvas, { width, height: rows });
    for (let top = 0; top < height; top += rows) {
      await pause();
      pen.clearRect(0, 0, width, rows);
      pen.drawImage(image, 0, -top, width, height);
      gpu.patch(texture, 0, top, width, Math.min(rows, height - top), pen.canvas);
    }
    return texture;
  }

  private show(texture: Texture, image: TexImageSource): void {
    const { width, height } = image as ImageBitmap;
    this.gpu.upload(texture, image, width, height);
    texture.used = this.frame;
    this.images.add(texture);
  }
}

/** Where a picture lies on the texture of its sheet. */
export function cutOf(picture: Picture, texture: Texture): Cut {
  const { x, y, width, height, sheet } = picture;
  return {
    texture,
    u0: x / sheet.width,
    u1: (x + width) / sheet.width,
    vTop: y / sheet.height,
    vBottom: (y + height) / sheet.height,
    ...edgesOf(picture),
  };
}

function wholeOf(picture: Picture): Cut {
  return { texture: new Texture(), u0: 0, u1: 1, vTop: 0, vBottom: 1, ...edgesOf(picture) };
}

function edgesOf({ width, height, anchorX, anchorY }: Picture) {
  return {
    left: -anchorX * width,
    right: (1 - anchorX) * width,
    bottom: -anchorY * height,
    top: (1 - anchorY) * height,
  };
}

function scaleOf({ width, height }: PictureSheet): number {
  return Math.min(screen.sharpness, MOST_WIDTH / width, MOST_HEIGHT / height);
}

async function textOf(drawn: Drawn): Promise<string> {
  drawn.svg ??= await fetchText(drawn.sheet.url);
  return drawn.svg;
}

async function fetchText(url: string): Promise<string> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`${answer.status} for ${url}`);
  const text = (await answer.text()).trim();
  // Some servers send their start page in place of what they don't have.
  if (!text.startsWith('<svg') || !text.endsWith('</svg>')) throw new Error(`${url} is no whole picture`);
  return text;
}

/** The image gets its final size in the text itself: some browsers draw at that size and then only enlarge. */
async function toImage(svg: string, width: number, height: number): Promise<HTMLImageElement> {
  const sized = svg.replace(/<svg\b[^>]*>/, (head) => {
    const bare = head.replace(/\s(?:width|height|preserveAspectRatio)="[^"]*"/g, '');
    return bare.replace('<svg', `<svg width="${width}" height="${height}" preserveAspectRatio="none"`);
  });
  const url = URL.createObjectURL(new Blob([sized], { type: 'image/svg+xml' }));
  const image = new Image();
  try {
    // Not every browser can `decode` an SVG.
    await new Promise((loaded, failed) => {
      image.onload = loaded;
      image.onerror = () => failed(new Error('the browser cannot read it'));
      image.src = url;
    });
  } finally {
    URL.revokeObjectURL(url);
  }
  return image;
}
