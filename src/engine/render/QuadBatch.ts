// Draws all quads in as few calls as possible, usually one per frame.
import { type Clip, clipPolygon, POINT } from './clip';
import { type Gpu, MAX_QUADS, TEXTURE_SLOTS, WORDS_PER_VERTEX } from './Gpu';
import type { Texture, TextureRegion } from './Texture';

/** Transform from node space to the screen: x' = a·x + c·y + e, y' = b·x + d·y + f. */
export type Transform = Float64Array;

export const newTransform = (): Transform => Float64Array.of(1, 0, 0, 1, 0, 0);

/** Multiplies `transform` by the matrix that starts at `inner[at]`, and writes the result to `out`. */
export function multiplyTransforms(transform: Transform, inner: ArrayLike<number>, at: number, out: Transform): void {
  const a = inner[at]!;
  const b = inner[at + 1]!;
  const c = inner[at + 2]!;
  const d = inner[at + 3]!;
  const x = inner[at + 4]!;
  const y = inner[at + 5]!;
  out[0] = transform[0]! * a + transform[2]! * b;
  out[1] = transform[1]! * a + transform[3]! * b;
  out[2] = transform[0]! * c + transform[2]! * d;
  out[3] = transform[1]! * c + transform[3]! * d;
  out[4] = transform[0]! * x + transform[2]! * y + transform[4]!;
  out[5] = transform[1]! * x + transform[3]! * y + transform[5]!;
}

/** How much of a quad the masks leave visible. */
const NONE = 0;
const PART = 1;
const WHOLE = 2;

/** Shared by all instances, because a texture stores the number of only one batch. */
let batches = 0;

export class QuadBatch {
  /** Masks around the current node. */
  clips: Clip[] = [];
  frame = 0;
  /** Set when a quad was skipped because nothing is drawn on its texture yet. */
  lacksPictures = false;
  private readonly floats = new Float32Array(MAX_QUADS * 4 * WORDS_PER_VERTEX);
  private readonly words = new Uint32Array(this.floats.buffer);
  private readonly bytes = new Uint8Array(this.floats.buffer);
  private count = 0;
  private textures: Texture[] = [];
  private batch = ++batches;
  // Reused arrays, to create no garbage. `ink`: tint, light. `box`: left, right, bottom, top in node space, then on the
  // texture. `spots`: x and y of the four corners on the screen.
  private readonly ink = new Uint32Array(2);
  private readonly box = new Float64Array(8);
  private readonly spots = new Float64Array(8);

  constructor(private readonly gpu: Pick<Gpu, 'draw'>) {}

  /** Colour of the quads that follow. `add`: additive blending. */
  tint(color: number, opacity: number, add = false): void {
    const alpha = Math.min(opacity, 1);
    const red = ((color >> 16) & 255) * alpha;
    const green = ((color >> 8) & 255) * alpha;
    const blue = (color & 255) * alpha;
    this.ink[0] =
      (red + 0.5) | (((green + 0.5) | 0) << 8) | (((blue + 0.5) | 0) << 16) | (add ? 0 : (alpha * 255 + 0.5) << 24);
  }

  /** Light added to the quads that follow, and their desaturation (`grey`, 0 to 1). */
  light(color: number, strength: number, grey: number): void {
    const red = ((color >> 16) & 255) * strength;
    const green = ((color >> 8) & 255) * strength;
    const blue = (color & 255) * strength;
    this.ink[1] = red | ((green | 0) << 8) | ((blue | 0) << 16) | ((grey * 255) << 24);
  }

  /** Draws a picture in its own size around its origin. */
  picture(transform: Transform, region: TextureRegion): void {
    this.part(transform, region, region.left, region.right, region.bottom, region.top, 0, 1, 0, 1);
  }

  /** Draws a part of a picture, given as fractions from its lower left, into a box of node space. */
  part(
    transform: Transform,
    region: TextureRegion,
    left: number,
    right: number,
    bottom: number,
    top: number,
    fromX: number,
    toX: number,
    fromY: number,
    toY: number,
  ): void {
    const { box } = this;
    const wide = region.u1 - region.u0;
    const high = region.vTop - region.vBottom;
    box[0] = left;
    box[1] = right;
    box[2] = bottom;
    box[3] = top;
    box[4] = region.u0 + wide * fromX;
    box[5] = region.u0 + wide * toX;
    box[6] = region.vBottom + high * fromY;
    box[7] = region.vBottom + high * toY;
    this.add(transform, region.texture);
  }

  /** Draws a box in plain colour. */
  plain(transform: Transform, left: number, right: number, bottom: number, top: number): void {
    const { box } = this;
    box[0] = left;
    box[1] = right;
    box[2] = bottom;
    box[3] = top;
    this.add(transform, undefined);
  }

