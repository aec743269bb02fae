// `npm run feel`: how a fight feels, in numbers. A simulated person plays a stage, the first one unless another is named;
// then a crowded room shows what its frames cost.
import { createServer } from 'vite';
import { openBrowser } from '../../tools/browser.ts';
import { findChromium, NO_CHROMIUM } from '../../tools/chromium.ts';
import type { FrameCost } from '../scripts/crowdedFight.ts';
import { holds, type Measured } from './Measure.ts';

const [stage = '1'] = process.argv.slice(2);

const round = (value: number) => String(Math.round(value * 100) / 100);

function show(results: readonly Measured[]): void {
  for (const one of results) {
    const { what, value, unit, limit, least } = one;
    const bound = `${least ? 'at least' : 'at most'} ${limit}`;
    console.log(`${holds(one) ? '  ' : '! '}${what.padEnd(44)}${`${round(value)} ${unit}`.padEnd(18)}${bound}`);
  }
}

/** What is measured is script, so a small window will do. */
async function costsInBrowser(): Promise<FrameCost[]> {
  const { page, url, close } = await openBrowser({ width: 180, height: 390, sharpness: 1 });
  page.on('pageerror', (error) => console.error(error.message));
  try {
    await page.goto(`${url}test/browser/?script=crowdedFight`);
    await page.waitForFunction(() => 'result' in window);
    return await page.evaluate(() => (window as unknown as { result: Promise<FrameCost[]> }).result);
  } finally {
    await close();
  }
}

const server = await createServer({
  logLevel: 'error',
  appType: 'custom',
  server: { middlewareMode: true, hmr: false, ws: false, watch: null },
});
const feel = (await server.ssrLoadModule('/test/feel/measureFeel.ts')) as typeof import('./measureFeel.ts');
const { fight, results, unfair } = await feel.measureFeel(Number(stage));
console.log(`Stage ${stage}: ${fight.result} after ${round(fight.seconds)} s and ${fight.rooms} rooms`);
show(results);
for (const [fault, times] of unfair) console.log(`  unfair ${times} times: ${fault}`);

console.log('A room with 15 foes or more');
// The best of three, since others want the processor too.
const speeds = [await feel.measureSpeed(), await feel.measureSpeed(), await feel.measureSpeed()];
show([{ what: 'without pictures', value: Math.max(...speeds), unit: 'x real time', limit: 100, least: true }]);
await server.close();
if (!findChromium()) console.log(NO_CHROMIUM);
else {
  const costs = await costsInBrowser();
  // Half of the frames: on a busy machine others are held up by whoever else wants the processor.
  const scripts = costs.map(({ script }) => script).sort((a, b) => a - b);
  const drawCalls = Math.max(...costs.map((cost) => cost.drawCalls));
  show([
    { what: 'script a frame', value: scripts[scripts.length >> 1]!, unit: 'ms', limit: 3 },
    { what: 'draw calls a frame', value: drawCalls, unit: '', limit: 12 },
  ]);
}
