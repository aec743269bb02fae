// Plays the whole village, from the withered tree to the last level of all buildings.
import { expect, test } from 'vitest';
import { UnitPanel } from '../../src/base/panels/UnitPanel';
import { Utils } from '../../src/core/Utils';
import { namedTables } from '../../src/tables';
import type { Play } from '../driver/Play';
import { enter, start } from '../start';
import { canWork, Villager } from './Villager';

const COINS = 1_000_000_000;
const FOLK = 30;
const TREE = '0';
const HUT = 2;
/** Seconds until a hut has coins to collect. */
const ROUND = 10;

const manager = Utils.getRootModel;
const buildings = () => manager('NewUnitMgr')!.getAllLogicUnit();

/** Adds what other players get from fights, lessons and goals. */
function give(): void {
  const [items, goals] = [manager('ItemMgr')!, manager('GrowAimMgr')!];
  if (items.getItemQuantity('coin') < COINS) items.addItem('coin', COINS);
  if (goals.canClaimCurrGrowAimReward()) goals.claimGrowAimReward(goals.getCurrGrowAimId());
}

async function grow(villager: Villager): Promise<void> {
  give();
  for (let next = buildings().find(canWork); next; next = buildings().find(canWork)) {
    await villager.work(next);
    give();
  }
}

/** All places with a condition, except the tree; they are locked for a new player. */
const waiting = Object.values(namedTables.room_1_unit_config).flatMap(({ id, unlockCondition }) =>
  unlockCondition && id !== TREE ? [id] : [],
);

/** Messages of all locked places when tapped. */
async function askLocked(play: Play, villager: Villager): Promise<Record<string, string>> {
  const messages: Record<string, string> = {};
  for (const building of buildings().filter((one) => !one.getUnitUnlock())) {
    await villager.tapAt(building);
    messages[building.getIndex()] = play.texts().find((text) => text.includes('解锁')) ?? '';
    await play.seconds(2);
  }
  return messages;
}

test('all buildings can be built and upgraded to their last level by taps alone, and locked places show their condition', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  const villager = new Villager(play);
  const messages = await askLocked(play, villager);
  expect(Object.keys(messages)).toEqual(waiting);
  expect(Object.values(messages).filter((text) => !/.后解锁$/.test(text))).toEqual([]);
  expect(messages).toMatchObject({
    1: '生命之树等级2级后解锁',
    2: '修复生命之树后解锁',
    4: '建造小木屋2后解锁',
    21: '建造训练所后解锁',
    24: '小木屋升到3级后解锁',
  });

  manager('ItemMgr')!.addItem('popul', FOLK);
  for (const lesson of ['hero_upgrade', 'battle_again']) manager('GuideMgr')!.setFlag(lesson, 1);
  await grow(villager);
  // The first coins from a hut complete the goal that unlocks research.
  await play.later(ROUND);
  await villager.tapAt(buildings()[HUT]!);
  await grow(villager);
  const unfinished = buildings().filter((one) => one.getLevel() < one.getMaxLevel());
  expect(unfinished.map((one) => one.getIndex())).toEqual([]);

  for (const building of buildings()) {
    const panel = await villager.visit(building);
    const shown = panel.getAllBelow(UnitPanel)[0]?.lgUnit ?? building;
    expect(shown.getIndex()).toBe(building.getIndex());
    expect(play.texts().join()).not.toMatch(/undefined|NaN/);
    await villager.leave(panel);
  }
  expect(play.errors()).toEqual([]);
});
