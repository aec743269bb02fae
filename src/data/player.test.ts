/*
 * Runs the player manager in a test game whose `ItemMgr` only notes what it is asked to add, as
 * texts such as "gem 50". The tests for the promoted game and for level-ups compare this shared
 * list, which is emptied before each test, with the rewards that are due. The last test goes
 * another way: it starts the game with stored device settings and checks the frame rate, the call
 * for ads and the texts written back.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startTestGame } from '../../test/help/testGame';
import { Component } from '../engine/component';
import { director } from '../engine/director';
import { named } from '../engine/names';
import { CommonUtils } from './CommonUtils';

const granted: string[] = [];
class ItemMgr extends Component {
  addItems(items: { id: string; quantity: number }[]): unknown[] {
    granted.push(...items.map(({ id, quantity }) => `${id} ${quantity}`));
    return items;
  }
}
named({ ItemMgr });

beforeEach(() => {
  granted.length = 0;
});

test('trying a promoted game is rewarded once', async () => {
  const player = (await startTestGame({}, { ItemMgr })).get('PlayerMgr');
  const paid = vi.fn();
  for (let i = 0; i < 2; i++) player.claimAppExcitation('garden', paid);
  expect(granted).toEqual(['gem 50']);
  expect(paid.mock.calls).toEqual([[[expect.objectContaining({ id: 'gem' })]]]);
});

test("experience for several levels at once pays each level's reward, and the rest counts for the next", async () => {
  const player = (await startTestGame({}, { ItemMgr })).get('PlayerMgr');
  const [first, second, third] = [1, 2, 3].map((level) => player.ConfigMgr.getPlayerLevelConfig(level)!.upgradeExp);
  // Two levels are paid in full and half of the third remains, hence level 3 at 0.5 with two
  // rewards.
  player.addCacheExp(first! + second! + third! / 2);
  expect([player.level, player.getExpPercent(), granted]).toEqual([3, 0.5, ['gem 10', 'gem 10']]);
  // Far more than the levels need: the level stops at 200 and the percentage at 1.
  player.addCacheExp(1e7);
  expect([player.level, player.getExpPercent()]).toEqual([200, 1]);
});

test.each([
  ['a new device', {}, 60, 1],
  ['chosen by the player', { gameFrameRate: '30', personalizedAds: '0' }, 30, 0],
  ['damaged texts', { gameFrameRate: 'abc', personalizedAds: 'abc' }, 60, 1],
])('settings of the device are read and saved: %s', async (_, storage: Record<string, string>, rate, ads) => {
  const calls = vi.fn();
  class Phone extends CommonUtils {
    override setPersonalizedAds = calls;
  }
  await startTestGame({ storage }, { PlatformUtils: Phone });
  expect([director.frameRate, calls.mock.lastCall]).toEqual([rate, [ads]]);
  expect(storage).toMatchObject({ gameFrameRate: String(rate), personalizedAds: String(ads) });
});
