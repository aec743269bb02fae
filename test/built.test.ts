// Tests the published build in a browser, as a new player sees it.
import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Page, Response } from 'playwright-core';
import { preview } from 'vite';
import { expect } from 'vitest';
import { screen } from '../src/engine/screen';
import { launchBrowser, TIMEOUT } from '../tools/browser.ts';
import { built } from './browser/builds';
import { outlastStrayTaps } from './browser/builtGame.ts';
import { testInBrowser } from './inBrowser';
import { start } from './start';

/**
 * Shared by the headless game in `placeOf` and the pages in the browser. Both need the same size,
 * or the taps would miss their buttons.
 */
const PHONE = { width: 390, height: 844 };
const MAX_BYTES = 800_000;
/** Frames until the panel is open, at 60 a second. */
const PANEL_FRAMES = 90;
/** Maximum download before the first picture, in bytes. */
const MAX_FIRST_BYTES = 300_000;

/** Finds a button's position by playing headless on the same screen. */
async function placeOf(words: string): Promise<{ x: number; y: number }> {
  // The size has to be set before the game starts, so that the layout is made for this phone.
  screen.fit(PHONE.width, PHONE.height);
  const play = await start();
  const button = await play.until(() => play.find(words));
  await play.seconds(1);
  const { x, y } = button.toScreen();
  // Converts game units to page pixels. The game counts y from the bottom and the page from the
  // top, hence the subtraction. If the game's screen were 1688 high, y = 422 would become 844 -
  // 211 = 633.
  return { x: (x * PHONE.width) / screen.width, y: PHONE.height - (y * PHONE.height) / screen.height };
}

/**
 * The name is passed as an argument because the function runs inside the page, where variables of
 * this test don't exist.
 */
const arrive = (page: Page, scene: string) =>
  page.waitForFunction((name) => document.querySelector('canvas')?.dataset.scene === name, scene);

/** Bytes of all files that the page requests at once. */
async function sizeOfFirstFiles(outDir: string): Promise<number> {
  const html = await readFile(join(outDir, 'index.html'), 'utf8');
  // Counts only what the HTML itself names under `/assets/`. Files that scripts ask for later are
  // part of the larger limit, `MAX_BYTES`.
  const files = [...html.matchAll(/(?:href|src)="(\/assets\/[^"]+)"/g)].map(([, file]) =>
    readFile(join(outDir, file!)),
  );
  return (await Promise.all(files)).reduce((sum, file) => sum + gzipSync(file).length, 0);
}

/** Each player gets a browser context without saved data. */
async function withBuiltGame(play: (newPlayer: () => Promise<Page>, outDir: string) => Promise<void>): Promise<void> {
  const outDir = await built('game');
  // Port 0 lets the system pick a free one, so the address is known only once the server runs.
  const server = await preview({ logLevel: 'error', build: { outDir }, preview: { port: 0 } });
  const browser = await launchBrowser();
  try {
    const baseURL = server.resolvedUrls!.local[0]!;
    await play(async () => {
      // `hasTouch` is required by `page.touchscreen`, which `tap` uses. Relative addresses such as
      // `/` are resolved against `baseURL`.
      const page = await browser.newPage({ viewport: PHONE, hasTouch: true, baseURL });
      page.setDefaultTimeout(TIMEOUT);
      return page;
    }, outDir);
  } finally {
    await browser.close();
    await server.close();
  }
}

async function tap(page: Page, words: string): Promise<void> {
  // Starts another headless game for each tap, which looks up the words from its own beginning.
  // The words must therefore appear there without any earlier tap.
  const { x, y } = await placeOf(words);
  await page.touchscreen.tap(x, y);
}

async function openConsent(page: Page): Promise<void> {
  await page.goto('/');
  await arrive(page, 'yinsistart_shu');
  // Waits until the panel is open.
  await page.evaluate(async (frames) => {
    // `requestAnimationFrame` serves directly as the promise's executor: it receives `resolve` and
    // calls it in the next frame. 90 frames take 1.5 seconds at 60 a second.
    for (let i = 0; i < frames; i++) await new Promise(requestAnimationFrame);
  }, PANEL_FRAMES);
}

testInBrowser(
  'a new player reaches the first fight with one tap and less than 0.8 MB, and the second start asks nothing',
  () =>
    withBuiltGame(async (newPlayer, outDir) => {
      expect(await sizeOfFirstFiles(outDir)).toBeLessThan(MAX_FIRST_BYTES);
      const page = await newPlayer();
      // Filled by the two listeners below during both starts, and checked only at the end, after
      // the reload.
      const errors: string[] = [];
      page.on('console', (line) => line.type() === 'error' && errors.push(line.text()));
      page.on('pageerror', (error) => errors.push(error.message));
      const sizes: Promise<number>[] = [];
      const addSize = (response: Response) => {
        // Skips `data:` and `blob:` addresses, which cost no download. The body arrives later, so
        // its promise is stored and awaited after the fight is reached.
        if (response.url().startsWith('http')) sizes.push(response.body().then((body) => gzipSync(body).length));
      };
      page.on('response', addSize);

      await openConsent(page);
      await tap(page, '同意并继续使用');
      await arrive(page, 'battle');
      // Counting stops here, so the reload below doesn't add to the sum.
      page.off('response', addSize);
      const bytes = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
      // The lower limit shows that responses were counted at all. An empty list would add up to 0
      // and pass the upper limit.
      expect(bytes).toBeGreaterThan(100_000);
      expect(bytes).toBeLessThan(MAX_BYTES);

      // The reload keeps the storage of this browser context, so the consent given above must be
      // enough to reach the fight without a tap.
      await page.reload();
      await arrive(page, 'battle');
      expect(errors).toEqual([]);
    }),
);

