/*
 * Checks what a run pays: its stars, the loot ledger, enemy drops and chests. The star tests call
 * plain functions, while the others start a headless battle and work with the managers found in
 * it. Random results are made repeatable by a fixed random function or by setting the seed again
 * through an event.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { BattleResult } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { director } from '../../engine/director';
import type { HeadlessOptions } from '../../engine/host/headless';
import { log } from '../../engine/log';
import { BattleBoxMgr } from '../objects/BattleBoxMgr';
import { getBattleGrade, getStarConditionDescs } from '../run/BattleGradeHelper';
import { ItemDropMgr } from './ItemDropMgr';

const { SUCCESS, FAIL } = BattleResult;
/**
 * Besides three real conditions there is a missing one, which counts as met even in a lost run,
 * and an unknown one, which is never met.
 */
const STARS = ['pass', 'time:5', 'revive:1', undefined, 'dance'];

// Five minutes are 300 seconds, and exactly 300 still earns the star. A total time of 0 doesn't,
// and a lost run earns none of the first three.
test.each([
  ['in time and alive', { result: SUCCESS, totalTime: 300, reviveTimes: 0 }, [1, 1, 1, 1, 0]],
  ['too late and revived', { result: SUCCESS, totalTime: 300.01, reviveTimes: 1 }, [1, 0, 0, 1, 0]],
  ['without any fight', { result: SUCCESS, totalTime: 0, reviveTimes: 0 }, [1, 0, 1, 1, 0]],
  ['lost', { result: FAIL, totalTime: 10, reviveTimes: 0 }, [0, 0, 0, 1, 0]],
])('the stars of a run: %s', (_, outcome, stars) => {
  expect(getBattleGrade(STARS, outcome)).toEqual(stars);
  expect(getStarConditionDescs(STARS)).toEqual(['通关关卡', '5分钟内通关', '复活次数小于1', '', '']);
});

async function startDrops(options?: HeadlessOptions) {
  const battle = await startTestBattle(options);
  return { ...battle, drops: director.root.find('ItemDropMgr')!.need(ItemDropMgr) };
}

test('the reward ledger adds up equal items, applies the coin bonus, and is restored in a resumed run', async () => {
  const { hero, drops } = await startDrops();
  // Covers gaps in the list, and empty params against missing ones: both coin entries must merge
  // into 1000.
  drops.addDropItems([{ id: 'coin', quantity: 400 }, undefined, { id: 'coin', quantity: 600, params: '' }]);
  // Quantity 0 must be booked as 1, and the different params must keep the two swords apart.
  drops.addDropItem({ id: 'sword', quantity: 0, params: 'a' });
  drops.addDropItem({ id: 'sword', quantity: 2, params: 'b' });
  hero.setBaseProperty('settleCoinMulti', 20);
  const swords = [
    { id: 'sword', quantity: 1, params: 'a' },
    { id: 'sword', quantity: 2, params: 'b' },
  ];
  expect(drops.getDropItemList()).toMatchObject([{ id: 'coin', quantity: 1000 }, ...swords]);
  expect(drops.getDropItemList(true)).toMatchObject([{ id: 'coin', quantity: 1200 }, ...swords]);

  // A deep copy, as entries are changed in place. Its quantity differs from 1000 because it is
  // still encoded, as in a save file.
  const saved = structuredClone(drops.dropItemList);
  expect(saved[0]!.quantity).not.toBe(1000);
  // Empties the ledger, so the amounts below can come from the saved list alone.
  drops.init(1, 'main');
  const shown: number[] = [];
  GlobalEvent.on('DROP_ITEM_UPDATE_QUANTITY', ({ quantity }) => shown.push(quantity), shown);
  drops.setDropData(saved);
  expect([shown, drops.getDropItemQuantity('coin')]).toEqual([[1000, 1, 2], 1000]);
});

