// Takes a screenshot of a page in the size of a phone:
//     npx tsx tools/picture.ts kinds out.png                        a scene of bench/scenes
//     npx tsx tools/picture.ts "/?phone=off" out.png --wait 3 --size 390x844 --sharpness 3
import { parseArgs } from 'node:util';
import type {} from '../bench/page.ts';
import { openBrowser } from './browser.ts';

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '390x844' },
    sharpness: { type: 'string', default: '2' },
    /** Seconds between the start of the scene and the screenshot. */
    wait: { type: 'string', default: '1' },
  },
});
const [what = '/', file = 'picture.png'] = positionals;
const [width, height] = values.size.split('x').map(Number) as [number, number];

const { page, url, close } = await openBrowser({ width, height, sharpness: Number(values.sharpness) });
page.on('console', (line) => console.log(`${line.type()}: ${line.text()}`));
page.on('pageerror', (error) => console.log(`error: ${error.message}`));
try {
  await page.goto(/^[\w-]+$/.test(what) ? `${url}bench/?scene=${what}` : new URL(what, url).href);
  // The game hides its canvas until the first picture.
  const isReady = () => window.game?.ready !== false && !document.querySelector('canvas[hidden]');
  const ready = page.waitForFunction(isReady, undefined, { timeout: 20_000 });
  await ready.catch(() => console.log('The scene did not start within 20 s'));
  await page.waitForTimeout(Number(values.wait) * 1000);
  await page.screenshot({ path: file });
} finally {
  await close();
}
