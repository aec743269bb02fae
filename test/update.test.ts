// Publishes a new version while players use the old one, whose files are then gone. Each next step must either work or
// end with a message that says what to do.
import { cp, readdir, rename, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { type PreviewServer, preview } from 'vite';
import { afterAll, beforeAll, describe, expect } from 'vitest';
import { launchBrowser, TIMEOUT } from '../tools/browser.ts';
import { findChromium } from '../tools/chromium.ts';
import { built } from './browser/builds';
import { buildGame, outlastStrayTaps } from './browser/builtGame.ts';
import type {} from './browser/visit.ts';
import { testInBrowser } from './inBrowser';

const PHONE = { width: 195, height: 422 };
/** Servers answer requests for missing files with their start page or with 404. */
const SERVERS = { page: 'spa', nothing: 'mpa' } as const;

/**
 * The process number keeps test runs at the same time out of each other's folders.
 */
const folder = join(tmpdir(), `update-${process.pid}`);
const place = (version: string) => join(folder, version);

let browser: Browser;
const servers: PreviewServer[] = [];
/**
 * Shared by the concurrent tests. It is read and raised in one step without an `await` between, so
 * they get separate folders: `server-0`, `server-1` and so on.
 */
let count = 0;

beforeAll(async () => {
  // Without Chromium nothing is built and `browser` stays unset, which is why `afterAll` asks for
  // it with `?.`.
  if (!findChromium()) return;
  // Another folder gives the new files other names.
  await Promise.all([built('visited'), buildGame(place('new'), { forVisits: true, assetsDir: 'files' })]);
  browser = await launchBrowser();
});

// The order matters: the pages go first, then the servers they talk to, and last the folder from
// which those servers read.
afterAll(async () => {
  await browser?.close();
  await Promise.all(servers.map((server) => server.close()));
  await rm(folder, { recursive: true, force: true });
});

/** Opens the game on such a server, with a new player. `update` publishes the new version. */
async function visitServer(lacks: keyof typeof SERVERS, query = ''): Promise<{ page: Page; update(): Promise<void> }> {
  const outDir = place(`server-${count++}`);
  // Each server gets its own copy, because `update` moves the folder away while other tests still
  // need the same build.
  await cp(await built('visited'), outDir, { recursive: true });
  // Port 0 lets the system choose a free one, so that servers can run side by side. The real
  // address is then read from `resolvedUrls`.
  const server = await preview({ logLevel: 'error', appType: SERVERS[lacks], build: { outDir }, preview: { port: 0 } });
  servers.push(server);
  const page = await browser.newPage({ viewport: PHONE, baseURL: server.resolvedUrls!.local[0]! });
  page.setDefaultTimeout(TIMEOUT);
  // Runs before the page's own scripts at each load, so the consent is stored before the game
  // starts, after a restart too.
  await page.addInitScript(() => localStorage.setItem('yinsi_agree', 'true'));
  await page.goto(`/?phone=off${query}`);
  return {
    page,
    async update() {
      // Renaming takes all old files from the server in one step, and the copy then fills the same
      // path. The old ones end up in a folder such as `server-0-gone`, inside `folder`, so
      // `afterAll` deletes them as well.
      await rename(outDir, `${outDir}-gone`);
      await cp(place('new'), outDir, { recursive: true });
    },
  };
}

/**
 * The scene is read from the canvas's `data-scene`. As long as there is no canvas, the comparison
 * is false and the waiting goes on.
 */
const arrive = (page: Page, scene: string) =>
  page.waitForFunction((name) => document.querySelector('canvas')?.dataset.scene === name, scene);

/** Taps a button until the wanted text appears. Throws with the texts on the screen. */
const tapFor = (page: Page, button: string, wanted: string) =>
  page.evaluate(
    async ([tapped, found]) => {
      const { play } = window.visit;
      // The text is looked for before each tap, so nothing is tapped if it is already there. A
      // failed tap is ignored and counts as one of the 20, since the button may not be there yet.
      // With 10 frames after each, the error comes after 200 frames.
      for (let taps = 0; !play.find(found!); taps++) {
        if (taps === 20) throw new Error(`${tapped} brings no ${found}: ${play.texts()}`);
        await play.tap(tapped!).catch(() => {});
        await play.frames(10);
      }
    },
    [button, wanted],
  );

/** Repeats the request, because a panel that is still opening doesn't hear it. */
const close = (page: Page, panel: string) =>
  page.evaluate(async (name) => {
    const { play, closeAll } = window.visit;
    // Asks once per frame until the panel is gone, and doesn't ask at all if it isn't there.
    for (; play.find(name); await play.frames(1)) closeAll();
  }, panel);

/** Whether all visible pictures have loaded. */
const isWhole = (page: Page) => page.evaluate(() => !window.visit.host.renderer.lacksFiles);

describe.concurrent('after an update of the game on the server, or with a failing file', () => {
  testInBrowser('a player who has been in the village continues without the old files', async () => {
    const lands = [
      { lacks: 'page', stage: 2, panels: { BtnShop: 'ShopPanel', BtnHero: 'HeroInfoPanel' } },
      { lacks: 'nothing', stage: 8, panels: { BtnAdventure: 'AdventurePanel' } },
      { lacks: 'page', stage: 16, panels: {} },
    ] as const;
    const files = await readdir(join(await built('visited'), 'assets'));
    // The built names have an ending after these beginnings, so they are looked up in the folder
    // rather than written here.
    const needed = files.filter((file) => /^(battleScene-|ShopPanel|HeroInfoPanel|AdventurePanel)/.test(file));
    const play = async ({ lacks, stage, panels }: (typeof lands)[number]) => {
      const { page, update } = await visitServer(lacks);
      await arrive(page, 'main');
      // The update must wait until the page has fetched all these files, as afterwards the server
      // no longer has them. Entries are compared by the last part of their address, so
      // `/assets/ShopPanel-x.js` counts as `ShopPanel-x.js`.
      await page.waitForFunction((names) => {
        const loaded = performance.getEntriesByType('resource').map(({ name }) => name.split('/').pop());
        return names.every((name) => loaded.includes(name));
      }, needed);
      await update();
      for (const [button, panel] of Object.entries(panels)) {
        await tapFor(page, button, panel);
        expect(await isWhole(page), panel).toBe(true);
        await close(page, panel);
      }
      // The function runs in the page and can't see variables of this test, so the stage is handed
      // over as an argument.
      await page.evaluate((index) => window.visit.fight(index), stage);
      await arrive(page, 'battle');
      // The battle can be the current scene while `TransformScene` is still there, so the pictures
      // are checked after it has gone.
      await page.waitForFunction(() => !window.visit.play.find('TransformScene'));
      expect(await isWhole(page), `stage ${stage}`).toBe(true);
      await page.close();
    };
    // The three lands are independent, each with its own server and page, and so run at the same
    // time.
    await Promise.all(lands.map(play));
  });

  testInBrowser('a player who has just arrived is offered a restart, and keeps the progress', async () => {
    const { page, update } = await visitServer('nothing');
    // Publishes the update when the page requests the first picture of the village.
    await page.route(/room_1/, (route) => update().then(() => route.continue()), { times: 1 });
    await arrive(page, 'main');
    await page.evaluate(() => {
      // A value set just before the restart. Finding it again after the page has loaded anew shows
      // that the progress was stored.
      window.visit.Utils.getRootModel('AdventureMgr')!.curr_stage = 21;
    });
    await page.locator('.offer').waitFor();
    await outlastStrayTaps(page);
    // Starts listening for the load before the click, because a quick restart could otherwise be
    // over before anyone waits for it.
    await Promise.all([page.waitForEvent('load'), page.locator('.offer b').click()]);
    await arrive(page, 'main');
    expect(await page.evaluate(() => window.visit.Utils.getRootModel('AdventureMgr')!.curr_stage)).toBe(21);
    expect(await isWhole(page)).toBe(true);
  });

  testInBrowser("a fight whose background doesn't load is paused until it does", async () => {
    const { page } = await visitServer('page', '&new');
    await page.route(/battleScene-forest/, (route) => route.fulfill({ status: 502 }));
    await arrive(page, 'battle');
    await page.locator('.offer').waitFor();
    // From here requests reach the server again. Nothing is tapped, so the offer has to disappear
    // by itself once the background arrives.
    await page.unroute(/battleScene-forest/);
    await page.locator('.offer').waitFor({ state: 'detached' });
    expect(await isWhole(page)).toBe(true);
  });

  testInBrowser("a panel that doesn't load offers a restart at the second tap", async () => {
    const { page } = await visitServer('page');
    await page.route(/ShopPanel/, (route) => route.fulfill({ status: 502 }));
    await arrive(page, 'main');
    // Taps on the shop button are repeated until the dialog appears, so the first may go without a
    // visible answer.
    await tapFor(page, 'BtnShop', 'CommonDialog');
    await page.unroute(/ShopPanel/);
    // The text `nothing` isn't expected to appear: it keeps the taps on the restart button going
    // until the load ends the script in the page. That rejects `tapFor`, hence the empty `catch`.
    // If no load comes, `waitForEvent` fails the test.
    await Promise.all([page.waitForEvent('load'), tapFor(page, '重新开始', 'nothing').catch(() => {})]);
    await arrive(page, 'main');
    await tapFor(page, 'BtnShop', 'ShopPanel');
  });
});