// Ten coins vary by 1, giving 9 at the lowest random value and 11 at the highest. With a bonus of
// 50 % they become 15 with a spread of 2, hence 17. The last row doubles three items to six,
// because the lowest roll is within the 50 % chance.
test.each([
  [0, [], [9, 9, 9], 0],
  [0.999, [], [11, 11, 11], 0],
  [0.999, ['dropCoinMulti'], [17, 17, 17], 0],
  [0, ['dropExtraCoin'], [9, 9, 9, 9, 9, 9], 1],
])(
  'an enemy drops its coins with a variance of 10 %%, and keys up to their limit: random value %s',
  async (luck, bonuses, coins, keys) => {
    let random = 0.5;
    // The battle starts with a middle value; the one under test is set afterwards, so that it
    // affects the drops alone.
    const { hero, drops } = await startDrops({ random: () => random });
    for (const name of bonuses) hero.setBaseProperty(name, 50);
    random = luck;
    expect(drops.dropItems('boar', 1, 10, 3).map(({ quantity }) => quantity)).toEqual(coins);
    expect(drops.dropItems('boar', 1, undefined)).toEqual([]);
    // A rate of 1 in 100000 succeeds with the lowest roll only. Two rolls with a limit of 1 must
    // then give a single key.
    const group = { dropPool: 'pool_drop_key', loopCount: 2, dropRate: 1, addRate: 0, maxCount: 1 };
    drops.dropInfoList.set('key', { ...group, typeList: new Set(['boar']), count: 0 });
    expect(drops.dropItems('boar', 1, 0).length).toBe(luck ? 0 : 1);
    // The group lists just 'boar', so another tag gets nothing from it.
    expect(drops.dropItems('wolf', 1, 0).length + keys).toBe(keys);
  },
);

test("a chest's contents are the same for the same seed", async () => {
  await startDrops();
  const boxes = director.root.find('BattleBoxMgr')!.need(BattleBoxMgr);
  const open = () => {
    // Both series start from the same seed, so the five chests must match one by one.
    GlobalEvent.emit('BATTLE_RANDOM_SEED_CHANGED', 1767585600);
    return Array.from({ length: 5 }, () => boxes.openBattleBox('s20_boss'));
  };
  const first = open();
  expect(open()).toEqual(first);
  expect(first[0]!.filter(({ id }) => id === 'coin')).toHaveLength(6);
  // Shows that the contents do vary from chest to chest; otherwise the comparison above would
  // prove little.
  expect(new Set(first.map((items) => items.length)).size).toBeGreaterThan(1);
});

test("a chest without a row in the table doesn't hold up the room", async () => {
  await startDrops();
  const boxes = director.root.find('BattleBoxMgr')!.need(BattleBoxMgr);
  boxes.addBattleBox('test_stage0_1_box');
  // The unknown chest must not be left waiting to be opened, and must not log an error either.
  expect(boxes.isAllOpened()).toBe(true);
  expect(log.lines.filter(({ level }) => level === 'error')).toEqual([]);
});

test("a chest lands beside a cage, on the hero's side", async () => {
  const { hero, until } = await startTestBattle({ room: 3 });
  const cages = Utils.getRootModel('BattleRescueMgr')!;
  await until(() => cages.prisoners.length === 1);
  const cage = cages.prisoners[0]!.getLogicPosition();
  const boxes = Utils.getRootModel('BattleBoxMgr')!;
  const enemies = Utils.fieldMgr('EnemyMgr')!;
  for (const side of [-1, 1]) {
    hero.setLogicPosition(cage.x + 50 * side, cage.y);
    boxes.addBattleBox('s1_boss');
    await until(() => enemies.enemyList.length);
    // Taking the chest out of the list lets the next round wait for its own. The signed distance
    // times `side` is positive on the hero's side, so one comparison checks both direction and
    // distance.
    const way = enemies.enemyList.pop()!.node.x - cage.x;
    expect(way * side).toBeGreaterThanOrEqual(150);
  }
});
