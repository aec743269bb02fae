// For tests that need a browser. Without one they are left out with a word, but on the build machine they fail.
import { test } from 'vitest';
import { findChromium, NO_CHROMIUM } from '../tools/chromium.ts';
import { ScriptPage } from './browser/ScriptPage';
import { complaintsAbout, type FrameCost } from './frameCost';

const MOST_ROUNDS = 12;

const missing = !findChromium();
if (missing && !process.env.CI) console.warn(NO_CHROMIUM);

export const testInBrowser = test.skipIf(missing && !process.env.CI);

async function withPage<Result>(script: string, use: (page: ScriptPage) => Promise<Result>): Promise<Result> {
  const page = await ScriptPage.open(script);
  try {
    return await use(page);
  } finally {
    await page.close();
  }
}

/** Plays one of `test/scripts` with pictures and returns what it returns; fails for an error on the page. */
export const playInBrowser = <Result>(script: string): Promise<Result> =>
  withPage(script, (page) => page.result<Result>());

/** What the frames of a script cost at their best, in a few rounds if somebody complains about the first. */
export const costsInBrowser = (script: string): Promise<FrameCost[]> =>
  withPage(script, async (page) => {
    // Until the browser knows the code.
    await page.result();
    return page.costs(MOST_ROUNDS, (best) => complaintsAbout(best).length === 0);
  });
