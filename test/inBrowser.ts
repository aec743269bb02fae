// For tests that need a browser. Without one they are left out with a word, but on the build machine they fail.
import { test } from 'vitest';
import { findChromium, NO_CHROMIUM } from '../tools/chromium.ts';
import { ScriptPage } from './browser/ScriptPage';

const missing = !findChromium();
if (missing && !process.env.CI) console.warn(NO_CHROMIUM);

export const testInBrowser = test.skipIf(missing && !process.env.CI);

/** Plays one of `test/scripts` with pictures and returns what it returns; fails for an error on the page. */
export async function playInBrowser<Result>(script: string): Promise<Result> {
  const page = await ScriptPage.open(script);
  try {
    return await page.result<Result>();
  } finally {
    await page.close();
  }
}
