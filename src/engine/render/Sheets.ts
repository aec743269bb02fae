// Draws picture sheets at the device's resolution, and finds single pictures on them. Phones have memory for only half
// of the sheets, so those unseen for longest are evicted.
import { log } from '../log';
import { pause } from '../pause';
import type { Picture, PictureGroup, PictureSheet } from '../pictures';
import { screen } from '../screen';
import type { Gpu } from './Gpu';
import { Texture, type TextureRegion } from './Texture';

const MAX_WIDTH = 2048;
const MAX_HEIGHT = 4096;
/** Bytes of textures above which unseen sheets are evicted. */
const MEMORY = 108e6;
/** Including mipmaps. */
const BYTES_A_PIXEL = (4 * 4) / 3;
/** Frames after which an unused image from the web is released. */
const MAX_UNUSED_FRAMES = 600;
/** Milliseconds until a failed sheet is tried again. */
const RETRY = 3000;
/** A sheet is drawn again when the screen is sharper by this factor. */
const REDRAW_FACTOR = 1.15;

/** Pixels drawn at once: a few milliseconds of work. In strips, a sheet takes half as long as in one piece. */
const STRIP = 1 << 17;
/** Milliseconds between pauses for frames while a sheet is wanted. Otherwise there is a pause after every strip. */
const PAUSE_INTERVAL = 16;

interface Drawn {
  readonly sheet: PictureSheet;
  readonly texture: Texture;
  /** Pixels per design unit. */
  scale: number;
  drawing: Promise<void> | undefined;
  /** About to be shown. Otherwise the sheet is drawn ahead of time, and evicts no other. */
  isWanted: boolean;
  /** Time of the last failure (`performance.now()`). */
  failedAt: number;
  /** Content of the file once loaded. Kept, because an update of the server may delete the file. */
  svg: string | undefined;
}

export class Sheets {
  /** The file of a picture in sight is not loaded. */
  lacksFiles = false;
  private readonly sheets = new Map<string, Drawn>();
  private readonly regions = new WeakMap<Picture, TextureRegion>();
  /** Textures of images from the web. */
  private readonly images = new Set<Texture>();
  private queue: Promise<void> = Promise.resolve();
  private frame = 0;

  /** Draws with the CPU, because weak GPUs take seconds to draw the curves of a sheet. */
  private readonly pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;

  constructor(private readonly gpu: Gpu) {}

  async prepare({ sheets }: PictureGroup, isWanted: boolean): Promise<void> {
    await Promise.all(sheets.map((sheet) => this.draw(this.entry(sheet), isWanted)));
  }

  async fetch({ sheets }: PictureGroup): Promise<void> {
    await Promise.all(sheets.map((sheet) => textOf(this.entry(sheet))));
  }

  region(picture: Picture): TextureRegion {
    let region = this.regions.get(picture);
    if (!region) {
      region = picture.source ? wholeOf(picture) : regionOf(picture, this.entry(picture.sheet).texture);
      this.regions.set(picture, region);
    }
    if (picture.source && !region.texture.handle) this.show(region.texture, picture.source as TexImageSource);
    return region;
  }

  /** Called every frame: draws sheets in sight that are missing, and evicts old ones. */
  update(frame: number): void {
    this.frame = frame;
    this.lacksFiles = false;
    const now = performance.now();
    for (const drawn of this.sheets.values()) {
      const { texture, drawing, failedAt, svg } = drawn;
      const wanted = texture.used > frame - 2;
      if (wanted && !svg) this.lacksFiles = true;
      if (now < failedAt + RETRY || (drawing && drawn.isWanted)) continue;
      if (!wanted || (texture.handle && scaleOf(drawn.sheet) <= drawn.scale * REDRAW_FACTOR)) continue;
      void this.drawAgain(drawn);
    }
    for (const texture of this.images) {
      if (texture.used > frame - MAX_UNUSED_FRAMES) continue;
      this.gpu.release(texture);
      this.images.delete(texture);
    }
    this.makeRoom(0);
  }

  get isDrawing(): boolean {
    for (const { drawing } of this.sheets.values()) if (drawing) return true;
    return false;
  }

  /** Call this after the WebGL context was lost. Resolves when the sheets in sight are drawn again or have failed. */
  async lost(): Promise<void> {
    for (const texture of this.images) texture.handle = undefined;
    this.images.clear();
    const inSight: Promise<void>[] = [];
    for (const drawn of this.sheets.values()) {
      drawn.texture.handle = undefined;
      drawn.failedAt = -RETRY;
      if (drawn.texture.used > this.frame - 2) inSight.push(this.drawAgain(drawn));
    }
    await Promise.all(inSight);
  }

