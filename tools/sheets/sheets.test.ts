/*
 * Checks how boxes are packed and how SVG files become sheets of pictures. The packing test calls
 * pack directly; the others write small SVGs with build, run buildPictures on them and inspect the
 * returned index, the text of the first sheet or the error. They share one temporary folder, new
 * for each test, with the sources in start and the cache beside it. Within a test both stay
 * between builds, so a second build meets the files and the cache of the first.
 */
import { cpSync, existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { buildPictures } from './buildPictures.ts';
import { pack } from './pack.ts';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'sheets-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/**
 * Paths are relative to start: art/icon/wood.svg becomes the picture icon/wood. Files from an
 * earlier call in the same test stay unless they are overwritten.
 */
function build(files: Record<string, string>, short = false) {
  for (const [path, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, 'start', path)), { recursive: true });
    writeFileSync(join(folder, 'start', path), text);
  }
  return buildPictures(join(folder, 'start'), join(folder, 'cache'), short);
}

const svg = (body: string, rest = '') => `<svg xmlns="http://www.w3.org/2000/svg" ${rest}>${body}</svg>`;

test('packs boxes without overlap on sheets that phones support, and an oversized one on its own sheet', () => {
  // The sizes are computed, not random, so a failure can be repeated. Box 1 is 57 by 68.5; the
  // half units make the heights fractional, which is why the loop below rounds them up.
  const boxes = Array.from({ length: 300 }, (_, i) => ({
    width: 20 + ((i * 37) % 150),
    height: 15.5 + ((i * 53) % 170),
  }));
  boxes.push({ width: 1620, height: 300 });
  const { sheets, places } = pack(boxes);
  const taken = sheets.map(({ width, height }) => new Uint8Array(width * height));
  let overlaps = 0;
  boxes.forEach(({ width, height }, i) => {
    const { sheet, x, y } = places[i]!;
    // Including a margin of one unit, so that neighbours are at least two units apart.
    for (let row = y - 1; row < y + Math.ceil(height) + 1; row++) {
      for (let column = x - 1; column < x + width + 1; column++) {
        const at = row * sheets[sheet]!.width + column;
        // A cell off the end of the sheet reads as undefined, which turns the sum into NaN, so a
        // box that sticks out at the bottom fails the test too.
        overlaps += taken[sheet]![at]!;
        taken[sheet]![at] = 1;
      }
    }
  });
  expect(overlaps).toBe(0);
  const giant = places[300]!.sheet;
  // The box of 1620 by 300 plus the margin of one unit on each side.
  expect(sheets[giant]).toEqual({ width: 1622, height: 302 });
  const others = sheets.filter((_, i) => i !== giant);
  expect(Math.max(...others.flatMap(({ width, height }) => [width, height]))).toBeLessThanOrEqual(1024);
  const used = taken.filter((_, i) => i !== giant);
  const sum = (numbers: Iterable<number>) => [...numbers].reduce((a, b) => a + b, 0);
  // Marked cells are 1, so the sum of a sheet is its occupied area, margins included. The
  // oversized sheet is left out, as its single box fills it completely.
  expect(sum(used.map(sum)) / sum(used.map((cells) => cells.length))).toBeGreaterThan(0.8);
});

test('reads origins, slices and layers, from files with one picture and with several', async () => {
  const index = await build({
    'art/icon/wood.svg': svg('<path d="M0 0h9"/>', 'viewBox="0 0 80 60" data-slice="10 11 12 13"'),
    'art/hero.svg': svg(
      '<svg id="arm" x="500" viewBox="-10 -4 20 50"><path d="M0 0h9"/></svg><svg id="head" width="64" height="64"/>',
    ),
    'layers/forest/sky.svg': svg('', 'viewBox="0 0 720 1280"'),
  });
  // Without negative viewBox coordinates the origin is the centre: 80 / 2 = 40 and 60 / 2 = 30.
  // The arm's viewBox starts at -10 -4, so its origin is the zero point of its drawing: 10 from
  // the left and 50 - 4 = 46 from the bottom. The head has no viewBox and takes its size from
  // width and height.
  expect(index.pictures).toMatchObject({
    'icon/wood': { w: 80, h: 60, ox: 40, oy: 30, slice: [10, 11, 12, 13] },
    'hero/arm': { w: 20, h: 50, ox: 10, oy: 46 },
    'hero/head': { w: 64, h: 64, ox: 32, oy: 32 },
  });
  expect(index.layers.forest!.pictures.sky).toMatchObject({ sheet: 0, w: 720, h: 1280 });
});

