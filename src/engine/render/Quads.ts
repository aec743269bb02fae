// Collects everything that is to be drawn as rectangles with four corners, and hands them to the graphics card in as
// few draw calls as possible: usually one for the whole picture.
import { type Clip, cut, POINT } from './clip';
import { CORNER, type Gpu, MOST_QUADS, SLOTS } from './Gpu';
import type { Cut, Texture } from './Texture';

/** How a node's space lies on the screen: x' = a·x + c·y + e, y' = b·x + d·y + f. */
export type Place = Float64Array;

export const newPlace = (): Place => Float64Array.of(1, 0, 0, 1, 0, 0);

/** `out` = a space that lies in `place` as the six numbers from `at` on say. */
export function placeIn(place: Place, inner: ArrayLike<number>, at: number, out: Place): void {
  const a = inner[at]!;
  const b = inner[at + 1]!;
  const c = inner[at + 2]!;
  const d = inner[at + 3]!;
  const x = inner[at + 4]!;
  const y = inner[at + 5]!;
  out[0] = place[0]! * a + place[2]! * b;
  out[1] = place[1]! * a + place[3]! * b;
  out[2] = place[0]! * c + place[2]! * d;
  out[3] = place[1]! * c + place[3]! * d;
  out[4] = place[0]! * x + place[2]! * y + place[4]!;
  out[5] = place[1]! * x + place[3]! * y + place[5]!;
}

export class Quads {
  /** The masks round what is drawn now. */
  clips: Clip[] = [];
  frame = 0;
  private readonly floats = new Float32Array(MOST_QUADS * 4 * CORNER);
  private readonly words = new Uint32Array(this.floats.buffer);
  private readonly bytes = new Uint8Array(this.floats.buffer);
  private count = 0;
  private textures: Texture[] = [];
  private batch = 0;
  // Numbers stand in arrays so that passing them on makes no garbage: tint, light; left, right, bottom, top on both.
  private readonly ink = new Uint32Array(2);
  private readonly box = new Float64Array(8);

  constructor(private readonly gpu: Gpu) {}

  /** Colour of what follows; with `add` its light is added to what lies behind. */
  tint(color: number, opacity: number, add = false): void {
    const alpha = Math.min(opacity, 1);
    const red = ((color >> 16) & 255) * alpha;
    const green = ((color >> 8) & 255) * alpha;
    const blue = (color & 255) * alpha;
    this.ink[0] =
      (red + 0.5) | (((green + 0.5) | 0) << 8) | (((blue + 0.5) | 0) << 16) | (add ? 0 : (alpha * 255 + 0.5) << 24);
  }

  /** Light added on top of the pictures that follow, and how much of their colour they lose. */
  light(color: number, strength: number, grey: number): void {
    const red = ((color >> 16) & 255) * strength;
    const green = ((color >> 8) & 255) * strength;
    const blue = (color & 255) * strength;
    this.ink[1] = red | ((green | 0) << 8) | ((blue | 0) << 16) | ((grey * 255) << 24);
  }

  /** A picture in its own size round its origin. */
  picture(place: Place, cut: Cut): void {
    this.part(place, cut, cut.left, cut.right, cut.bottom, cut.top, 0, 1, 0, 1);
  }

  /** A part of a picture, by shares of its width and, from below, of its height, in a box of the node's space. */
  part(
    place: Place,
    cut: Cut,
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
    const wide = cut.u1 - cut.u0;
    const high = cut.vTop - cut.vBottom;
    box[0] = left;
    box[1] = right;
    box[2] = bottom;
    box[3] = top;
    box[4] = cut.u0 + wide * fromX;
    box[5] = cut.u0 + wide * toX;
    box[6] = cut.vBottom + high * fromY;
    box[7] = cut.vBottom + high * toY;
    this.add(place, cut.texture);
  }

  /** A box in plain colour. */
  plain(place: Place, left: number, right: number, bottom: number, top: number): void {
    const { box } = this;
    box[0] = left;
    box[1] = right;
    box[2] = bottom;
    box[3] = top;
    this.add(place, undefined);
  }

  /** A convex shape: POINT numbers for each corner, in the node's space. */
  shape(place: Place, points: readonly number[], texture?: Texture): void {
    const placed = points.slice();
    for (let i = 0; i < placed.length; i += POINT) {
      const x = points[i]!;
      const y = points[i + 1]!;
      placed[i] = place[0]! * x + place[2]! * y + place[4]!;
      placed[i + 1] = place[1]! * x + place[3]! * y + place[5]!;
    }
    cut(placed, this.clips, (rest) => this.fan(rest, texture));
  }

  flush(): void {
    if (this.count > 0) this.gpu.draw(this.bytes, this.count, this.textures);
    this.count = 0;
    this.textures = [];
    this.batch++;
  }

