// Takes small pictures of fights at random moments. They test whether a new player recognises the hero and the enemies
// that are about to attack. `record.json` in the same folder has the answers.
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import type { Glance } from '../test/scripts/glances.ts';
import { openBrowser } from './browser.ts';

const USAGE = `npm run glances                pictures of some stages
npm run glances -- 5 12        of these stages`;

const STAGES = ['1', '5', '12', '17', '22'];
/** Pictures of each stage at random moments, and additional ones while an enemy is about to attack, which is rare. */
const EACH = 20;
const STRIKES = 6;
/** Size in CSS pixels. */
const SIZE = { width: 100, height: 216, sharpness: 4 };
/** Frames between two candidates, and the share of them that is taken. */
const EVERY = 20;
const CHANCE = 0.12;

const folder = 'pictures/glances';
const stages = process.argv.slice(2);
if (stages.some((stage) => !Number(stage))) {
  console.log(USAGE);
  process.exit();
}
rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });

const record: Record<string, Glance & { kind: 'atRandom' | 'strikes' }> = {};
const { page, url, close } = await openBrowser(SIZE);
page.on('pageerror', (error) => console.error(error.message));
// Starts every fight as a new player.
await page.addInitScript(() => localStorage.clear());
let onMoment = async () => {};
await page.exposeFunction('onPicture', () => onMoment());

async function takeOf(stage: string): Promise<number> {
  let count = 0;
  const left = { atRandom: EACH, strikes: STRIKES };
  for (let before = -1; left.atRandom > 0 && before < count; ) {
    before = count;
    const enough = new Promise<void>((done) => {
      onMoment = async () => {
        const glance = await page.evaluate(() => globalThis.glance?.());
        if (!glance) return;
        const kind = Math.random() < CHANCE ? 'atRandom' : 'strikes';
        if (left[kind] === 0 || (kind === 'strikes' && glance.aboutToStrike.length === 0)) return;
        left[kind]--;
        const name = `${stage.padStart(2, '0')}-${String(++count).padStart(2, '0')}`;
        record[name] = { ...glance, kind };
        // Rendered at a phone's resolution, then scaled down.
        await page.screenshot({ path: `${folder}/${name}.png`, scale: 'css' });
        if (left.atRandom + left.strikes === 0) done();
      };
    });
    const chance = 1 + Math.floor(1e6 * Math.random());
    await page.goto(`${url}test/browser/?script=glances&stage=${stage}&drawEvery=${EVERY}&chance=${chance}`);
    await page.waitForFunction(() => 'result' in window);
    const over = page.evaluate(() => (window as unknown as { result: Promise<unknown> }).result);
    // The next page load ends the fight early, so its error doesn't matter once there are pictures.
    await Promise.race([enough, over.catch((error: Error) => count === before && console.error(error.message))]);
  }
  onMoment = async () => {};
  return count;
}

for (const stage of stages.length > 0 ? stages : STAGES) console.log(`Stage ${stage}: ${await takeOf(stage)} pictures`);
writeFileSync(`${folder}/record.json`, JSON.stringify(record, undefined, 1));
console.log(`They are in ${folder}`);
await close();
