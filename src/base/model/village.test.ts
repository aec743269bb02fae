/*
 * Plays the village's managers without a scene and checks the rules for its buildings:
 * construction, collecting, income during an absence, locks, links and the upgrade hint. Each test
 * begins with a new village in `game`; reopening replaces that object, so the short accessors look
 * it up on each call. `place` and `learn` write finished buildings and research straight into the
 * records, which spares the tests costs and waiting. Time moves only when a test sets the clock or
 * runs frames, and the ways of leaving in `ABSENCES` combine both with hiding, showing and
 * restarting the game.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { TestGame } from '../../../test/help/testGame';
import { endGuide, pass, startVillage } from '../../../test/help/testVillage';
import { Define } from '../../core/Define';
import { UnitState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { namedTables } from '../../tables';

const PLACES = Object.keys(namedTables.room_1_unit_config).length;

/**
 * Building indexes are strings, the keys of the room's table.
 */
const [TREE, HUT, NEXT_HUT, MINE, STATUE] = ['0', '2', '3', '21', '23'];
const DAY = 24 * 3600;

let game: TestGame;
const village = () => game.get('NewUnitMgr');
const building = (index: string) => village().getLogicUnit(index)!;
const items = () => game.get('ItemMgr');
const coins = () => items().getItemQuantity('coin');

/** Adds a finished building of this level. */
function place(index: string, level: number): void {
  village().updateUnit(index, { unit_id: building(index).getUnitId(), level, state: UnitState.idle });
  // The collection round is started here by hand, at the present time. Nothing happens for a
  // building that collects nothing or already has a round.
  game.get('UnitCollectMgr').checkAddCollectItem(building(index));
}

/**
 * Adds to the technologies the room already has. Use each id once per test, because a second call
 * would add a second entry instead of raising the level.
 */
function learn(tech_id: string, level = 1): void {
  const technology = game.get('NewTechnologyMgr');
  const tech_arr = [...technology.getRoomTech(), { tech_id, level, start_time: 0 }];
  technology.setDataByKey('tech', [{ room_id: '1', tech_arr }], true);
}

beforeEach(async () => {
  game = await startVillage();
});

test('a new village has a damaged tree, room for four moss folk and some coins; a lost save gives no coins again', async () => {
  const look = () => [
    village().getAllLogicUnit().length,
    [building(TREE).getState(), building(TREE).getLevel(), building(HUT).getState()],
    [village().getPopul(), village().getMaxPopul()],
    [coins(), items().getItemQuantity('gem')],
  ];
  expect(look()).toEqual([PLACES, [UnitState.worn, 1, UnitState.none], [0, 4], [200, 10]]);

  items().deductItem('coin', 50);
  await game.frames(1);
  const [key] = Object.keys(game.storage).filter((name) => name.endsWith('_NewUnitMgr'));
  // Only the village's own record becomes unreadable. It starts afresh with room for four, while
  // the wallet, saved elsewhere, keeps its 150 coins and gets no second starting sum.
  game = await startVillage({ ...game.storage, [key!]: 'torn' });
  expect([village().getMaxPopul(), coins()]).toEqual([4, 150]);

  // A new save version resets all records, including the wallet.
  const layout = Define.PLAYER_DATA_VERSION;
  Define.PLAYER_DATA_VERSION = layout + 1;
  game = await startVillage(game.storage);
  // `Define` is shared by the tests of this file, so the version must be put back for those that
  // follow.
  Define.PLAYER_DATA_VERSION = layout;
  expect(coins()).toBe(200);
});

