// Fifteen enemies and a hero, all invincible, fight for minutes: nodes and listeners of their attacks must not pile up.
import { expect, test } from 'vitest';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Component } from '../src/engine/component';
import { director } from '../src/engine/director';
import { startHeadless } from './driver/headless';
import crowdedFight, { fightCrowd, meetCrowd } from './scripts/crowdedFight';

test("a long fight in one room doesn't accumulate nodes or listeners", async () => {
  const play = startHeadless(crowdedFight.begin, { storage: { yinsi_agree: 'true' } });
  await meetCrowd(play);
  /** Maximum of both counts in two minutes. */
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
