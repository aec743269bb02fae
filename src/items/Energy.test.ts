/*
 * Checks stamina against a clock that the tests move forwards and backwards. `start` loads a game
 * with the real item, wallet and stamina modules, and `at` jumps to a moment and reports stamina
 * and the wait for the next point. Each test begins with a fresh game at `START`; passing the old
 * storage to `start` imitates closing and reopening it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startTestGame, type TestGame } from '../../test/help/testGame';
import { GlobalEvent } from '../core/GlobalEvent';
import { ui } from '../core/ui';
import { Component } from '../engine/component';
import { named } from '../engine/names';
import type { Energy } from './Energy';
import { itemHandlers } from './handlers';
import { classesOfItems } from './items.names';

const START = 1_767_585_600;
const HOUR = 3600;
const DAY = 24 * HOUR;

let game: TestGame;
let energy: Energy;

/** Loads the game, `seconds` after `START`. */
async function start(seconds = 0, storage?: Record<string, string>): Promise<void> {
  const { ItemMgr, Economic, Energy } = classesOfItems;
  // Grants the reward at once, so that a video refill needs no video.
  class ExtraRewardMgr extends Component {
    getExtraReward = ({ success }: { success(): void }) => success();
  }
  const managers = { ItemMgr: [ItemMgr, ...itemHandlers], Economic, Energy, ...named({ ExtraRewardMgr }) };
  game = await startTestGame({ now: (START + seconds) * 1000, ...(storage && { storage }) }, managers);
  energy = game.get('Energy');
}

/**
 * `seconds` counts from `START`, not from the previous call. The message makes the module catch up
 * with the new time.
 */
async function at(seconds: number): Promise<[energy: number, next: number]> {
  game.host.setNow((START + seconds) * 1000);
  GlobalEvent.emit('ON_GAME_SHOW');
  return [energy.energy, energy.getNextEnergyTime()];
}

beforeEach(() => start());

test('stamina grows by one every 12 minutes up to 40, also while some of it is spent', async () => {
  expect([energy.decreaseEnergy(41), energy.decreaseEnergy(5)]).toEqual([0, 1]);
  // 1500 seconds are two points of 720 and 60 seconds over: 35 + 2 = 37, and 720 - 60 = 660 are
  // left.
  expect(await at(1500)).toEqual([37, 660]);
  energy.decreaseEnergy(7);
  expect(await at(2160)).toEqual([31, 720]);
  expect(await at(DAY)).toEqual([40, 0]);
  energy.addEnergy(5);
  // 45 falls to 35. Crossing the limit starts the recovery at this moment, so a minute later 660
  // seconds remain.
  energy.decreaseEnergy(10);
  expect(await at(DAY + 60)).toEqual([35, 660]);
});

test('stamina grows while the game runs and while it is closed', async () => {
  energy.energy = 10;
  await game.frames(13, 60);
  expect(energy.energy).toBe(11);
  await start(3 * HOUR, game.storage);
  // Three hours are 15 points in all, counted from 10. The one gained while running isn't counted
  // twice.
  expect(energy.energy).toBe(25);
});

test('a clock that is set back or far ahead fills stamina at most to its limit, and it keeps growing', async () => {
  energy.energy = 10;
  // The recovery now starts in the future; it restarts at the earlier time and adds nothing.
  expect(await at(-DAY)).toEqual([10, 720]);
  expect(await at(720 - DAY)).toEqual([11, 720]);
  expect(await at(3650 * DAY)).toEqual([40, 0]);
  energy.energy = 10;
  expect(await at(0)).toEqual([10, 720]);
});

test('stamina refills for gems and for videos are limited per day', () => {
  const tips = vi.spyOn(ui, 'showTip').mockImplementation(() => {});
  const panels = vi.spyOn(ui, 'openPanel').mockImplementation(() => {});
  const granted = vi.fn();
  energy.exchangeEnergyByGem(granted);
  expect([tips.mock.lastCall, energy.energy, granted.mock.calls.length]).toEqual([['钻石不足！'], 40, 0]);
  game.get('ItemMgr').addItem('gem', 1000);
  // Both loops try once more than the day allows: 4 gem refills of 10 and 10 video refills of 5
  // succeed.
  for (let i = 0; i < 5; i++) energy.exchangeEnergyByGem(granted);
  for (let i = 0; i < 11; i++) energy.exchangeEnergyByVideo(granted);
  expect(energy.energy).toBe(40 + 4 * 10 + 10 * 5);
  expect(game.get('Economic').getResource('gem')).toBe(600);
  expect(granted).toHaveBeenLastCalledWith([{ id: 'energy', quantity: 5 }]);
  expect(tips.mock.calls.slice(1)).toEqual([['每日兑换次数达到上限'], ['每日兑换次数达到上限']]);
  GlobalEvent.emit('OPEN_EXCHANGE_ENERGY_PANEL');
  // With no video refill left, the panel isn't offered until the daily reset.
  expect(panels).not.toHaveBeenCalled();
  GlobalEvent.emit('DAILY_RESET');
  GlobalEvent.emit('OPEN_EXCHANGE_ENERGY_PANEL');
  expect(panels.mock.lastCall?.[0]).toBe('ExchangeEnergyPanel');
  expect([energy.canExchangeEnergy('gem'), energy.canExchangeEnergy('video')]).toEqual([true, true]);
  energy.addEnergy(1000);
  expect(energy.energy).toBe(200);
  vi.restoreAllMocks();
});
