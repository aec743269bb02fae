// The game as players get it: built, served as files, and opened by somebody who has never seen it.
import { rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium, type Page, type Response } from 'playwright-core';
import { build, preview } from 'vite';
import { expect } from 'vitest';
import { screen } from '../src/engine/screen';
import { findChromium } from '../tools/chromium.ts';
import { testInBrowser } from './inBrowser';
import { start } from './start';

const AGREE = '同意并继续使用';
const PHONE = { width: 390, height: 844 };
const MOST_BYTES = 800_000;

/** Played without pictures, the same screen tells where the button lies. */
async function placeOf(words: string): Promise<{ x: number; y: number }> {
  screen.fit(PHONE.width, PHONE.height);
  const play = await start();
  const button = await play.until(() => play.find(words));
  await play.seconds(1);
  const { x, y } = button.toScreen();
  return { x: (x * PHONE.width) / screen.width, y: PHONE.height - (y * PHONE.height) / screen.height };
}

const arrive = (page: Page, scene: string) =>
  page.waitForFunction((name) => document.querySelector('canvas')?.dataset.scene === name, scene, { timeout: 60_000 });

testInBrowser(
  'a new player gets home with one tap and less than 0.8 MB; the second start asks nothing',
  async () => {
    const outDir = join(tmpdir(), `built-${process.pid}`);
    await build({ logLevel: 'error', build: { outDir, emptyOutDir: true } });
    const server = await preview({ logLevel: 'error', build: { outDir }, preview: { port: 0 } });
    const browser = await chromium.launch({
      executablePath: findChromium()!,
      args: ['--no-sandbox', '--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'],
    });
    try {
      const page = await browser.newPage({ viewport: PHONE });
      const errors: string[] = [];
      page.on('console', (line) => line.type() === 'error' && errors.push(line.text()));
      page.on('pageerror', (error) => errors.push(error.message));
      const sizes: Promise<number>[] = [];
      const weigh = (response: Response) => {
        if (response.url().startsWith('http')) sizes.push(response.body().then((body) => gzipSync(body).length));
      };
      page.on('response', weigh);

      await page.goto(server.resolvedUrls!.local[0]!);
      await arrive(page, 'yinsistart_shu');
      await page.waitForTimeout(1500);
      const { x, y } = await placeOf(AGREE);
      await page.mouse.click(x, y);
      await arrive(page, 'main');
      page.off('response', weigh);
      const bytes = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
      expect(bytes).toBeGreaterThan(100_000);
      expect(bytes).toBeLessThan(MOST_BYTES);

      await page.reload();
      await arrive(page, 'main');
      expect(errors).toEqual([]);
    } finally {
      await browser.close();
      await server.close();
      await rm(outDir, { recursive: true, force: true });
    }
  },
  180_000,
);
