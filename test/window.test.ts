/*
 * Takes one page of the built project through a series of disturbances in a real browser and
 * checks after each that the game still shows its picture or keeps its data. The steps share the
 * page and build on each other: the director's speed, for example, stays 0 from the check of the
 * static scene on. `seeFlag` is the common measure, used after the start, the resize and the
 * return of the graphics context. The code inside `page.evaluate` runs in the page and reaches the
 * game through `window.game`; its results come back as plain values.
 */
import { expect } from 'vitest';
import type {} from '../bench/page.ts';
import { openBrowser } from '../tools/browser.ts';
import { built } from './browser/builds';
import { testInBrowser } from './inBrowser';

testInBrowser(
  'the game window survives a resize, the background, full storage and a lost graphics context',
  async () => {
    const { page, url, close } = await openBrowser({ width: 360, height: 780, sharpness: 1 }, await built('pages'));
    /** Reads the pixel of a flag's red corner, 1195 units above the lower edge. */
    const seeFlag = () =>
      page.evaluate(() => {
        const { host, director, screen } = window.game;
        // Draws and reads in the same task, because WebGL by default doesn't keep the drawn pixels
        // once the browser has shown them. The redraw is forced, since an unchanged scene would be
        // skipped.
        host.renderer.forceRedraw();
        host.renderer.draw(director.root);
        const gl = host.renderer.canvas.getContext('webgl2')!;
        const pixel = new Uint8Array(4);
        // Turns units into canvas pixels. `readPixels` counts rows from the lower edge, so the
        // height needs no flipping: at a sharpness of 0.5, 1195 units are row 597.
        const [x, y] = [45, 1195].map((place) => place * screen.sharpness) as [number, number];
        gl.readPixels(x, y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
        // Red has to be strong and green weak, so white, which has both, doesn't pass for the
        // flag.
        return pixel[0]! > 200 && pixel[1]! < 80;
      });
    try {
      await page.goto(`${url}bench/?scene=kinds`);
      await page.waitForFunction(() => window.game?.ready);
      expect(await seeFlag()).toBe(true);

      await page.setViewportSize({ width: 900, height: 640 });
      await page.waitForFunction(() => window.game.host.renderer.canvas.height === 640);
      // The canvas fills the height of 640 at 9:16, which makes it 360 wide, and it is centred:
      // (900 - 360) / 2 = 270.
      expect(await page.locator('canvas').boundingBox()).toEqual({ x: 270, y: 0, width: 360, height: 640 });
      expect(await seeFlag()).toBe(true);

      // A static scene isn't drawn again, but its picture stays.
      const drawCalls = await page.evaluate(async () => {
        const { host, director } = window.game;
        director.speed = 0;
        // Nodes with effects are animated all the time.
        for (const node of director.root.children) if (node.effect) node.active = false;
        const { frames } = director;
        while (director.frames < frames + 30) await new Promise(requestAnimationFrame);
        return host.renderer.stats.drawCalls;
      });
      expect(drawCalls).toBe(0);
      const still = await page.screenshot();
      // An empty picture compresses to far less than this, so the size shows that something is
      // still visible.
      expect(still.length).toBeGreaterThan(10_000);
      // Setting a canvas's size clears it even if the size is the same. As a static scene isn't
      // drawn again, its picture would be lost.
      await page.evaluate(() => window.dispatchEvent(new Event('resize')));
      await page.waitForTimeout(300);
      expect(still.equals(await page.screenshot()), 'unchanged after a resize to the same size').toBe(true);

      const received = await page.evaluate(() => {
        const { host, page: signs } = window.game;
        const events: string[] = [];
        signs.on('hide', () => events.push('hide'), events);
        signs.on('show', () => events.push('show'), events);
        // Two `pagehide` events in a row may give just one `hide`, as the expected list shows.
        for (const event of ['pagehide', 'pagehide', 'pageshow']) window.dispatchEvent(new Event(event));
        const { store } = host;
        store.set('coins', '12');
        try {
          // Has to throw, or `full` is missing from the list. The value stored before it must
          // survive the failed write.
          store.set('much', 'x'.repeat(20_000_000));
        } catch {
          events.push('full');
        }
        return [...events, store.get('coins')];
      });
      expect(received).toEqual(['hide', 'show', 'full', '12']);

      const contextLoss = await page.evaluate(async () => {
        const { host, director } = window.game;
        const card = host.renderer.canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
        const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));
        const offers: string[] = [];
        let patience = 0;
        const lost = performance.now();
        // Takes the place of the page's restart offer. The game calls it to show the offer, and
        // calls the function it returns to withdraw it.
        window.offerRestart = () => {
          patience = performance.now() - lost;
          offers.push('come');
          return () => offers.push('gone');
        };
        // Listens before the context is lost, because the browser reports the loss later, as an
        // event.
        const isGone = new Promise((done) => host.renderer.canvas.addEventListener('webglcontextlost', done));
        card.loseContext();
        await isGone;
        const before = director.frames;
        while (offers.length === 0) await wait(50);
        // Stays 0 if the game stands still from the loss until the offer.
        const played = director.frames - before;
        card.restoreContext();
        // The frame counter moves again once the game goes on. By then the offer must have been
        // withdrawn.
        while (director.frames === before) await wait(10);
        // A loss of up to 1.5 seconds mustn't bring the offer yet.
        return { isPatient: patience > 1500, played, offers };
      });
      expect(contextLoss).toEqual({ isPatient: true, played: 0, offers: ['come', 'gone'] });
      expect(await seeFlag(), 'in the first frame after it').toBe(true);
    } finally {
      await close();
    }
  },
);