  private drawAgain(drawn: Drawn): Promise<void> {
    return this.draw(drawn, true).catch((error: Error) => {
      drawn.failedAt = performance.now();
      drawn.texture.isUnreadable = drawn.svg !== undefined && !this.gpu.gl.isContextLost();
      log.warn(`Sheet ${drawn.sheet.url} was not drawn:`, error.message);
    });
  }

  /** Evicts unseen sheets until there is memory for this many more bytes. */
  private makeRoom(bytes: number): void {
    while (this.gpu.memory + bytes > MEMORY) {
      let oldest: Texture | undefined;
      for (const { texture } of this.sheets.values()) {
        if (texture.handle && texture.used <= (oldest?.used ?? this.frame - 2)) oldest = texture;
      }
      if (!oldest) return;
      this.gpu.release(oldest);
    }
  }

  private entry(sheet: PictureSheet): Drawn {
    let drawn = this.sheets.get(sheet.url);
    if (!drawn) {
      const none = { drawing: undefined, isWanted: false, failedAt: -RETRY, svg: undefined };
      drawn = { sheet, texture: new Texture(), scale: 0, ...none };
      this.sheets.set(sheet.url, drawn);
    }
    return drawn;
  }

  private draw(drawn: Drawn, isWanted: boolean): Promise<void> {
    const { sheet, texture } = drawn;
    if (texture.handle && scaleOf(sheet) <= drawn.scale * REDRAW_FACTOR) return Promise.resolve();
    drawn.isWanted ||= isWanted;
    if (drawn.drawing) return drawn.drawing;
    // Loaded outside the queue, so that a slow file doesn't delay other sheets.
    const done = textOf(drawn).then((svg) => this.inTurn(() => this.paint(drawn, svg)));
    drawn.drawing = done.finally(() => {
      drawn.drawing = undefined;
      drawn.isWanted = false;
    });
    return drawn.drawing;
  }

  /** One sheet at a time, because all use the same canvas. */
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
    const bytes = width * height * BYTES_A_PIXEL;
    if (drawn.isWanted) this.makeRoom(bytes);
    else if (this.gpu.memory + bytes > MEMORY) return;
    const image = await toImage(svg, width, height);
    while (!this.gpu.complete(await this.fill(drawn, image, width, height), texture)) {
      if (this.gpu.gl.isContextLost()) throw new Error('the device has taken the graphics away');
    }
    // Sheets that were never in sight are evicted first, the latest before the others.
    texture.used = drawn.isWanted ? this.frame : 0;
    drawn.scale = scale;
  }

  /**
   * Draws in strips, so that frames and touches run in between; on a new texture, because a half-drawn one must not
   * show.
   */
  private async fill(drawn: Drawn, image: HTMLImageElement, width: number, height: number): Promise<Texture> {
    const { gpu, pen } = this;
    const texture = new Texture();
    gpu.blank(texture, width, height, true);
    const rows = Math.ceil(STRIP / width);
    Object.assign(pen.canvas, { width, height: rows });
    let turn = 0;
    for (let top = 0; top < height; top += rows) {
      if (!drawn.isWanted || performance.now() > turn + PAUSE_INTERVAL) {
        await pause();
        turn = performance.now();
      }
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

/** Position of a picture on the texture of its sheet. */
export function regionOf(picture: Picture, texture: Texture): TextureRegion {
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

function wholeOf(picture: Picture): TextureRegion {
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
  return Math.min(screen.sharpness, MAX_WIDTH / width, MAX_HEIGHT / height);
}

async function textOf(drawn: Drawn): Promise<string> {
  drawn.svg ??= await fetchText(drawn.sheet.url);
  return drawn.svg;
}

async function fetchText(url: string): Promise<string> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`${answer.status} for ${url}`);
  const text = (await answer.text()).trim();
  // Some servers send their start page instead of an error 404.
  if (!text.startsWith('<svg') || !text.endsWith('</svg>')) throw new Error(`${url} is no whole picture`);
  return text;
}

/** Sets the image's final size in the SVG itself, because some browsers draw at the original size and then scale up. */
async function toImage(svg: string, width: number, height: number): Promise<HTMLImageElement> {
  const sized = svg.replace(/<svg\b[^>]*>/, (head) => {
    const bare = head.replace(/\s(?:width|height|preserveAspectRatio)="[^"]*"/g, '');
    return bare.replace('<svg', `<svg width="${width}" height="${height}" preserveAspectRatio="none"`);
  });
  const url = URL.createObjectURL(new Blob([sized], { type: 'image/svg+xml' }));
  const image = new Image();
  try {
    // Not every browser supports `decode` for SVG.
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
