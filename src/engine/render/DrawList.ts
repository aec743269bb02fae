// Collects all draw calls of a frame before sending them. Skips everything that an opaque box hides, and the whole
// frame if it equals the last one.
import { screen } from '../screen';
import { type Gpu, TEXTURE_SLOTS, WORDS_PER_VERTEX } from './Gpu';
import type { Texture } from './Texture';

/** 32-bit words per quad. */
const WORDS_PER_QUAD = 4 * WORDS_PER_VERTEX;
const OPAQUE = 255;

interface Call {
  readonly from: number;
  readonly quads: number;
  readonly textures: readonly Texture[];
  /** A sheet gets a new handle when it is redrawn. */
  readonly handles: readonly unknown[];
}

type Effect = () => void;

class Calls {
  list: (Call | Effect)[] = [];
  /** Canvas size in pixels. */
  width = 0;
  height = 0;
  private words = new Uint32Array(1024 * WORDS_PER_QUAD);
  private length = 0;

  clear(): void {
    this.list = [];
    this.length = 0;
  }

  add(words: Uint32Array, textures: readonly Texture[]): void {
    const from = this.length;
    this.length += words.length;
    if (this.length > this.words.length) {
      const { words: old } = this;
      this.words = new Uint32Array(this.length * 2);
      this.words.set(old);
    }
    this.words.set(words, from);
    this.list.push({
      from,
      quads: words.length / WORDS_PER_QUAD,
      textures,
      handles: textures.map(({ handle }) => handle),
    });
  }

  bytes({ from }: Call): Uint8Array {
    return new Uint8Array(this.words.buffer, from * 4);
  }

  equals({ width, height, list, words, length }: Calls): boolean {
    if (width !== this.width || height !== this.height || length !== this.length) return false;
    if (list.length !== this.list.length || !list.every((call, i) => isSame(call, this.list[i]!))) return false;
    for (let i = 0; i < length; i++) if (words[i] !== this.words[i]) return false;
    return true;
  }
}

export class DrawList {
  private calls = new Calls();
  /** The frame on the screen. */
  private shown = new Calls();
  /** Number of effects being drawn around the current node. */
  private effects = 0;

  constructor(private readonly gpu: Gpu) {}

  draw(corners: Uint8Array, quads: number, textures: readonly Texture[]): void {
    const words = new Uint32Array(corners.buffer, 0, quads * WORDS_PER_QUAD);
    const cover = this.effects > 0 ? -1 : lastCover(words, new Float32Array(corners.buffer));
    if (cover >= 0) this.calls.clear();
    this.calls.add(words.subarray(Math.max(0, cover)), textures);
  }

  beginOffscreen(): void {
    this.effects++;
    this.calls.list.push(() => this.gpu.beginOffscreen());
  }

  endOffscreen(x: number, y: number, strength: number): void {
    this.effects--;
    this.calls.list.push(() => this.gpu.endOffscreen(x, y, strength));
  }

  /** Ends the frame, and sends it unless it equals the last one. */
  submit(): void {
    const { gpu, calls, shown } = this;
    calls.width = gpu.canvas.width;
    calls.height = gpu.canvas.height;
    if (calls.equals(shown)) gpu.drawCalls = 0;
    else this.send();
    this.calls = shown;
    this.shown = calls;
    shown.clear();
  }

  /** Sends the next frame in any case, because the screen may have lost its content. */
  invalidate(): void {
    this.shown.width = 0;
  }

  private send(): void {
    const { gpu, calls } = this;
    gpu.beginFrame(screen.width, screen.height);
    for (const call of calls.list) {
      if (typeof call === 'function') call();
      else gpu.draw(calls.bytes(call), call.quads, call.textures);
    }
  }
}

/** Effects are always animated, so they never count as equal. */
function isSame(one: Call | Effect, other: Call | Effect): boolean {
  if (typeof one === 'function' || typeof other === 'function') return false;
  const { from, handles } = one;
  return (
    from === other.from &&
    handles.length === other.handles.length &&
    handles.every((handle, slot) => handle === other.handles[slot])
  );
}

/** Start of the last quad that hides the whole screen, or -1. */
function lastCover(words: Uint32Array, places: Float32Array): number {
  for (let at = words.length - WORDS_PER_QUAD; at >= 0; at -= WORDS_PER_QUAD) {
    if (words[at + 6] === TEXTURE_SLOTS && isCover(words, places, at)) return at;
  }
  return -1;
}

/** Whether each corner, from the lower left on, lies on or beyond that corner of the screen. */
function isCover(words: Uint32Array, places: Float32Array, at: number): boolean {
  for (let i = 0; i < 4; i++) {
    const corner = at + i * WORDS_PER_VERTEX;
    const x = places[corner]!;
    const y = places[corner + 1]!;
    if (words[corner + 4]! >>> 24 < OPAQUE) return false;
    if (i === 0 || i === 3 ? x > 0 : x < screen.width) return false;
    if (i < 2 ? y > 0 : y < screen.height) return false;
  }
  return true;
}