  private add(place: Place, texture: Texture | undefined): void {
    const { box, floats, words } = this;
    const [a, b, c, d, e, f] = [place[0]!, place[1]!, place[2]!, place[3]!, place[4]!, place[5]!];
    const x0 = a * box[0]! + c * box[2]! + e;
    const y0 = b * box[0]! + d * box[2]! + f;
    const x1 = a * box[1]! + c * box[2]! + e;
    const y1 = b * box[1]! + d * box[2]! + f;
    const x2 = a * box[1]! + c * box[3]! + e;
    const y2 = b * box[1]! + d * box[3]! + f;
    const x3 = x0 + x2 - x1;
    const y3 = y0 + y2 - y1;
    if (this.clips.length > 0 && this.clipped(x0, y0, x1, y1, x2, y2, x3, y3, texture)) return;
    const slot = this.slotOf(texture);
    if (slot < 0) return;
    const tint = this.ink[0]!;
    const light = this.ink[1]!;
    let at = this.count++ * 4 * CORNER;
    floats[at] = x0;
    floats[at + 1] = y0;
    floats[at + 2] = box[4]!;
    floats[at + 3] = box[6]!;
    words[at + 4] = tint;
    words[at + 5] = light;
    words[at + 6] = slot;
    at += CORNER;
    floats[at] = x1;
    floats[at + 1] = y1;
    floats[at + 2] = box[5]!;
    floats[at + 3] = box[6]!;
    words[at + 4] = tint;
    words[at + 5] = light;
    words[at + 6] = slot;
    at += CORNER;
    floats[at] = x2;
    floats[at + 1] = y2;
    floats[at + 2] = box[5]!;
    floats[at + 3] = box[7]!;
    words[at + 4] = tint;
    words[at + 5] = light;
    words[at + 6] = slot;
    at += CORNER;
    floats[at] = x3;
    floats[at + 1] = y3;
    floats[at + 2] = box[4]!;
    floats[at + 3] = box[7]!;
    words[at + 4] = tint;
    words[at + 5] = light;
    words[at + 6] = slot;
  }

  /** Whether masks leave less than the whole rectangle; the rest of it is drawn here then. */
  private clipped(
    x0: number,
    y0: number,
    x1: number,
    y1: number,
    x2: number,
    y2: number,
    x3: number,
    y3: number,
    texture: Texture | undefined,
  ): boolean {
    const left = Math.min(x0, x1, x2, x3);
    const right = Math.max(x0, x1, x2, x3);
    const bottom = Math.min(y0, y1, y2, y3);
    const top = Math.max(y0, y1, y2, y3);
    let whole = true;
    for (const clip of this.clips) {
      const apart = left >= clip.right || right <= clip.left || bottom >= clip.top || top <= clip.bottom;
      if (apart) {
        if (!clip.inverted) return true;
        continue;
      }
      const within = left >= clip.left && right <= clip.right && bottom >= clip.bottom && top <= clip.top;
      if (within && clip.upright) {
        if (clip.inverted) return true;
        continue;
      }
      whole = false;
    }
    if (whole) return false;
    const [u0, u1, v0, v1] = [this.box[4]!, this.box[5]!, this.box[6]!, this.box[7]!];
    const points = [x0, y0, u0, v0, 1, x1, y1, u1, v0, 1, x2, y2, u1, v1, 1, x3, y3, u0, v1, 1];
    cut(points, this.clips, (rest) => this.fan(rest, texture));
    return true;
  }

  /** Two triangles make a rectangle with four corners; a last single one has two corners in the same place. */
  private fan(points: readonly number[], texture: Texture | undefined): void {
    const last = points.length / POINT - 1;
    for (let i = 1; i < last; i += 2) {
      const slot = this.slotOf(texture);
      if (slot < 0) return;
      const at = this.count++ * 4 * CORNER;
      this.corner(at, points, 0, slot);
      this.corner(at + CORNER, points, i * POINT, slot);
      this.corner(at + 2 * CORNER, points, (i + 1) * POINT, slot);
      this.corner(at + 3 * CORNER, points, Math.min(i + 2, last) * POINT, slot);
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

  /** Where the shader finds the texture; -1 when nothing is drawn on it yet. */
  private slotOf(texture: Texture | undefined): number {
    if (this.count === MOST_QUADS) this.flush();
    if (!texture) return SLOTS;
    if (texture.batch === this.batch) return texture.slot;
    texture.used = this.frame;
    if (!texture.handle) return -1;
    if (this.textures.length === SLOTS) this.flush();
    texture.batch = this.batch;
    texture.slot = this.textures.push(texture) - 1;
    return texture.slot;
  }
}
