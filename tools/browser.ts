// Opens pages of this project in a headless browser, for screenshots, measurements and tests.
import { type Browser, chromium, type Page } from 'playwright-core';
import { createServer, type PreviewServer, preview, type ViteDevServer } from 'vite';
import { findChromium, NO_CHROMIUM } from './chromium.ts';

export interface ScreenSize {
  width: number;
  height: number;
  /** Device pixel ratio. */
  sharpness: number;
}

export interface OpenedPage {
  page: Page;
  /** Root of the served project, with a slash at the end. */
  url: string;
  close(): Promise<void>;
}

/** Raises the resolution of the browser's clock from 100 to 5 microseconds. */
const ISOLATED = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };
/** Milliseconds. The first page compiles all sources, which can take minutes on a busy machine. */
export const TIMEOUT = 300_000;
const PHONE: ScreenSize = { width: 390, height: 844, sharpness: 2 };

async function serveSources(): Promise<ViteDevServer> {
  const server = await createServer({
    logLevel: 'error',
    server: { port: 0, hmr: false, watch: null, headers: ISOLATED },
  });
  return server.listen();
}

const serveBuilt = (outDir: string): Promise<PreviewServer> =>
  preview({ logLevel: 'error', appType: 'mpa', build: { outDir }, preview: { port: 0, headers: ISOLATED } });

export async function launchBrowser(): Promise<Browser> {
  const executablePath = findChromium();
  if (!executablePath) throw new Error(NO_CHROMIUM);
  return chromium.launch({
    executablePath,
    timeout: TIMEOUT,
    args: [
      '--no-sandbox',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--ignore-gpu-blocklist',
      '--enable-precise-memory-info',
    ],
  });
}

/** Serves the built pages in `outDir`, or else the sources, which takes some seconds to compile. */
export async function openBrowser({ width, height, sharpness } = PHONE, outDir?: string): Promise<OpenedPage> {
  const server = await (outDir ? serveBuilt(outDir) : serveSources());
  let browser: Browser | undefined;
  const close = async () => {
    await browser?.close();
    await server.close();
  };
  try {
    browser = await launchBrowser();
    const context = await browser.newContext({ viewport: { width, height }, deviceScaleFactor: sharpness });
    context.setDefaultTimeout(TIMEOUT);
    return { page: await context.newPage(), url: server.resolvedUrls!.local[0]!, close };
  } catch (error) {
    await close();
    throw error;
  }
}
