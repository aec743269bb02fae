// Checks that all texts on the screen are legible, without a browser: the renderer's quads go to this class instead of
// a graphics card, which compares the colour of each character with its background.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { director } from '../../src/engine/director';
import type { Node, Point, Visual } from '../../src/engine/node';
import type { Picture, PictureSheet } from '../../src/engine/pictures';
import { TEXTURE_SLOTS, WORDS_PER_VERTEX } from '../../src/engine/render/Gpu';
import { Pen } from '../../src/engine/render/Pen';
import { QuadBatch, type Transform } from '../../src/engine/render/QuadBatch';
import { regionOf } from '../../src/engine/render/Sheets';
import { Texture, type TextureRegion } from '../../src/engine/render/Texture';
import { TreeRenderer } from '../../src/engine/render/TreeRenderer';
import { screen } from '../../src/engine/screen';
import { advanceOf } from '../../src/engine/text/font';
import { Label } from '../../src/engine/visuals/Label';
import { Sprite } from '../../src/engine/visuals/Sprite';
import { kitPicture } from '../../src/ui/kit';

/** CSS pixels. */
const MIN_SIZE = 11;
const LARGE = 18;
const CONTRAST = { small: 4.5, large: 3 };
/** Outline width in pixels from which the outline counts as a character's background. */
const THICK = 1.5;
/** Share of a text that may lie on edges and highlights. */
const SPARED = 0.25;
/** Opacity from which something in front hides a text. */
const MAX_COVERED = 0.95;

/** Pixels per design unit. Low, because only the colours of areas matter. */
const FINENESS = 0.5;
/** Points of a character's box at which the background is read, and the maximum number of characters to check. */
const SPOTS = [0.2, 0.5, 0.8].flatMap((x) => [0.2, 0.7].map((y) => [x, y] as const));
const MAX_LETTERS = 12;
/** Extent of characters above and below the baseline, relative to the font size. */
const ABOVE = 0.8;
const BELOW = 0.05;

type Color = readonly [red: number, green: number, blue: number, alpha: number];
const BLACK: Color = [0, 0, 0, 1];
const CLEAR: Color = [0, 0, 0, 0];
const WHITE: Color = [1, 1, 1, 1];

interface Corner extends Point {
  u: number;
  v: number;
  tint: Color;
}

interface Quad {
  corners: readonly Corner[];
  left: number;
  right: number;
  low: number;
  high: number;
  texture: Texture | undefined;
  light: Color;
}

interface Text {
  label: Label;
  size: number;
  border: number;
  letters: readonly Quad[];
  /** Number of quads behind the text. */
  level: number;
}

interface Seen {
  ink: Color;
  behind: Color;
  ratio: number;
}

/** A sheet of pictures, with premultiplied colours as on the graphics card. */
class Sheet extends Texture {
  override handle = {};
  private readonly pixels: Uint8Array;

  constructor({ url }: PictureSheet) {
    super();
    // Generated pictures are data URLs.
    const svg = url.startsWith('data:')
      ? decodeURIComponent(url.slice(url.indexOf(',') + 1))
      : readFileSync(join(process.cwd(), url.replace(/\?.*/, '')), 'utf8');
    const { width, height, pixels } = new Resvg(svg, { fitTo: { mode: 'zoom', value: FINENESS } }).render();
    Object.assign(this, { width, height });
    this.pixels = pixels;
  }

  at(u: number, v: number): Color {
    const x = Math.min(this.width - 1, Math.max(0, Math.floor(u * this.width)));
    const y = Math.min(this.height - 1, Math.max(0, Math.floor(v * this.height)));
    const from = (y * this.width + x) * 4;
    const [red = 0, green = 0, blue = 0, alpha = 0] = this.pixels.subarray(from, from + 4);
    return [red / 255, green / 255, blue / 255, alpha / 255];
  }
}

/** One texture per drawn character, to recognise its quad. Shadows are drawn first, then outlines, then fills. */
class LetterTexture extends Texture {
  override handle = {};

  constructor(readonly number: number) {
    super();
  }
}

class Watched extends TreeRenderer {
  constructor(
    pen: Pen,
    private readonly write: (label: Label, transform: Transform, draw: () => void) => void,
  ) {
    super(pen, { beginBlur() {}, endBlur() {} });
  }

  protected override show(visual: Visual, node: Node): void {
    const draw = () => super.show(visual, node);
    // Ignores the fade at the ends of a list, because players can scroll.
    if (visual instanceof Sprite && visual.picture === kitPicture('fade')) return;
    if (visual instanceof Label) this.write(visual, this.pen.transform, draw);
    else draw();
  }
}

