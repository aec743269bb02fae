// Takes screenshots of everything in the gallery, in the sizes of a phone, a small phone and a computer:
//     npm run pictures                 everything
//     npm run pictures -- Reward       only names with this word; several words mean any of them
//     npm run pictures -- figure= --size 390x844
//     npm run pictures -- sheet= --size 720x1280      all figures on one sheet, and all effects at their strongest
// Saves them in pictures/, with a contact sheet for each kind.
import { mkdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { parseArgs } from 'node:util';
import type { Page } from 'playwright-core';
import { openBrowser } from '../tools/browser.ts';
import type { Entry } from './entries.ts';

const SIZES = ['390x844', '360x640', '1280x800'];
const FOLDER = 'pictures';
const SHARPNESS = 1.5;
const THUMBNAIL = { width: 180, columns: 10 };
/** Pictures on a contact sheet; longer ones exceed the browser's limit. */
const A_SHEET = 50;

interface Taken {
  name: string;
  file: string;
}

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: { size: { type: 'string', multiple: true, default: SIZES } },
});
const addressOf = ({ kind, bundle, path, sample }: Entry) =>
  `?${kind}=${bundle}/${path}${sample ? `&sample=${sample}` : ''}`;
const isWanted = (entry: Entry) =>
  entry.kind !== 'sound' &&
  (positionals.length === 0 || positionals.some((word) => addressOf(entry).toLowerCase().includes(word.toLowerCase())));

const { page, url, close } = await openBrowser({ width: 390, height: 844, sharpness: SHARPNESS });
try {
  page.on('pageerror', (error) => console.log(`error: ${error.message}`));
  await page.goto(`${url}gallery/stage.html`);
  await page.waitForFunction(() => window.stage);
  const entries = (await page.evaluate(() => window.stage!.entries())).filter(isWanted);
  const taken = new Map<string, Taken[]>();
  for (const size of values.size) {
    const [width, height] = size.split('x').map(Number) as [number, number];
    await page.setViewportSize({ width, height });
    for (const entry of entries) {
      const name = entry.sample ? `${entry.path}-${entry.sample}` : entry.path;
      const file = join(FOLDER, size, entry.kind, entry.bundle, `${name}.png`);
      const errors = await page.evaluate((address) => window.stage!.pose(address), addressOf(entry));
      for (const error of errors) console.log(`${addressOf(entry)}: ${error.split('\n')[0]}`);
      await drawn(page);
      mkdirSync(dirname(file), { recursive: true });
      await page.screenshot({ path: file });
      const sheet = `${entry.kind}-${size}`;
      taken.set(sheet, [...(taken.get(sheet) ?? []), { name, file }]);
    }
  }
  for (const [name, pictures] of taken) {
    for (let at = 0; at < pictures.length; at += A_SHEET) {
      const number = pictures.length > A_SHEET ? `-${at / A_SHEET + 1}` : '';
      await contactSheet(page, join(FOLDER, `${name}${number}.png`), pictures.slice(at, at + A_SHEET));
    }
  }
  console.log(`${entries.length} things in ${values.size.length} sizes: see ${FOLDER}/`);
} finally {
  await close();
}

async function drawn(page: Page): Promise<void> {
  // Waits for web pages that a panel shows.
  await Promise.all(page.frames().map((frame) => frame.waitForLoadState()));
  await page.evaluate(
    () => new Promise<void>((done) => requestAnimationFrame(() => requestAnimationFrame(() => done()))),
  );
}

async function contactSheet(page: Page, file: string, pictures: Taken[]): Promise<void> {
  const { width, columns } = THUMBNAIL;
  const sheet = await page.context().newPage();
  await sheet.setViewportSize({ width: Math.min(columns, pictures.length) * (width + 10) + 10, height: 200 });
  const cells = pictures.map(({ name, file: path }) => {
    const data = readFileSync(path).toString('base64');
    return `<figure><img src="data:image/png;base64,${data}"><figcaption>${name.split('/').slice(1).join('/')}</figcaption></figure>`;
  });
  await sheet.setContent(`<style>
    body { margin: 5px; display: flex; flex-wrap: wrap; font: 11px system-ui; background: #fff; }
    figure { margin: 5px; width: ${width}px; overflow-wrap: anywhere } img { width: 100% }
  </style>${cells.join('')}`);
  await sheet.screenshot({ path: file, fullPage: true });
  await sheet.close();
}
