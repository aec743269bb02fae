/*
 * Loads bench pages in a real browser and checks what they draw and log. The first test reads back
 * the whole canvas of one scene and compares it with two tables: single pixels that must have a
 * given colour, and areas that must hold enough pixels of one. Both go through the same tolerant
 * comparison, and mismatches are gathered as text, so that one failure names them all. The second
 * test only opens further scenes and expects no errors in the game's log.
 */
import { expect } from 'vitest';
import type {} from '../bench/page.ts';
import { openBrowser } from '../tools/browser.ts';
import { built } from './browser/builds';
import { testInBrowser } from './inBrowser';

/**
 * Colours are written 0xRRGGBB. This one is expected where a shape must leave its surroundings
 * bare, such as inside the hole at 260, 780.
 */
const GROUND = 0x24423c;
const RED = 0xe03030;
const GREEN = 0x30c030;
const BLUE = 0x3050e0;
const YELLOW = 0xf0d020;
const WHITE = 0xffffff;
const LINE = 0x3a2a35;
const MOSS = 0x86c55c;

/** Expected colours of single pixels in the scene `kinds`; positions count from the lower left corner. */
const SEEN: [what: string, ...places: [x: number, y: number, color: number][]][] = [
  ['a picture', [45, 1195, RED], [75, 1195, GREEN], [45, 1165, BLUE], [75, 1165, YELLOW]],
  ['mirrored', [125, 1195, GREEN], [155, 1165, BLUE]],
  ['grey', [205, 1195, 0x656565], [235, 1165, 0xc6c6c6]],
  ['with additive blending', [285, 1195, 0xff726c], [285, 1165, 0x5492ff]],
  ['a horizontal fill of a quarter', [357, 1195, RED], [372, 1195, GROUND]],
  ['a vertical fill of a quarter', [445, 1203, RED], [445, 1190, GROUND]],
  ['a circular fill of five eighths', [530, 1195, GROUND], [555, 1195, GREEN], [535, 1155, BLUE], [515, 1165, GROUND]],
  ['a nine-slice picture', [120, 1060, 0xffe9c4], [22, 1060, LINE], [218, 1060, LINE], [23, 1107, GROUND]],
  ['tiles without seams', [265, 1030, 0xc3e28c], [345, 1070, 0xc3e28c], [285, 1070, MOSS], [300, 1050, MOSS]],
  ['a tinted picture', [500, 1060, 0xff8040]],
  ['a half transparent picture', [580, 1060, 0x92a19e]],
  ['a mask', [125, 780, RED], [60, 780, GROUND], [165, 795, GREEN], [173, 795, GROUND]],
  ['a hole', [260, 780, GROUND], [225, 780, WHITE], [260, 810, WHITE]],
  ['a tilted mask', [400, 815, GREEN], [365, 780, RED], [375, 755, GROUND]],
  ['a grey subtree', [515, 795, 0x656565]],
  ['shapes', [75, 635, 0xf2ac48], [30, 635, LINE], [30, 592, GROUND], [160, 640, 0x4c85ad]],
  ['a concave shape', [300, 640, 0xd9583f], [300, 610, GROUND], [300, 620, WHITE]],
  ['a round box', [450, 640, MOSS], [392, 597, GROUND]],
  ['a spotlight', [260, 420, GROUND], [500, 420, 0x0b1412], [10, 420, GROUND]],
  ['a figure', [60, 1380, WHITE], [95, 1395, GREEN], [95, 1365, RED], [125, 1365, BLUE]],
  ['a glowing figure', [265, 1365, 0xff50e0]],
  ['an afterimage', [340, 1380, 0x92a19e], [405, 1365, 0x2a498e]],
  ['through a camera', [475, 1410, RED], [535, 1350, YELLOW], [570, 1380, GROUND]],
  ['an image from the web', [640, 1380, 0xff8000]],
];