export class LegibilityChecker {
  private readonly sheets = new Map<string, Sheet>();
  private readonly quads = new QuadBatch({
    draw: (corners, count, textures) => this.drawn.push(...read(corners, count, textures)),
  });
  private readonly walk = new Watched(
    new Pen(
      this.quads,
      { region: (picture) => this.region(picture) },
      { face: () => new Map(), glyph: (_, letter, size) => this.letter(letter, size) },
    ),
    (...all) => this.write(...all),
  );
  private drawn: Quad[] = [];
  private ground: Quad[] = [];
  private texts: Text[] = [];
  /** Index of the last dark cover over the whole screen; texts behind it are ignored. */
  private dimmed = -1;
  private letters = 0;

  /** Returns the illegible texts below this node, with the reason. */
  faults(within = director.root): string[] {
    this.ground = [];
    this.texts = [];
    this.walk.draw(director.root);
    this.ground.push(...this.drawn.splice(0));
    this.dimmed = this.ground.findLastIndex(coversAll);
    return this.texts.filter(({ label }) => label.node.isBelow(within)).flatMap((text) => this.faultsOf(text));
  }

  private region(picture: Picture): TextureRegion {
    const { sheet } = picture;
    const drawn = this.sheets.get(sheet.url) ?? new Sheet(sheet);
    this.sheets.set(sheet.url, drawn);
    return regionOf(picture, drawn);
  }

  private letter(letter: string, size: number): TextureRegion | null {
    const texture = new LetterTexture(this.letters++);
    if (letter.trim() === '') return null;
    const box = { left: 0, right: advanceOf(letter) * size, top: ABOVE * size, bottom: -BELOW * size };
    return { texture, u0: 0, u1: 1, vTop: 0, vBottom: 1, ...box };
  }

  private write(label: Label, transform: Transform, draw: () => void): void {
    const { outline, shadow, layout } = label;
    const scale = Math.hypot(transform[2]!, transform[3]!) * screen.sharpness;
    this.quads.flush();
    this.ground.push(...this.drawn.splice(0));
    this.letters = 0;
    draw();
    this.quads.flush();
    const passes = 1 + (outline ? 1 : 0) + (shadow ? 1 : 0);
    const first = (this.letters * (passes - 1)) / passes;
    const letters = this.drawn.splice(0).filter(({ texture }) => (texture as LetterTexture).number >= first);
    if (letters.length === 0) return;
    const size = Math.min(...layout.runs.map((run) => run.size)) * scale;
    this.texts.push({ label, size, border: (outline?.width ?? 0) * scale, letters, level: this.ground.length });
  }

  private faultsOf(text: Text): string[] {
    const { size, letters } = text;
    const name = `"${text.label.text}"`;
    const needed = size >= LARGE ? CONTRAST.large : CONTRAST.small;
    const faults = size < MIN_SIZE ? [`${name} is ${size.toFixed(1)} px high`] : [];
    // Checks each text colour separately, even if few characters have it.
    for (const color of new Set(letters.map(colorOf))) {
      const same = letters.filter((letter) => colorOf(letter) === color);
      const step = Math.ceil(same.length / MAX_LETTERS);
      const seen = same
        .filter((_, i) => i % step === 0)
        .flatMap((letter) => SPOTS.flatMap((spot) => this.look(spotIn(letter, spot), letter, text) ?? []))
        .sort((one, other) => one.ratio - other.ratio);
      const worst = seen[Math.floor(seen.length * SPARED)];
      if (!worst || worst.ratio >= needed) continue;
      faults.push(`${name} has ${worst.ratio.toFixed(1)} to 1, ${hex(worst.ink)} on ${hex(worst.behind)}`);
    }
    return faults;
  }

  /** Text colour and background at a point; undefined if the text is hidden there. */
  private look(point: Point, letter: Quad, { label: { outline }, border, level }: Text): Seen | undefined {
    const { x, y } = point;
    if (x < 0 || y < 0 || x > screen.width || y > screen.height) return undefined;
    if (level <= this.dimmed) return undefined;
    const cover = this.groundAt(point, level, this.ground.length, CLEAR);
    if (cover[3] > MAX_COVERED) return undefined;
    const { tint } = letter.corners[0]!;
    let behind = this.groundAt(point, 0, level, BLACK);
    if (outline && border >= THICK) behind = over(toColor(outline.color, tint[3]), behind);
    const seen = { ink: over(cover, over(tint, behind)), behind: over(cover, behind) };
    return { ...seen, ratio: contrast(seen.ink, seen.behind) };
  }

