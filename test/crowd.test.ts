// Fifteen foes who never fall, against a hero who never falls either: whatever their blows leave behind goes away again, and
// no frame of it holds up a phone.
import { expect, test } from 'vitest';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Component } from '../src/engine/component';
import { director } from '../src/engine/director';
import { ScriptPage } from './browser/ScriptPage';
import { startHeadless } from './driver/headless';
import { complaintsAbout } from './frameCost';
import { testInBrowser } from './inBrowser';
import crowdedFight, { fightCrowd, meetCrowd } from './scripts/crowdedFight';

test('a long fight in one room piles nothing up', async () => {
  const play = startHeadless(crowdedFight.begin, { storage: { yinsi_agree: 'true' } });
  await meetCrowd(play);
  /** The most of both in two minutes. */
  const most = async () => {
    const seen = { components: 0, listeners: 0 };
    for (let i = 0; i < 24; i++) {
      await fightCrowd(play, 5);
      seen.components = Math.max(seen.components, director.root.getAllBelow(Component).length);
      seen.listeners = Math.max(seen.listeners, GlobalEvent.count);
    }
    return seen;
  };
  const before = await most();
  const after = await most();
  expect(after.components).toBeLessThan(before.components * 1.2);
  expect(after.listeners).toBeLessThan(before.listeners * 1.2);
});

testInBrowser('no frame of it takes much script, or many draw calls', async () => {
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