/** Areas with a minimum number of pixels of a colour, for texts and particles without a fixed shape. */
const HELD: [what: string, x: number, y: number, width: number, height: number, color: number, min: number][] = [
  ['a text', 50, 940, 300, 40, WHITE, 400],
  ['its outline', 390, 940, 260, 40, LINE, 400],
  ['its shadow', 390, 930, 260, 40, 0x000000, 100],
  ['a coloured part of a text', 440, 870, 160, 40, 0xffd040, 50],
  ['particles', 570, 590, 100, 100, WHITE, 20],
];

testInBrowser('the renderer draws everything that a node can show at its place', async () => {
  // The size returns as literals in the read-back and as the row length 720 in the index
  // calculations, so all of them must change together.
  const { page, url, close } = await openBrowser({ width: 720, height: 1558, sharpness: 1 }, await built('pages'));
  try {
    await page.goto(`${url}bench/?scene=kinds`);
    await page.waitForFunction(() => window.game?.ready && window.game.director.frames > 30);
    const { pixels, stats } = await page.evaluate(() => {
      const { host, director } = window.game;
      // Draws again right before reading, in the same task, because a WebGL canvas may lose its
      // contents once the browser has shown them.
      host.renderer.draw(director.root);
      const gl = host.renderer.canvas.getContext('webgl2')!;
      const read = new Uint8Array(720 * 1558 * 4);
      gl.readPixels(0, 0, 720, 1558, gl.RGBA, gl.UNSIGNED_BYTE, read);
      // Views the four bytes of each pixel as one number. On a little-endian machine red is the
      // lowest byte and alpha the highest.
      return { pixels: Array.from(new Uint32Array(read.buffer)), stats: host.renderer.stats };
    });
    const near = (x: number, y: number, color: number): boolean => {
      // `readPixels` starts with the bottom row, so y counts upwards without a flip.
      const pixel = pixels[y * 720 + x]!;
      // The channel order is reversed between the two: for RED, shift 0 takes 0xe0 from the
      // pixel's low byte and 0xe0 from `color >> 16`. Each channel may differ by 3; alpha is
      // ignored.
      return [0, 8, 16].every((shift) => Math.abs(((pixel >> shift) & 255) - ((color >> (16 - shift)) & 255)) <= 3);
    };
    const wrong = SEEN.flatMap(([what, ...places]) =>
      places.filter((place) => !near(...place)).map(([x, y]) => `${what} at ${x}, ${y}: ${hex(pixels[y * 720 + x]!)}`),
    );
    const missing = HELD.filter(([, left, bottom, width, height, color, min]) => {
      let count = 0;
      for (let y = bottom; y < bottom + height; y++) {
        for (let x = left; x < left + width; x++) if (near(x, y, color)) count++;
      }
      // Reaching the minimum is enough: 20 white pixels among the 10,000 of the particle area
      // pass, 19 fail.
      return count < min;
    });
    expect([...wrong, ...missing.map(([what]) => what)]).toEqual([]);
    // The blur splits the picture into four draw calls: what is behind it, the blurred part, the blur, and the rest.
    expect(stats.drawCalls).toBe(4);
  } finally {
    await close();
  }
});

testInBrowser('the bench pages with a fight and with the interface kit load without errors', async () => {
  const { page, url, close } = await openBrowser({ width: 180, height: 390, sharpness: 1 }, await built('pages'));
  try {
    // Each entry goes into the address as it is, so `&` adds a further parameter after the scene.
    for (const scene of ['rooms&fight', 'kit', 'kit&page=2']) {
      await page.goto(`${url}bench/?scene=${scene}`);
      await page.waitForFunction(() => window.game?.ready);
      expect(await page.evaluate(() => window.game.log.lines.filter(({ level }) => level === 'error'))).toEqual([]);
    }
  } finally {
    await close();
  }
});

/**
 * Puts red first again, as in the tables: 0xff3c4224 becomes "24423c". Padding keeps two digits
 * for channels below 16.
 */
function hex(pixel: number): string {
  return [pixel & 255, (pixel >> 8) & 255, (pixel >> 16) & 255]
    .map((part) => part.toString(16).padStart(2, '0'))
    .join('');
}
