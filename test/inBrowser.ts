// Helpers for tests that need a browser. Without one, these tests are skipped, except in CI, where they fail.
import { test } from 'vitest';
import { findChromium, NO_CHROMIUM } from '../tools/chromium.ts';
import { ScriptPage } from './browser/ScriptPage';
import { exceededLimits, type FrameCost } from './frameCost';

const MAX_ROUNDS = 12;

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

/** Plays a script of `test/scripts` in a browser and returns its result. Rejects if the page reports an error. */
export const playInBrowser = <Result>(script: string): Promise<Result> =>
  withPage(script, (page) => page.result<Result>());

/** Minimum frame costs of a script. Measures further rounds only if the first one exceeds the limits. */
export const costsInBrowser = (script: string): Promise<FrameCost[]> =>
  withPage(script, async (page) => {
    // Warm-up: lets the browser optimise the code.
    await page.result();
    return page.costs(MAX_ROUNDS, (best) => exceededLimits(best).length === 0);
  });