  /** Draws a convex shape: `POINT` numbers per corner, in node space. */
  shape(transform: Transform, points: readonly number[], texture?: Texture): void {
    const { spots } = this;
    const placed = points.slice();
    let left = Number.POSITIVE_INFINITY;
    let right = Number.NEGATIVE_INFINITY;
    let bottom = left;
    let top = right;
    for (let i = 0; i < placed.length; i += POINT) {
      const x = transform[0]! * points[i]! + transform[2]! * points[i + 1]! + transform[4]!;
      const y = transform[1]! * points[i]! + transform[3]! * points[i + 1]! + transform[5]!;
      placed[i] = x;
      placed[i + 1] = y;
      left = Math.min(left, x);
      right = Math.max(right, x);
      bottom = Math.min(bottom, y);
      top = Math.max(top, y);
    }
    spots[0] = spots[6] = left;
    spots[2] = spots[4] = right;
    spots[1] = spots[3] = bottom;
    spots[5] = spots[7] = top;
    const seen = this.seen();
    if (seen === WHOLE) this.fan(placed, texture);
    else if (seen === PART) clipPolygon(placed, this.clips, (rest) => this.fan(rest, texture));
  }

  flush(): void {
    if (this.count > 0) this.gpu.draw(this.bytes, this.count, this.textures);
    this.count = 0;
    this.textures = [];
    this.batch = ++batches;
  }

  /** Whether the masks hide a box of node space completely. */
  hides(transform: Transform, left: number, right: number, bottom: number, top: number): boolean {
    if (this.clips.length === 0) return false;
    const { box } = this;
    box[0] = left;
    box[1] = right;
    box[2] = bottom;
    box[3] = top;
    this.put(transform);
    return this.seen() === NONE;
  }

  /** Computes where the corners of the box are on the screen. */
  private put(transform: Transform): void {
    const { box, spots } = this;
    const a = transform[0]!;
    const b = transform[1]!;
    const c = transform[2]!;
    const d = transform[3]!;
    const e = transform[4]!;
    const f = transform[5]!;
    const left = box[0]!;
    const right = box[1]!;
    const bottom = box[2]!;
    const top = box[3]!;
    spots[0] = a * left + c * bottom + e;
    spots[1] = b * left + d * bottom + f;
    spots[2] = a * right + c * bottom + e;
    spots[3] = b * right + d * bottom + f;
    spots[4] = a * right + c * top + e;
    spots[5] = b * right + d * top + f;
    spots[6] = a * left + c * top + e;
    spots[7] = b * left + d * top + f;
  }

  private add(transform: Transform, texture: Texture | undefined): void {
    this.put(transform);
    if (this.clips.length > 0) {
      const seen = this.seen();
      if (seen === NONE) return;
      if (seen === PART && !this.trim()) {
        this.addPart(texture);
        return;
      }
    }
    const slot = this.slotOf(texture);
    if (slot < 0) return;
    const { box, spots, floats, words } = this;
    const tint = this.ink[0]!;
    const light = this.ink[1]!;
    let at = this.count++ * 4 * WORDS_PER_VERTEX;
    floats[at] = spots[0]!;
    floats[at + 1] = spots[1]!;
    floats[at + 2] = box[4]!;
    floats[at + 3] = box[6]!;
    words[at + 4] = tint;
    words[at + 5] = light;
    words[at + 6] = slot;
    at += WORDS_PER_VERTEX;
    floats[at] = spots[2]!;
    floats[at + 1] = spots[3]!;
    floats[at + 2] = box[5]!;
    floats[at + 3] = box[6]!;
    words[at + 4] = tint;
    words[at + 5] = light;
    words[at + 6] = slot;
    at += WORDS_PER_VERTEX;
    floats[at] = spots[4]!;
    floats[at + 1] = spots[5]!;
    floats[at + 2] = box[5]!;
    floats[at + 3] = box[7]!;
    words[at + 4] = tint;
    words[at + 5] = light;
    words[at + 6] = slot;
    at += WORDS_PER_VERTEX;
    floats[at] = spots[6]!;
    floats[at + 1] = spots[7]!;
    floats[at + 2] = box[4]!;
    floats[at + 3] = box[7]!;
    words[at + 4] = tint;
    words[at + 5] = light;
    words[at + 6] = slot;
  }