  private groundAt(point: Point, from: number, to: number, below: Color): Color {
    let color = below;
    for (let i = from; i < to; i++) {
      const quad = this.ground[i]!;
      const { x, y } = point;
      if (x < quad.left || x > quad.right || y < quad.low || y > quad.high) continue;
      color = over(colorAt(quad, point), color);
    }
    return color;
  }
}

/** Decodes the quads of a draw call. */
function read({ buffer }: Uint8Array, count: number, textures: readonly Texture[]): Quad[] {
  const floats = new Float32Array(buffer);
  const bytes = new Uint8Array(buffer);
  const color = (at: number) => Array.from(bytes.subarray(at * 4, at * 4 + 4), (part) => part / 255) as never as Color;
  return Array.from({ length: count }, (_, quad) => {
    const first = quad * 4 * WORDS_PER_VERTEX;
    const corners = [0, 1, 2, 3].map((i): Corner => {
      const at = first + i * WORDS_PER_VERTEX;
      return { x: floats[at]!, y: floats[at + 1]!, u: floats[at + 2]!, v: floats[at + 3]!, tint: color(at + 4) };
    });
    const slot = bytes[(first + 6) * 4]!;
    const xs = corners.map(({ x }) => x);
    const ys = corners.map(({ y }) => y);
    const box = { left: Math.min(...xs), right: Math.max(...xs), low: Math.min(...ys), high: Math.max(...ys) };
    return { corners, ...box, texture: slot < TEXTURE_SLOTS ? textures[slot] : undefined, light: color(first + 5) };
  });
}

/** Colour of a quad at a point, as the shader computes it. */
function colorAt({ corners, texture, light }: Quad, { x, y }: Point): Color {
  const [a, ...others] = corners as [Corner, Corner, Corner, Corner];
  for (const i of [0, 1]) {
    const b = others[i]!;
    const c = others[i + 1]!;
    const area = (b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y);
    const ofB = ((x - a.x) * (c.y - a.y) - (c.x - a.x) * (y - a.y)) / area;
    const ofC = ((b.x - a.x) * (y - a.y) - (x - a.x) * (b.y - a.y)) / area;
    if (!(ofB >= 0 && ofC >= 0 && ofB + ofC <= 1)) continue;
    const between = (of: (corner: Corner) => number) => of(a) * (1 - ofB - ofC) + of(b) * ofB + of(c) * ofC;
    const own = texture instanceof Sheet ? texture.at(between(({ u }) => u), between(({ v }) => v)) : WHITE; // biome-ignore format: one line
    const part = (i: number) => own[i]! * between(({ tint }) => tint[i]!);
    const [red, green, blue] = [part(0), part(1), part(2)];
    const grey = 0.3 * red + 0.59 * green + 0.11 * blue;
    const lit = (value: number, i: number) => value + (grey - value) * light[3] + light[i]! * own[3];
    return [lit(red, 0), lit(green, 1), lit(blue, 2), part(3)];
  }
  return CLEAR;
}

const colorOf = ({ corners }: Quad): string => corners[0]!.tint.join();

const coversAll = ({ left, right, low, high, corners }: Quad): boolean =>
  left < 1 && low < 1 && right > screen.width - 1 && high > screen.height - 1 && corners[0]!.tint[3] > 0.2;

const spotIn = ({ left, right, low, high }: Quad, [x, y]: readonly [number, number]): Point => ({
  x: left + (right - left) * x,
  y: low + (high - low) * y,
});

const toColor = (color: number, alpha: number): Color => [
  (((color >> 16) & 255) / 255) * alpha,
  (((color >> 8) & 255) / 255) * alpha,
  ((color & 255) / 255) * alpha,
  alpha,
];

const over = (above: Color, below: Color): Color =>
  above.map((part, i) => Math.min(1, part + below[i]! * (1 - above[3]))) as never as Color;

const brightness = (color: Color): number => {
  const [red, green, blue] = color.map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red! + 0.7152 * green! + 0.0722 * blue!;
};

const contrast = (a: Color, b: Color): number => {
  const [dark, light] = [brightness(a), brightness(b)].sort((one, other) => one - other) as [number, number];
  return (light + 0.05) / (dark + 0.05);
};

const hex = (color: Color): string =>
  `#${color.slice(0, 3).map((part) => Math.round(part * 255).toString(16).padStart(2, '0')).join('')}`; // biome-ignore format: one line