test("construction work names why it can't start, is paid once, and reports its start and end", async () => {
  // Callbacks and events write to one list, so the tests also fix their order relative to each
  // other.
  const messages: unknown[] = [];
  const callbacks = {
    success: () => messages.push('paid'),
    fail: (reason: string) => messages.push(reason),
    failGoto: ({ id }: { id: string }) => messages.push(id),
  };
  for (const event of ['UNIT_BUILD', 'UNIT_UPGRADE', 'UNIT_REPAIR', 'ADD_BUILD_UNIT'] as const) {
    GlobalEvent.onText(`${event}_START`, () => messages.push(`${event}_START`), messages);
    GlobalEvent.onText(`${event}_OVER`, () => messages.push(`${event}_OVER`), messages);
  }
  GlobalEvent.on('UPDATE_BUILD_LEVEL', (index, _, level) => messages.push(`${index} at ${level}`), messages);
  const takeMessages = () => messages.splice(0);

  // Refused as locked, because the guide has not been ended yet.
  building(TREE).repair(callbacks);
  endGuide(game);
  building(TREE).upgrade(callbacks);
  building(TREE).repair(callbacks);
  building(TREE).repair(callbacks);
  expect(takeMessages()).toEqual(['建筑还未解锁', '当前状态不可升级', 'paid', 'UNIT_REPAIR_START', '建筑正在修复']);
  // The repair takes 3 seconds: nothing may be reported after 2.5, and half a second later it is
  // over.
  await pass(game, 2.5);
  expect(takeMessages()).toEqual([]);
  await pass(game, 0.5);
  expect(takeMessages()).toEqual(['0 at 1', 'UNIT_REPAIR_OVER']);

  building(TREE).upgrade(callbacks);
  items().deductItem('coin', 50);
  // Uses up all four moss folk, so that the hut lacks both folk and coins.
  village().dedulPopul(4);
  // `canBuild` reports missing folk first, `build` missing goods.
  building(HUT).canBuild(callbacks);
  building(HUT).build(callbacks);
  expect(takeMessages()).toEqual(['当前条件不满足', '人口不足！', 'popul', '金币不足！', 'coin']);
  // A negative number gives the folk back.
  village().dedulPopul(-4);
  items().addItem('coin', 450);
  expect([building(HUT).build(callbacks), building(HUT).build(callbacks)]).toEqual([true, false]);
  await pass(game, 1);
  expect(takeMessages()).toEqual(['paid', 'UNIT_BUILD_START', '建筑正在建造', '2 at 1', 'UNIT_BUILD_OVER']);

  // These upgrades take no time.
  building(HUT).upgrade(callbacks);
  building(HUT).upgrade(callbacks);
  building(HUT).upgrade(callbacks);
  // An upgrade without duration ends inside the call, so its end is reported before the payment
  // and the start.
  const raised = (level: number) => [`2 at ${level}`, 'UNIT_UPGRADE_OVER', 'paid', 'UNIT_UPGRADE_START'];
  expect(takeMessages()).toEqual([...raised(2), ...raised(3), '大树等级2级后解锁']);
  // The 500 are 200 at first, less 100 for the repair and the 50 taken away, plus 450. Building
  // the hut cost 100, its two upgrades 20 and 50. The hut takes one of the folk.
  expect([coins(), village().getPopul()]).toEqual([500 - 100 - 20 - 50, 1]);
});

test('construction work can be finished for a gem per minute, and for free when its time is over', async () => {
  endGuide(game);
  place(TREE, 10);
  // A building's start time is in milliseconds, unlike the seconds of the research and collection
  // records.
  village().updateUnit(TREE, { unit_id: 'mainBuilding1', state: UnitState.upgrade, start_time: game.host.now() });
  const tree = building(TREE);
  // The upgrade takes an hour. At its start 3,600 seconds are left, so 60 gems; after 3,541
  // seconds 59 are left, which is one started minute; after 3,600 it is free.
  const prices = [0, 3541, 3600].map((seconds) => {
    village().updateUnit(TREE, { unit_id: 'mainBuilding1', start_time: game.host.now() - 1000 * seconds });
    return tree.getAddSpeedGem();
  });
  expect(prices).toEqual([60, 1, 0]);
  // The gems are still the 10 of a new village, so finishing due work took none.
  expect([tree.stateAddSpeed({}), tree.getLevel(), items().getItemQuantity('gem')]).toEqual([true, 11, 10]);
  const fail = vi.fn();
  expect([tree.getAddSpeedGem(), tree.stateAddSpeed({ fail }), fail.mock.lastCall]).toEqual([
    -1,
    false,
    ['当前状态不可加速'],
  ]);
});