test('pictures with data-first have sheets of their own, before the others', async () => {
  const kit = svg('<svg id="a" viewBox="0 0 90 90"/><svg id="b" viewBox="0 0 9 9" data-first=""/>');
  const title = svg('', 'viewBox="0 0 1100 9" data-first=""');
  const { sheets, pictures } = await build({ 'art/kit.svg': kit, 'art/title.svg': title });
  // The title is too wide to share a sheet, so there are two first sheets, and kit/a follows on a
  // third although its file also holds a first picture.
  expect(sheets.map(({ first }) => first)).toEqual([true, true, undefined]);
  const on = (name: string) => sheets[pictures[name]!.sheet]!;
  expect([on('title').width, on('kit/b').first, on('kit/a').width]).toEqual([1102, true, 92]);
});

test.each([false, true])('equal ids in different pictures do not conflict (shortened: %s)', async (short) => {
  const disc = (colour: string) =>
    `<defs><linearGradient id="g"><stop stop-color="${colour}"/></linearGradient></defs><circle r="9" fill="url(#g)"/>`;
  const index = await build(
    {
      'art/a.svg': svg(disc('#123456'), 'viewBox="0 0 9 9"'),
      'art/b.svg': svg(
        `<defs><path id="leaf" d="M0 0h7"/></defs><svg id="one" viewBox="0 0 9 9">${disc('#abcdef')}</svg>
         <svg id="two" viewBox="0 0 9 9">${disc('#fedcba')}<use href="#leaf"/></svg>`,
      ),
    },
    short,
  );
  const text = readFileSync(index.sheets[0]!.url, 'utf8');
  // Follows each reference to the first colour after its definition. If two gradients had the same
  // id, both references would find the same colour.
  const colours = [...text.matchAll(/url\(#(.+?)\)/g)].map(
    ([, id]) => text.split(`id="${id}"`)[1]!.match(/#\w{6}/)![0],
  );
  expect(colours).toEqual(['#123456', '#abcdef', '#fedcba']);
  const leaf = text.match(/href="#(.+?)"/)![1];
  // Two parts mean that the id occurs exactly once.
  expect(text.split(`id="${leaf}"`)).toHaveLength(2);
});

test('a picture can show a drawing of another file, including its definitions', async () => {
  const weapons = svg(
    '<defs><path id="blade" d="M0 0h7"/></defs><svg id="saber" viewBox="0 0 9 9"><use href="#blade"/></svg>',
    'stroke="#123456"',
  );
  const icons = '<svg id="saber" viewBox="0 0 9 9"><use href="../weapon.svg#saber" fill="#abcdef"/></svg>';
  const files = { 'art/icon/sword.svg': svg(icons), 'art/weapon.svg': weapons };
  const index = await build(files);
  const text = readFileSync(index.sheets[0]!.url, 'utf8');
  const drawing = text.match(/<g [^>]*>/)![0];
  // The stroke is set on the root of weapon.svg, so it must be carried over to the copied drawing.
  expect(drawing).toContain('stroke="#123456"');
  for (const [, id] of text.matchAll(/href="#(.+?)"/g)) expect(text).toContain(`id="${id}"`);
  // Only the borrowed file changes, while sword.svg and the cache stay, so a result cached for
  // sword.svg alone would still show the old colour.
  const repainted = await build({ ...files, 'art/weapon.svg': weapons.replace('#123456', '#654321') });
  expect(readFileSync(repainted.sheets[0]!.url, 'utf8')).toContain('#654321');
  await expect(build({ ...files, 'art/weapon.svg': svg('') })).rejects.toThrow('has no picture saber');
});

test('the cache still works after the project was moved', async () => {
  await build({ 'art/a.svg': svg('', 'viewBox="0 0 9 9"') });
  const moved = join(folder, 'moved');
  cpSync(join(folder, 'cache'), moved, { recursive: true });
  rmSync(join(folder, 'cache'), { recursive: true });
  const { sheets } = await buildPictures(join(folder, 'start'), moved, false);
  // The old cache folder is gone, so a URL that still led there would fail here.
  expect(existsSync(sheets[0]!.url)).toBe(true);
});

test.each([
  ['a broken file', { 'art/a.svg': '<svg><path></svg>' }, /a\.svg:1:\d+: Unexpected close tag/],
  [
    'two pictures with the same name',
    { 'art/a.svg': svg(svg('', 'id="b" viewBox="0 0 1 1"')), 'art/a/b.svg': svg('', 'viewBox="0 0 1 1"') },
    /b\.svg: .*a\.svg has a picture a\/b too/,
  ],
  [
    'a missing gradient',
    { 'art/a.svg': svg('<path fill="url(#sky)"/>', 'viewBox="0 0 1 1"') },
    /a\.svg: a refers to #sky/,
  ],
  ['no size', { 'art/a.svg': svg('') }, /a\.svg: a needs a viewBox/],
])('the error message is one line with the name of the file: %s', async (_, files, message) => {
  // An unexpected success yields the index instead of a string, which toMatch rejects.
  const error = await build(files).catch(String);
  expect(error).toMatch(message);
  expect(error).not.toContain('\n');
});
