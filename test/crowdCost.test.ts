import { expect } from 'vitest';
import { ScriptPage } from './browser/ScriptPage';
import { complaintsAbout } from './frameCost';
import { testInBrowser } from './inBrowser';

testInBrowser('no frame of a fight against a crowd takes much script, or many draw calls', async () => {
  const page = await ScriptPage.open('crowdedFight', { width: 45, height: 98, sharpness: 1 });
  try {
    // Until the browser knows the code.
    await page.result();
    const costs = await page.costs(12, (best) => complaintsAbout(best).length === 0);
    expect(complaintsAbout(costs)).toEqual([]);
  } finally {
    await page.close();
  }
});