test('a hut pays once at the end of each round, and more with research', async () => {
  place(HUT, 1);
  place('12', 1);
  const paid = vi.fn();
  const collect = (index: string) => building(index).onCollect({ success: paid });
  // Like a view with auto-collect, which collects on every change.
  GlobalEvent.on('UPDATE_ECONOMIC_VALUE', () => building(HUT).onCollect(), paid);
  expect([building(HUT).getCollectTotalTime(), building('12').getCollectTotalTime()]).toEqual([6, 20]);
  // The hut's round has just begun, and the tree has no collection round at all.
  expect([collect(HUT), building(TREE).onCollect()]).toEqual([-1, -1]);
  await pass(game, 5);
  expect(building(HUT).canCollect()).toBe(false);
  // 5 of 6 seconds have passed, which is too early for `canCollect` but within the one second that
  // `onCollect` allows. The next call finds a new round and is refused.
  expect([collect(HUT), collect(HUT), paid.mock.calls]).toEqual([1, -1, [[[{ id: 'coin', quantity: 5 }]]]]);

  learn('kindWood-collect_num_up', 10);
  learn('kindWood-cut_wood_power_up', 3);
  learn('room-collect_num_up', 10);
  expect(building(HUT).getCollectTotalTime()).toBe(3);
  const yields = [HUT, '12'].map((index) => game.get('UnitCollectMgr').getCollectVelocity(index)[0]!.quantity);
  // The hut's 5 coins are raised and rounded to 6. No chance of a random bonus has been
  // researched, so the numbers are fixed.
  expect(yields).toEqual([6, 55]);
  // The hut pays 6 coins every 3 seconds, which is 120 a minute, and the other building 55 every
  // 20 seconds, which is 165.
  expect(game.get('UnitCollectMgr').getAllUnitCollectVelocity()).toBe(60 * 2 + 55 * 3);

  // No view is there, as in a fight, but auto-collect is researched.
  learn('kindWood-auto_cut');
  const before = coins();
  await game.frames(30, 1);
  // The manager looks every 2 seconds, so a round of 3 seconds is collected about every 4. That
  // gives at least 7 rounds of 6 coins in 30 seconds.
  expect(coins() - before).toBeGreaterThanOrEqual(6 * 7);
  // The hut now counts as collected by its view. As there is no view here, its coins must stay
  // away.
  game.get('UnitCollectMgr').addActionCollect(HUT);
  const seen = coins();
  await game.frames(30, 1);
  expect(coins()).toBe(seen);
});

/** Ways to leave the game and come back after `seconds`. */
const ABSENCES: Record<string, (seconds: number) => Promise<void>> = {
  async 'the game was closed'(seconds) {
    game.host.hide();
    game = await startVillage(game.storage, game.host.now() + 1000 * seconds);
  },
  // Without hiding first, so only what was saved during play survives.
  async 'the game was killed'(seconds) {
    game = await startVillage(game.storage, game.host.now() + 1000 * seconds);
  },
  async 'the game was in the background'(seconds) {
    game.host.hide();
    await pass(game, seconds);
    game.host.show();
    await game.frames(4);
  },
  // The clock jumps although the game was neither hidden nor shown, so it has to notice the gap
  // while its frames run on.
  async 'the device slept'(seconds) {
    await pass(game, seconds);
    await game.frames(25, 1);
  },
  // One day back and then one day and `seconds` forward, so `seconds` in all since the game was
  // first left. Neither the step back nor the extra day may change the earnings.
  async 'the clock was moved back and corrected'(seconds) {
    game.host.hide();
    game = await startVillage(game.storage, game.host.now() - 1000 * DAY);
    game.host.hide();
    game = await startVillage(game.storage, game.host.now() + 1000 * (DAY + seconds));
  },
};

test.each(Object.entries(ABSENCES))(
  'earnings and construction while %s: the earnings are paid once and the building is finished',
  async (_, leave) => {
    // One absence below the ten minutes that count at most, and one far above.
    for (const seconds of [400, 4000]) {
      game = await startVillage();
      endGuide(game);
      place(MINE, 1);
      place(HUT, 1);
      learn('kindWood-auto_cut');
      // Keeps the manager from collecting the hut while the game is open, so that its income comes
      // through the offline reward alone.
      game.get('UnitCollectMgr').addActionCollect(HUT);
      // This hut is finished during the absence and then earns as well, hence the factor 2 in the
      // expected sums.
      building(NEXT_HUT).build({});
      await game.frames(2);
      await leave(seconds);
      expect([building(NEXT_HUT).getState(), building(NEXT_HUT).getLevel()]).toEqual([UnitState.idle, 1]);

      const before = coins();
      const reward = game.get('UnitCollectMgr').getOfflineReward()!;
      reward.pay(1);
      const paid = coins() - before;
      // At most ten minutes count, at 0.303 of each building's yield.
      const most = 2 * Math.floor(100 * 5 * 0.303);
      // For 400 seconds, 66 full rounds of 5 coins at 0.303 give 99.99, rounded down to 99 per
      // hut. Some ways of leaving let a few more seconds count, so this is only the lower limit.
      // With ten minutes it is 100 rounds, so 151 per hut.
      expect(paid).toBeGreaterThanOrEqual(seconds === 4000 ? most : 2 * 99);
      expect(paid).toBeLessThanOrEqual(most);
      reward.pay(1);
      expect([coins() - before, game.get('UnitCollectMgr').getOfflineReward()]).toEqual([paid, undefined]);
      // Five seconds are below the limit for an offline reward, and the time already paid for must
      // not come back with the restart.
      await ABSENCES['the game was closed']!(5);
      expect(game.get('UnitCollectMgr').getOfflineReward()).toBeUndefined();
    }
  },
);

