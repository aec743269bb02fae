// Saves frames of a fight, or of another script in `test/scripts`, that a simulated player plays in a browser.
import { existsSync, mkdirSync, readdirSync, rmSync } from 'node:fs';
import { openBrowser } from './browser.ts';

const USAGE = `npm run film -- stage2_1_7 30                a fight from this room on, every 30th frame of it
npm run film -- firstFight 30                one of test/scripts
npm run film -- village 60 main              the village at four ages
npm run film -- firstFight 30 battle 50 90   only this scene, from the 50th picture to the 90th`;

const [what = '', ...words] = process.argv.slice(2);
if (!what) {
  console.log(USAGE);
  process.exit();
}
/**
 * A name without a script of its own is taken for a room, and `fromRoom` plays the fight from
 * there.
 */
const isScript = existsSync(`test/scripts/${what}.ts`);
/**
 * A room alone thus means every 30th frame, in the scene `battle`, with pictures 0 to 400.
 */
const [every = '30', scene = isScript ? '' : 'battle', first = '0', last = '400'] = words;
const folder = `pictures/${what}`;
// Removes the pictures of an earlier run, which would otherwise mix with the new ones and be
// counted at the end.
rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });

const { page, url, close } = await openBrowser({ width: 390, height: 844, sharpness: 1 });
page.on('pageerror', (error) => console.error(error.message));
let count = 0;
/**
 * Settled by whichever comes first: a picture beyond the last one, or the script's result.
 * `onPicture` is registered before the page is opened, so that its scripts find it.
 */
const done = new Promise<unknown>((end) => {
  page.exposeFunction('onPicture', async (now: string) => {
    if (scene && now !== scene) return;
    // Counts pictures of the wanted scene alone. With 50 and 90, it saves `0050.png` to
    // `0090.png`, and number 91 ends the run.
    const number = count++;
    if (number > Number(last)) end('enough pictures');
    else if (number >= Number(first))
      await page.screenshot({ path: `${folder}/${String(number).padStart(4, '0')}.png` });
  });
  page.on('console', (line) => {
    if (line.text().startsWith('RESULT ')) end(line.text());
    else if (line.type() === 'error') console.error(line.text());
  });
});
await page.goto(`${url}test/browser/?script=${isScript ? what : `fromRoom&room=${what}`}&drawEvery=${every}`);
// Attaches the handlers without returning the promise, so this call doesn't wait for the script to
// end. A failure is printed as a `RESULT` too, or `done` would stay open.
await page.evaluate(() => {
  const { result } = window as unknown as { result: Promise<unknown> };
  result.then(
    (value) => console.log(`RESULT ${JSON.stringify(value)}`),
    (error: Error) => console.log(`RESULT ${error.message}`),
  );
});
console.log(await done);
console.log(`${readdirSync(folder).length} pictures in ${folder}`);
await close();
