// `npm run bench`: measures the script time of a frame, the headless speed, the time to draw sheets, the frame rate
// without a graphics card, the texture memory, and the time until the first picture. `npm run bench -- pictures`
// measures only the last two.
import { rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildGame } from '../test/browser/builtGame.ts';
import { MAX_MEMORY, PHONES, timeFirstPicture, watchPictures } from '../test/browser/memory.ts';
import { show as showLimits } from '../test/feel/show.ts';
import { openBrowser, type ScreenSize } from '../tools/browser.ts';
import { headlessSpeed } from './headless.ts';
import type { Measure } from './measure.ts';
import type {} from './page.ts';

/** Small, because only script time counts, and drawing a large window without a graphics card takes minutes. */
const SMALL = { width: 180, height: 390, sharpness: 1 };
/** The fastest round counts, because other programs may use the processor. */
const START_ROUNDS = 5;
const PHONE = { width: 390, height: 844, sharpness: 2 };

/**
 * Sorts a copy, so the caller's list keeps its order. With an even count it takes the upper
 * middle: 3 of 1, 2, 3, 4. The list must not be empty.
 */
function median(values: readonly number[]): number {
  return [...values].sort((a, b) => a - b)[values.length >> 1]!;
}

/**
 * The values 3, 1 and 2 with no digits and "ms" become "2 ms (3 rounds: 1 to 3)".
 */
function show(values: readonly number[], digits: number, unit: string): string {
  const [least, most] = [Math.min(...values), Math.max(...values)].map((value) => value.toFixed(digits));
  return `${median(values).toFixed(digits)} ${unit} (${values.length} rounds: ${least} to ${most})`;
}

/**
 * Runs one benchmark of `measure.ts` in a browser of its own, so none inherits the state of
 * another. The type of `what` decides the type of the result.
 */
async function ask<K extends keyof Measure>(what: K, size: ScreenSize): Promise<Awaited<ReturnType<Measure[K]>>> {
  const { page, url, close } = await openBrowser(size);
  // Errors inside the page would otherwise not be seen here.
  page.on('pageerror', (error) => console.error(error.message));
  try {
    await page.goto(`${url}bench/measure.html`);
    // The benchmarks exist only once the module of the page has run, so asking earlier would fail.
    await page.waitForFunction(() => 'measure' in window);
    // The function runs inside the page and sees no variables from here; the name has to go along
    // as an argument, and the result comes back as a copy.
    return await page.evaluate(
      (name) => (window as unknown as { measure: Measure }).measure[name]() as Promise<Awaited<ReturnType<Measure[K]>>>,
      what,
    );
  } finally {
    await close();
  }
}

/**
 * Counts the frames of a running fight for about five seconds, after the resolution has had time
 * to settle.
 */
async function framesOfFight(sharpness: number): Promise<string> {
  const { page, url, close } = await openBrowser({ ...PHONE, sharpness });
  try {
    await page.goto(`${url}bench/?scene=rooms&fight`);
    await page.waitForFunction(() => window.game?.ready);
    // Slow devices lower the resolution during the first seconds.
    await page.waitForTimeout(8000);
    // Read together in one call, so that frames and time belong to the same moment. The sharpness
    // is what the renderer really uses now: a canvas 780 wide in a window of 390 gives 2.
    const look = () =>
      page.evaluate(() => ({
        frames: window.game.director.frames,
        time: performance.now(),
        sharpness: window.game.host.renderer.canvas.width / innerWidth,
      }));
    const before = await look();
    await page.waitForTimeout(5000);
    const after = await look();
    // Divides by the page's own clock and not by the 5000 ms asked for, because the wait and the
    // calls take a little longer: 150 frames in 5000 ms are 30 a second.
    const rate = ((after.frames - before.frames) * 1000) / (after.time - before.time);
    return `${rate.toFixed(1)} frames a second, drawn at ${after.sharpness.toFixed(1)}`;
  } finally {
    await close();
  }
}

/**
 * Both builds go into the same folder, so the start has to be timed completely before the second
 * build, the one for visits, takes its place.
 */
async function showPictures(): Promise<void> {
  // The process number keeps two runs at the same time out of each other's folder.
  const outDir = join(tmpdir(), `bench-${process.pid}`);
  try {
    await buildGame(outDir);
    const times: number[] = [];
    // One after the other, because starts at the same time would slow each other down.
    for (let i = 0; i < START_ROUNDS; i++) times.push(await timeFirstPicture(outDir));
    console.log(
      'Memory: a late village, every panel once, then a fight. Start: on 3G, with the processor slowed 4 times',
    );
    showLimits([{ what: 'first picture', value: Math.min(...times), unit: 's', limit: 3.3 }]);
    await buildGame(outDir, { forVisits: true });
    for (const phone of PHONES) {
      const { memory, incomplete } = await watchPictures(outDir, phone);
      const wide = `, ${phone.width} wide`;
      showLimits([
        { what: `textures${wide}`, value: memory / 1e6, unit: 'MB', limit: MAX_MEMORY / 1e6 },
        { what: `panels that open with holes${wide}`, value: incomplete.length, unit: '', limit: 0 },
      ]);
    }
  } finally {
    // Also after a failure; `force` keeps a folder that was never made from causing an error of
    // its own.
    await rm(outDir, { recursive: true, force: true });
  }
}

// Ends the process here, so that none of the benchmarks below starts.
if (process.argv[2] === 'pictures') {
  await showPictures();
  process.exit();
}

const { times, stats } = await ask('scripts', SMALL);
console.log('Script a frame: 20 figures of 14 parts, 200 flying pictures, 60 numbers that change');
console.log(`  ${show(times, 3, 'ms')}, ${stats.drawCalls} draw call(s)`);
// This one runs in the Node process itself, without a browser.
console.log(`The same without pictures: ${show(await headlessSpeed(), 0, 'times real time')} (goal: at least 200)`);
console.log(`Drawing the characters' sheets: ${show(await ask('sheets', PHONE), 0, 'ms')}`);
console.log(`Sample fight without a graphics card, ${PHONE.width} x ${PHONE.height}`);
// Each fight is awaited before the next starts, so they do not share the processor.
for (const sharpness of [1, 2, 3]) console.log(`  sharpness ${sharpness}: ${await framesOfFight(sharpness)}`);
await showPictures();
