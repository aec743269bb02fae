// Glyphs of the display font: Chinese ones from an open font, rounded, and Latin letters and digits of the same weight
// from another.
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import opentype, { type Font, type PathCommand } from 'opentype.js';
import subsetFont from 'subset-font';
import { cached, hashOf } from '../cached.ts';
import { roundOutline } from './roundOutline.ts';

const latinFile = 'node_modules/@expo-google-fonts/lilita-one/400Regular/LilitaOne_400Regular.ttf';
/** The package splits the font into slices; this file lists the characters of each. */
const chineseStyle = 'node_modules/@chinese-fonts/mksjh/dist/MaokenAssortedSans1.30/result.css';

/** Units per em. This coarse grid saves a fifth of the download without a visible difference. */
export const em = 256;

/** Excludes the private use area, which holds logos and the like. */
const visible = /[\p{L}\p{N}\p{P}\p{S}\p{Zs}]/u;

export interface GlyphShape {
  width: number;
  outline: PathCommand[];
}

/** Characters that neither font has are missing in the result. */
export async function loadGlyphs(
  root: string,
  cache: string,
  letters: readonly string[],
): Promise<Map<string, GlyphShape>> {
  const found = new Map<string, GlyphShape>();
  const latin = parse(readFileSync(join(root, latinFile)));
  const left = letters.filter((letter) => {
    const glyph = letter < '\x7f' && glyphOf(latin, letter, false);
    if (glyph) found.set(letter, glyph);
    return !glyph;
  });
  const style = readFileSync(join(root, chineseStyle), 'utf8');
  for (const [, file, ranges] of style.matchAll(/url\("\.\/(\w+\.woff2)"\)[^}]*unicode-range:([^;}]+)/g)) {
    const inSlice = new Set(
      ranges!
        .split(',')
        .flatMap(charactersOf)
        .filter((letter) => visible.test(letter)),
    );
    const wanted = left.filter((letter) => inSlice.has(letter));
    if (!wanted.length) continue;
    const slice = await loadSlice(join(root, dirname(chineseStyle), file!), [...inSlice], cache);
    for (const letter of wanted) if (slice[letter]) found.set(letter, slice[letter]);
  }
  return found;
}

/** Converts all characters of a slice at once and caches them. */
async function loadSlice(file: string, letters: string[], cache: string): Promise<Record<string, GlyphShape>> {
  const slice = readFileSync(file);
  const tools = ['glyphs.ts', 'roundOutline.ts'].map((tool) => readFileSync(join(import.meta.dirname, tool)));
  const text = await cached(join(cache, `${hashOf(slice, ...tools)}.json`), async () => {
    const font = parse(await subsetFont(slice, letters.join(''), { targetFormat: 'truetype' }));
    return JSON.stringify(Object.fromEntries(letters.map((letter) => [letter, glyphOf(font, letter, true)])));
  });
  return JSON.parse(text);
}

function glyphOf(font: Font, letter: string, isRounded: boolean): GlyphShape | undefined {
  const glyph = font.charToGlyph(letter);
  if (!glyph.index) return undefined;
  const scale = (value: number) => Math.round((value * em) / font.unitsPerEm);
  const outline = isRounded ? roundOutline(glyph.path.commands) : glyph.path.commands;
  return {
    width: scale(glyph.advanceWidth ?? 0),
    outline: outline.map((step) => {
      const numbers = Object.entries(step).filter(([key]) => key !== 'type');
      return { ...step, ...Object.fromEntries(numbers.map(([key, value]) => [key, scale(value)])) };
    }),
  };
}

function parse(file: Buffer): Font {
  return opentype.parse(new Uint8Array(file).buffer);
}

/** Parses a unicode-range such as `U+4e00-4e0b` or `U+4e00`. */
function charactersOf(range: string): string[] {
  const [first, last = first] = range
    .trim()
    .slice(2)
    .split('-')
    .map((hex) => Number.parseInt(hex, 16));
  return Array.from({ length: last! - first! + 1 }, (_, i) => String.fromCodePoint(first! + i));
}