  /** How much of the current quad the masks leave visible. */
  private seen(): number {
    const { spots, clips } = this;
    const left = Math.min(spots[0]!, spots[2]!, spots[4]!, spots[6]!);
    const right = Math.max(spots[0]!, spots[2]!, spots[4]!, spots[6]!);
    const bottom = Math.min(spots[1]!, spots[3]!, spots[5]!, spots[7]!);
    const top = Math.max(spots[1]!, spots[3]!, spots[5]!, spots[7]!);
    let seen = WHOLE;
    for (let i = 0; i < clips.length; i++) {
      const clip = clips[i]!;
      const apart = left >= clip.right || right <= clip.left || bottom >= clip.top || top <= clip.bottom;
      if (apart) {
        if (!clip.inverted) return NONE;
        continue;
      }
      const within = left >= clip.left && right <= clip.right && bottom >= clip.bottom && top <= clip.top;
      if (within && clip.upright) {
        if (clip.inverted) return NONE;
        continue;
      }
      seen = PART;
    }
    return seen;
  }

  /** Crops an upright quad to the masks. Returns false when cropping is not enough. */
  private trim(): boolean {
    const { box, spots, clips } = this;
    const x0 = spots[0]!;
    const x1 = spots[2]!;
    const y0 = spots[1]!;
    const y1 = spots[5]!;
    if (x0 !== spots[6] || y0 !== spots[3]) return false;
    let left = Number.NEGATIVE_INFINITY;
    let right = Number.POSITIVE_INFINITY;
    let bottom = left;
    let top = right;
    for (let i = 0; i < clips.length; i++) {
      const clip = clips[i]!;
      if (!clip.upright || clip.inverted) return false;
      left = Math.max(left, clip.left);
      right = Math.min(right, clip.right);
      bottom = Math.max(bottom, clip.bottom);
      top = Math.min(top, clip.top);
    }
    const wide = (box[5]! - box[4]!) / (x1 - x0 || 1);
    const high = (box[7]! - box[6]!) / (y1 - y0 || 1);
    spots[0] = spots[6] = Math.min(Math.max(x0, left), right);
    spots[2] = spots[4] = Math.min(Math.max(x1, left), right);
    spots[1] = spots[3] = Math.min(Math.max(y0, bottom), top);
    spots[5] = spots[7] = Math.min(Math.max(y1, bottom), top);
    box[5] = box[4]! + (spots[2]! - x0) * wide;
    box[4] = box[4]! + (spots[0]! - x0) * wide;
    box[7] = box[6]! + (spots[5]! - y0) * high;
    box[6] = box[6]! + (spots[1]! - y0) * high;
    return true;
  }

  private addPart(texture: Texture | undefined): void {
    const { box, spots } = this;
    const points: number[] = [];
    for (let i = 0; i < 4; i++) {
      points.push(spots[2 * i]!, spots[2 * i + 1]!, box[i === 0 || i === 3 ? 4 : 5]!, box[i < 2 ? 6 : 7]!, 1);
    }
    clipPolygon(points, this.clips, (rest) => this.fan(rest, texture));
  }

  /**
   * Draws a convex shape as quads of two triangles each. A single last triangle becomes a quad with two equal corners.
   */
  private fan(points: readonly number[], texture: Texture | undefined): void {
    const last = points.length / POINT - 1;
    for (let i = 1; i < last; i += 2) {
      const slot = this.slotOf(texture);
      if (slot < 0) return;
      const at = this.count++ * 4 * WORDS_PER_VERTEX;
      this.corner(at, points, 0, slot);
      this.corner(at + WORDS_PER_VERTEX, points, i * POINT, slot);
      this.corner(at + 2 * WORDS_PER_VERTEX, points, (i + 1) * POINT, slot);
      this.corner(at + 3 * WORDS_PER_VERTEX, points, Math.min(i + 2, last) * POINT, slot);
    }
  }

  private corner(at: number, points: readonly number[], from: number, slot: number): void {
    const { floats, words, bytes, ink } = this;
    for (let i = 0; i < 4; i++) floats[at + i] = points[from + i]!;
    words[at + 4] = ink[0]!;
    words[at + 5] = ink[1]!;
    words[at + 6] = slot;
    const opacity = points[from + 4]!;
    if (opacity < 1) for (let i = at * 4 + 16; i < at * 4 + 20; i++) bytes[i] = bytes[i]! * opacity;
  }

  /** Slot of the texture in the shader, or -1 when nothing is drawn on it yet. */
  private slotOf(texture: Texture | undefined): number {
    if (this.count === MAX_QUADS) this.flush();
    if (!texture) return TEXTURE_SLOTS;
    if (texture.batch === this.batch) return texture.slot;
    texture.used = this.frame;
    if (!texture.handle) {
      this.lacksPictures ||= !texture.isUnreadable;
      return -1;
    }
    if (this.textures.length === TEXTURE_SLOTS) this.flush();
    texture.batch = this.batch;
    texture.slot = this.textures.push(texture) - 1;
    return texture.slot;
  }
}
