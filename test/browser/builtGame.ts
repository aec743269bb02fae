// Builds the game as published and serves its files. With `forVisits`, the page gives access to its internals
// (`visit.ts`).
import type { Page } from 'playwright-core';
import { build, type Plugin } from 'vite';

const visit: Plugin = {
  name: 'visit',
  transformIndexHtml: {
    order: 'pre',
    handler: () => [{ tag: 'script', attrs: { type: 'module', src: '/test/browser/visit.ts' }, injectTo: 'body' }],
  },
};

export interface BuildOptions {
  forVisits?: boolean;
  assetsDir?: string;
  /** Replace the game's own page. */
  pages?: string[];
}

export async function buildGame(outDir: string, options: BuildOptions = {}) {
  const { forVisits = false, assetsDir = 'assets', pages } = options;
  await build({
    logLevel: 'error',
    plugins: forVisits ? [visit] : [],
    build: { outDir, emptyOutDir: true, assetsDir, rolldownOptions: pages && { input: pages } },
  });
}

/** Milliseconds. */
const STRAY_TAPS = 600;

/** Waits until the offer to restart accepts taps. It ignores them at first, in case they were meant for the game. */
export const outlastStrayTaps = (page: Page): Promise<void> =>
  page.evaluate((ms) => new Promise<void>((done) => setTimeout(done, ms)), STRAY_TAPS);
