// Plays one of `test/scripts` in a browser and keeps pictures of it: npm run film -- firstFight 30
// (every 30th frame of the game; more words: the scene to begin with, the first picture, the last one).
import { mkdirSync, rmSync } from 'node:fs';
import { openBrowser } from './browser.ts';

const [script = 'firstFight', every = '30', scene = '', first = '0', last = '400'] = process.argv.slice(2);
const folder = `pictures/${script}`;
rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });

const { page, url, close } = await openBrowser({ width: 390, height: 844, sharpness: 1 });
page.on('pageerror', (error) => console.error(error.message));
let count = 0;
const done = new Promise<unknown>((end) => {
  page.exposeFunction('onPicture', async (now: string) => {
    if (scene && now !== scene) return;
    const number = count++;
    if (number > Number(last)) end('enough pictures');
    else if (number >= Number(first))
      await page.screenshot({ path: `${folder}/${String(number).padStart(4, '0')}.png` });
  });
  page.on('console', (line) => line.text().startsWith('RESULT ') && end(line.text()));
});
await page.goto(`${url}test/browser/?script=${script}&drawEvery=${every}`);
await page.evaluate(() => {
  const { result } = window as unknown as { result: Promise<unknown> };
  result.then(
    (value) => console.log(`RESULT ${JSON.stringify(value)}`),
    (error: Error) => console.log(`RESULT ${error.message}`),
  );
});
console.log(await done);
console.log(`${count} pictures in ${folder}`);
await close();
