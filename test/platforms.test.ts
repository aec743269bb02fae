// Runs the game on each platform, headless and in a browser.
import { expect, test } from 'vitest';
import { startHeadless } from './driver/headless';
import { playInBrowser, testInBrowser } from './inBrowser';
import type { Tour } from './platformTour';
import inChatApp from './scripts/inChatApp';
import onPhone from './scripts/onPhone';

/**
 * The 7 is the number of coins that the tour adds before the restart.
 */
const SAME = { coinsAfterRestart: 7, video: 'paid', errors: [] };
/**
 * On the phone sharing fails, so the expected value is the reason given to the player. The app
 * allows it and also shows three links to other games.
 */
const platforms: [name: string, script: typeof onPhone, tour: Tour][] = [
  ['onPhone', onPhone, { ...SAME, share: '不支持分享', promotions: [] }],
  ['inChatApp', inChatApp, { ...SAME, share: 'paid', promotions: ['BtnHotGame', 'BtnFreeGem', 'BtnRecommendGame'] }],
];

test.each(platforms)(
  '%s the game saves, pays for videos, and offers what the platform supports',
  async (_name, script, tour) => {
    expect(await script.play(startHeadless(script.begin))).toEqual(tour);
  },
);

// The browser gets just the name and picks the script by it, so the names here must match. The
// expected tour is the same as in the headless run.
for (const [name, , tour] of platforms) {
  testInBrowser(`${name} the game behaves the same in a browser`, async () => {
    expect(await playInBrowser(name)).toEqual(tour);
  });
}
