// For tests that need a browser. Without one they are left out with a word, but on the build machine they fail.
import { test } from 'vitest';
import { openBrowser } from '../tools/browser.ts';
import { findChromium, NO_CHROMIUM } from '../tools/chromium.ts';

const missing = !findChromium();
if (missing && !process.env.CI) console.warn(NO_CHROMIUM);

export const testInBrowser = test.skipIf(missing && !process.env.CI);

/** Plays one of `test/scripts` with pictures and returns what it returns; fails for an error on the page. */
export async function playInBrowser<Result>(script: string): Promise<Result> {
  const { page, url, close } = await openBrowser({ width: 195, height: 422, sharpness: 1 });
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  try {
    await page.goto(`${url}test/browser/?script=${script}`);
    await page.waitForFunction(() => 'result' in window);
    const result = await page.evaluate(() => (window as unknown as { result: Promise<unknown> }).result);
    if (errors.length > 0) throw new Error(errors.join('\n'));
    return result as Result;
  } finally {
    await close();
  }
}