testInBrowser(
  'the policy opens within the tap, as phones require, and after a refusal the next tap restarts the game',
  () =>
    withBuiltGame(async (newPlayer) => {
      const page = await newPlayer();
      await openConsent(page);
      // Not awaited yet: the promise resolves only when the game calls `window.open`, which takes
      // the tap below. `window.event` is set only while an event is being handled, so a call from
      // a timer would give undefined instead of `touchend`.
      const during = page.evaluate(
        () =>
          new Promise((opened) => {
            window.open = () => {
              opened(window.event?.type);
              return null;
            };
          }),
      );
      await tap(page, '《用户隐私政策》');
      expect(await during).toBe('touchend');
      await tap(page, '不同意');
      await page.waitForFunction(() => document.querySelector('canvas')!.style.opacity === '0.25');
      expect(await page.locator('body').innerText()).toContain('重新');
      await outlastStrayTaps(page);
      // Waiting for the load begins together with the tap, so a quick restart can't be missed.
      await Promise.all([page.waitForEvent('load'), page.touchscreen.tap(100, 100)]);
      await arrive(page, 'yinsistart_shu');
    }),
);

testInBrowser('a browser that is too old shows a message, even if it lacks other features too', () =>
  withBuiltGame(async (newPlayer) => {
    const page = await newPlayer();
    // Runs before the page's own scripts, so they find a browser without `structuredClone` and
    // without any canvas context.
    await page.addInitScript(() => {
      Reflect.deleteProperty(window, 'structuredClone');
      HTMLCanvasElement.prototype.getContext = () => null;
    });
    await Promise.all([page.waitForEvent('pageerror'), page.goto('/')]);
    // The list must have exactly one entry, so the missing canvas context may not add a second
    // message.
    expect(await page.locator('.offer p').allTextContents()).toEqual([expect.stringContaining('浏览器太旧')]);
  }),
);

testInBrowser('neither time in the background nor a foreign script makes a loading game offer a restart', () =>
  withBuiltGame(async (newPlayer) => {
    const page = await newPlayer();
    // From here the page's time moves only when the test moves it.
    await page.clock.install({ time: 0 });
    await page.clock.pauseAt(3_600_000);
    // The handler neither answers nor aborts, so the files stay pending and the game keeps
    // loading. That is why `goto` waits only for `commit`; the load event might never come.
    await page.route(/assets/, () => {});
    await page.goto('/', { waitUntil: 'commit' });
    await page.waitForFunction(() => window.waitForFiles);
    const offers = () => page.locator('.offer').count();
    // `fastForward` jumps ahead and fires due timers at most once, like a phone that wakes up.
    // `runFor` below fires every timer on the way, like real waiting. So 60 seconds skipped offer
    // nothing, but 10 seconds lived through do.
    await page.clock.fastForward(60_000);
    expect(await offers()).toBe(0);
    await expect(page.addScriptTag({ url: 'http://127.0.0.1:1' })).rejects.toThrow();
    expect(await offers()).toBe(0);
    await page.clock.runFor(10_000);
    expect(await offers()).toBe(1);
  }),
);

/** How often a request fails; Infinity means always. "hangs" means that it is never answered. */
type Failure = number | 'hangs';

/** Result of a start that lacks a file: the first fight, an offer to restart, or nothing. */
async function startWithout(page: Page, file: string, failure: Failure): Promise<string> {
  let times = 0;
  await page.addInitScript(() => localStorage.setItem('yinsi_agree', 'true'));
  await page.route(
    ({ pathname }) => pathname === file,
    (route) => {
      // With a failure of 1, the first request is aborted (0 < 1) and the second goes through (1 <
      // 1 is false). Infinity aborts each one. For `hangs`, nothing is done with the route, so the
      // request stays open.
      if (failure !== 'hangs') return times++ < failure ? route.abort() : route.continue();
    },
  );
  await page.goto('/?phone=off', { waitUntil: 'commit' });
  // Polls until one of the two strings is returned, the fight being checked first. If neither
  // comes before the timeout, the rejection becomes `dead`.
  const end = await page
    .waitForFunction(
      () =>
        (document.querySelector('canvas')?.dataset.scene === 'battle' && 'fight') ||
        (document.querySelector('.offer') && 'line'),
    )
    .then((found) => found.jsonValue())
    .catch(() => 'dead');
  await page.close();
  return String(end);
}

// Only tests a few files, because all of them would take minutes.
testInBrowser("a missing file doesn't stop the start, or shows an offer to restart", () =>
  withBuiltGame(async (newPlayer, outDir) => {
    const files = (await readdir(join(outDir, 'assets'))).map((file) => `/assets/${file}`);
    const ends = await Promise.all(
      (
        [
          ['index-', 1, 'line'],
          ['ui-', Number.POSITIVE_INFINITY, 'line'],
          ['.woff2', 'hangs', 'fight'],
        ] as const
      ).map(async ([name, failure, end]) => {
        // Built names vary after the prefix, so the file is found by a part of its name.
        const file = files.find((path) => path.includes(name))!;
        return [name, await startWithout(await newPlayer(), file, failure), end];
      }),
    );
    // The name is given to `expect` as a message, so that a failure tells which file was missing.
    for (const [name, end, expected] of ends) expect(end, name).toBe(expected);
  }),
);