test('the offline reward stays until it is paid, and a late video still pays the rest', async () => {
  place(HUT, 1);
  // Asking for the reward also clears the time away when no building has auto-collect. So these
  // 600 seconds are not paid later, once it has been researched.
  await ABSENCES['the game was closed']!(600);
  // No building has auto-collect, so there is nothing to reward.
  expect([game.get('UnitCollectMgr').getOfflineReward(), village().getOfflineTime()]).toEqual([undefined, 0]);

  learn('kindWood-auto_cut');
  await game.frames(1);
  await ABSENCES['the game was closed']!(300);
  // Two absences of 300 seconds without a payment in between add up to 600.
  await ABSENCES['the game was closed']!(300);
  const offer = () => game.get('UnitCollectMgr').getOfflineReward()!;
  // Two offers for the same absence, as when the first was never answered.
  const [lost, seen] = [offer(), offer()];
  const before = coins();
  // The first payment takes the time away, so the other offer is worth nothing. The tripled
  // payment then adds only what is missing: 3 * 151 - 151 = 302. Further calls pay nothing.
  const gains = [seen.pay(1), lost.pay(3), seen.pay(3), seen.pay(3), seen.pay(1)].map(([item]) => item?.quantity ?? 0);
  expect([gains, coins() - before]).toEqual([[151, 0, 302, 0, 0], 453]);
});

test('work that started on a wrong clock far in the future still finishes', async () => {
  endGuide(game);
  place(HUT, 1);
  // Ten years ahead. The repair gets a start time that lies in the future once the clock is right
  // again.
  game.host.setNow(game.host.now() + 3650 * DAY * 1000);
  building(TREE).repair({});
  await game.frames(1);
  game.host.hide();
  game = await startVillage(game.storage, game.host.now() - 3650 * DAY * 1000);
  // Enough for the repair of 3 seconds and the hut's round of 6, both counted from the return.
  await pass(game, 6);
  expect([building(TREE).getState(), building(HUT).canCollect()]).toEqual([UnitState.idle, true]);
});

test('a place that the guide unlocks names the next goal on the way there', () => {
  const tips = () => [TREE, STATUE, MINE].map((index) => building(index).getLockTip());
  const house = '建造训练所后解锁';
  expect(tips()).toEqual(['通关[森林-1]后解锁', house, house]);
  // A high hero level changes nothing yet, because the missing house is named first.
  const level = vi.spyOn(game.get('HeroMgr'), 'getHeroLevel').mockReturnValue(7);
  expect(tips().slice(1)).toEqual([house, house]);
  place('1', 1);
  // With the house built and the hero at level 7, the mine names its stage. Below the needed
  // level, the hero comes before the stage.
  expect(tips().slice(1)).toEqual(['建筑还未解锁', '通关[森林-2]后解锁']);
  level.mockReturnValue(1);
  expect(tips().slice(1)).toEqual(['英雄升到2级后解锁', '英雄升到2级后解锁']);
});

test('a link opens the first building that meets its condition', () => {
  endGuide(game);
  const opened: string[] = [];
  GlobalEvent.on('ON_CLICK_UNIT', (index) => opened.push(index), opened);
  place(HUT, 7);
  place(NEXT_HUT, 3);
  place('4', 2);
  // A link is a building class and an optional comparison with a level. The first skips the hut at
  // level 7 and finds the one at 3; without a comparison the first hut is taken. `>:7` finds
  // nothing, since 7 is not above 7, and the last three links match no building.
  for (const link of ['kindWood;<:5', 'kindWood;', 'kindWood;=:2', 'kindWood;>:7', 'fish;', 'nothing;', '']) {
    village().onClikUnit(link);
  }
  expect(opened).toEqual([NEXT_HUT, HUT, '4']);
});

test('the upgrade hint points to the building that the current goal asks for, otherwise to the cheapest', () => {
  endGuide(game);
  const next = () => village().getNextUpgrade()?.getIndex();
  place(TREE, 4);
  place(HUT, 7);
  place(NEXT_HUT, 3);
  items().deductItem('coin', coins());
  // Without coins no upgrade can be paid, so there is no hint.
  expect(next()).toBeUndefined();
  items().addItem('coin', 1e6);
  items().addItem('popul', 50);
  expect(next()).toBe(HUT);
  // Once the goal counts as complete it no longer decides, and the cheaper upgrade of the lower
  // hut wins.
  vi.spyOn(game.get('GrowAimMgr'), 'isCurrGrowAimComplete').mockReturnValue(1);
  expect(next()).toBe(NEXT_HUT);
});
