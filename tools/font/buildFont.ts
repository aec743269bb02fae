// Builds the display font with exactly the given characters, and its metrics.
import { join } from 'node:path';
import opentype from 'opentype.js';
import subsetFont from 'subset-font';
import type { Font } from '../../src/engine/text/font.ts';
import { cached, hashOf, sourceOf, writeWhole } from '../cached.ts';
import { em, type GlyphShape, loadGlyphs } from './glyphs.ts';

const measures = { family: 'Moss Folk', unitsPerEm: em, ascent: 220, descent: 36, fallbackWidth: em };

/** Required in every copy by the licence of both fonts. */
const notice = {
  copyright:
    'Chinese letters from Maoken Assorted Sans, changed. ' +
    'Latin letters: Copyright (c) 2011 Juan Montoreano (juan@remolacha.biz), with Reserved Font Names "Lilita One".',
  license: 'This Font Software is licensed under the SIL Open Font License, Version 1.1.',
  licenseURL: 'http://scripts.sil.org/OFL',
};
const noticeIds = [0, 13, 14];

/** Returns the file's path as `url`; `name` is the end of the file name. */
export async function buildFont(
  root: string,
  cache: string,
  letters: string[],
  name = '',
): Promise<Font & { url: string; missing: string }> {
  // Includes the cache's path, because the stored url contains it and projects get moved or copied.
  const file = join(cache, `${hashOf(cache, letters.join(''), sourceOf(import.meta.dirname))}${name}.json`);
  const text = await cached(file, async () => {
    const found = await loadGlyphs(root, cache, letters);
    const url = file.replace('.json', '.woff2');
    writeWhole(url, await fontFile(found));
    // Leaves out widths equal to the default, as of all Chinese characters. The metrics load before the first picture.
    const others = [...found].filter(([, { width }]) => width !== measures.fallbackWidth);
    const widths = Object.fromEntries(others.map(([letter, { width }]) => [letter, width]));
    const missing = letters.filter((letter) => !found.has(letter)).join('');
    return JSON.stringify({ ...measures, url, widths, missing });
  });
  return JSON.parse(text);
}

function fontFile(letters: Map<string, GlyphShape>): Promise<Buffer> {
  const glyphs = [...letters].map(([letter, { width, outline }]) =>
    glyph(`u${letter.codePointAt(0)}`, width, outline, letter),
  );
  const font = new opentype.Font({
    familyName: measures.family,
    styleName: 'Regular',
    ...notice,
    unitsPerEm: em,
    ascender: measures.ascent,
    descender: -measures.descent,
    glyphs: [glyph('.notdef', em, []), ...glyphs],
  });
  const text = [...letters.keys()].join('');
  return subsetFont(Buffer.from(font.toArrayBuffer()), text, { targetFormat: 'woff2', preserveNameIds: noticeIds });
}

function glyph(name: string, advanceWidth: number, outline: opentype.PathCommand[], letter?: string): opentype.Glyph {
  const path = new opentype.Path();
  path.commands = outline;
  return new opentype.Glyph({ name, advanceWidth, path, ...(letter && { unicode: letter.codePointAt(0)! }) });
}
