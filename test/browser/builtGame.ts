// The game as players get it: built, and served as files. Whoever visits it can look into everything (`visit.ts`).
import { type Browser, chromium, type Page } from 'playwright-core';
import { build, type Plugin } from 'vite';
import { findChromium, NO_CHROMIUM } from '../../tools/chromium.ts';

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
  /** In place of the game's own. */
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

/** Milliseconds, for busy machines. */
export const PATIENCE = 300_000;
const STRAY_TAPS = 600;

export function launchBrowser(): Promise<Browser> {
  const executablePath = findChromium();
  if (!executablePath) throw new Error(NO_CHROMIUM);
  const args = ['--no-sandbox', '--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'];
  return chromium.launch({ executablePath, args, timeout: PATIENCE });
}

/** Once a new start is offered, for as long as taps that were still meant for the game don't count; by the page's own clock. */
export const outlastStrayTaps = (page: Page): Promise<void> =>
  page.evaluate((ms) => new Promise<void>((done) => setTimeout(done, ms)), STRAY_TAPS);
