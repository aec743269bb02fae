// Measures texture memory and loading time, on phones of two widths.
import { type PreviewServer, preview } from 'vite';
import { launchBrowser, TIMEOUT } from '../../tools/browser.ts';
import type { Watched } from './PictureWatch.ts';
import type {} from './visit.ts';

export const PHONES = [
  { width: 390, height: 844 },
  { width: 430, height: 932 },
] as const;
/** Bytes of textures. */
export const MAX_MEMORY = 120e6;
/** A stage in a land with many pictures. */
const STAGE = 12;

const serve = (outDir: string): Promise<PreviewServer> =>
  preview({ logLevel: 'error', build: { outDir }, preview: { port: 0 } });

/** Visits a late village, all panels, then a fight. The game must be built for visits. */
export async function watchPictures(outDir: string, viewport: (typeof PHONES)[number]): Promise<Watched> {
  const server = await serve(outDir);
  const browser = await launchBrowser();
  try {
    const baseURL = server.resolvedUrls!.local[0]!;
    const page = await browser.newPage({ viewport, deviceScaleFactor: 2, baseURL });
    page.setDefaultTimeout(TIMEOUT);
    await page.addInitScript(() => localStorage.setItem('yinsi_agree', 'true'));
    await page.goto('/?phone=off');
    await page.waitForFunction(() => document.querySelector('canvas')?.dataset.scene === 'main');
    return await page.evaluate(async (stage) => {
      const { play, PictureWatch, fight } = window.visit;
      const watch = PictureWatch.begin();
      await play.until(() => !play.find('TransformScene'), 60);
      await watch.openAll(play);
      fight(stage);
      await play.until(() => play.find('BattleField') && !play.find('TransformScene'), 60);
      await play.seconds(3);
      return watch.result;
    }, STAGE);
  } finally {
    await browser.close();
    await server.close();
  }
}

/** 3G, and a processor slowed down four times. */
const SLOW = { latency: 300, downloadThroughput: 0.7e6 / 8, uploadThroughput: 0.3e6 / 8, offline: false };
const SLOWED = 4;

/** Seconds until a new player sees the first picture. */
export async function timeFirstPicture(outDir: string): Promise<number> {
  const server = await serve(outDir);
  const browser = await launchBrowser();
  try {
    const page = await browser.newPage({ viewport: PHONES[0], deviceScaleFactor: 2 });
    const phone = await page.context().newCDPSession(page);
    await phone.send('Network.emulateNetworkConditions', SLOW);
    await phone.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
    await page.goto(server.resolvedUrls!.local[0]!, { waitUntil: 'commit' });
    const shown = await page.waitForFunction(
      () => document.querySelector('canvas:not([hidden])') && performance.now(),
      undefined,
      { timeout: TIMEOUT },
    );
    return Number(await shown.jsonValue()) / 1000;
  } finally {
    await browser.close();
    await server.close();
  }
}
