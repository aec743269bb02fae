// Timed work other than buildings: research, pickaxes and mining.
import { beforeEach, expect, test, vi } from 'vitest';
import type { TestGame } from '../../../test/help/testGame';
import { endGuide, pass, startVillage, videos } from '../../../test/help/testVillage';
import { GlobalEvent } from '../../core/GlobalEvent';
import { ui } from '../../core/ui';

const WORKSHOP = '22';
const MINE = '21';

let game: TestGame;
/**
 * Tips, panel names, callbacks and events all land here in the order they happen. Tests empty it
 * with `splice(0)`, so each check sees only what is new.
 */
let messages: unknown[];
/**
 * These are functions because `reopen` replaces `game`; a manager kept in a constant would belong
 * to the closed game.
 */
const items = () => game.get('ItemMgr');
const technology = () => game.get('NewTechnologyMgr');
const workshop = () => game.get('NewWorkShopBuildMgr');
const mines = () => game.get('MiningBuildMgr');
const gems = () => items().getItemQuantity('gem');

/**
 * Replaces the whole list of the room, so technologies that are not named here are forgotten, as
 * is research in progress.
 */
function learn(levels: Record<string, number>): void {
  const tech_arr = Object.entries(levels).map(([tech_id, level]) => ({ tech_id, level, start_time: 0 }));
  technology().setDataByKey('tech', [{ room_id: '1', tech_arr }], true);
}

async function reopen(seconds: number): Promise<void> {
  game.host.hide();
  game = await startVillage(game.storage, game.host.now() + 1000 * seconds);
}

beforeEach(async () => {
  game = await startVillage();
  endGuide(game);
  // On top of the 200 coins and 10 gems of a new village, which makes 100,200 coins and 100 gems.
  items().addItems([
    { id: 'coin', quantity: 100_000 },
    { id: 'gem', quantity: 90 },
    { id: 'stone_tech', quantity: 100 },
  ]);
  messages = [];
  vi.spyOn(ui, 'showTip').mockImplementation((text) => messages.push(text));
  vi.spyOn(ui, 'openPanel').mockImplementation((name) => messages.push(name));
});

test("research that can't start names the reason; finished research changes its buildings, also after a restart", async () => {
  GlobalEvent.on(
    'UPGRADE_TECHNOLOGY_OVER',
    (id, unitClass, level) => messages.push(`${unitClass} ${id} ${level}`),
    messages,
  );
  const callbacks = {
    fail: (reason: string) => messages.push(reason),
    failGoto: ({ id }: { id: string }) => messages.push(id),
  };
  const research = (unitClass: string, id: string) => technology().onTechnologyUpgrade(unitClass, id, callbacks);

  expect(research('main', 'bless')).toBe(true);
  // The first level of this technology takes no time, so its end is reported within the call.
  expect(messages.splice(0)).toEqual(['main bless 1']);
  research('hero', 'bless');
  research('main', '');
  research('main', 'bless_crit_damage');
  // The first of these two calls starts the research and reports nothing; the second is refused
  // because it is running. So five calls leave four messages.
  research('kindWood', 'auto_cut');
  research('kindWood', 'auto_cut');
  expect(messages.splice(0)).toEqual(['插件不存在', '未知插件Id', '需要研究等级到达2级', '插件升级中']);

  research('technology', 'technology_upgrade');
  // Table times are 60 and 600 seconds; research always takes at least 1 % less.
  await pass(game, 59);
  expect(messages.splice(0)).toEqual([]);
  // 1 % less than 60 seconds is 59.4, which lies between the two checks.
  await pass(game, 1);
  expect([messages.splice(0), technology().checkTechnologyPower('kindWood', 'addAutoMake')]).toEqual([
    ['kindWood auto_cut 1'],
    1,
  ]);
  // The power counts only for the class that was researched, and the longer research of 600
  // seconds is still running.
  expect([technology().checkTechnologyPower('room', 'addAutoMake'), technology().getTechnologyUnitLevel()]).toEqual([
    undefined,
    1,
  ]);
  await reopen(600);
  expect(technology().getTechnologyUnitLevel()).toBe(2);

  // Level 1 is the highest of this technology, so the next attempt is refused for that reason and
  // not for missing stones.
  learn({ 'kindWood-auto_cut': 1 });
  research('kindWood', 'auto_cut');
  items().deductItem('stone_tech', items().getItemQuantity('stone_tech'));
  research('main', 'offline_time');
  // A missing item is reported by its id through `failGoto`, other reasons as text through `fail`.
  expect(messages).toEqual(['当前等级已经达到最大', 'stone_tech']);
});

test('research can be finished for gems, for free when its time is over, and never by an earlier video', async () => {
  const research = () => technology().onTechnologyUpgrade('technology', 'technology_upgrade');
  const level = () => technology().getTechnologyLv('technology', 'technology_upgrade');
  research();
  await pass(game, 30);
  // About 564 to 570 of the 600 seconds are left. At one gem per started minute that costs 10,
  // which leaves 90 of 100.
  expect([technology().ontechnologyUpgradeAddSpeedGem('technology', 'technology_upgrade'), level(), gems()]).toEqual([
    1, 1, 90,
  ]);
  expect(technology().ontechnologyUpgradeAddSpeedGem('technology', 'technology_upgrade')).toBe(0);

  research();
  // The video stays open in `videos` while this research ends in another way.
  technology().ontechnologyUpgradeAddSpeed('technology', 'technology_upgrade');
  // Due, but not checked yet.
  game.host.setNow(game.host.now() + 1_300_000);
  // The gems stay at 90: what is already due costs nothing, even if the game has not noticed it
  // yet.
  expect([technology().ontechnologyUpgradeAddSpeedGem('technology', 'technology_upgrade'), level(), gems()]).toEqual([
    1, 2, 90,
  ]);
  research();
  // This video was asked for during the previous research, so it must not finish the one that has
  // just started.
  videos.pop()!.success();
  expect(level()).toBe(2);
  technology().ontechnologyUpgradeAddSpeed('technology', 'technology_upgrade');
  videos.pop()!.success();
  expect(level()).toBe(3);
});

test('the workshop makes pickaxes in turn, also while the game is closed, and only takes payment for accepted ones', async () => {
  const done = vi.fn();
  GlobalEvent.on('WORK_SHOP_OVER_MAKE', done, messages);
  const start = (pickaxe?: string) => workshop().startMaking(WORKSHOP, pickaxe);
  expect(workshop().getPickaxeDrawingList()).toEqual([{ id: 'pickaxe1' }]);
  // The entries run in order: no drawing chosen, accepted at place 0, then refused because there
  // is only one place.
  expect([start(), start('pickaxe1'), start('pickaxe1')]).toEqual([-1, 0, -1]);
  // 100,200 - 99,200 = 1,000 coins, the price of the one accepted pickaxe.
  expect([messages, items().getItemQuantity('coin')]).toEqual([['未选择图纸！', '没有多余位置！'], 99_200]);
  await pass(game, 599);
  expect([done.mock.calls.length, workshop().getMakingLeftTime(WORKSHOP)]).toEqual([0, 1]);
  // Finishes by itself.
  await pass(game, 1);
  expect([done.mock.calls.length, workshop().getRewardList(WORKSHOP)]).toEqual([1, [{ id: 'pickaxe1', quantity: 1 }]]);

  // Brings the drawings for the other pickaxes and enough places for four, and makes the work
  // faster.
  learn({ 'key-keyBuilding_science_5': 3, 'key-keyBuilding_science_2': 2, 'key-key_work_up': 10 });
  for (const pickaxe of ['pickaxe1', 'pickaxe1', 'pickaxe3', 'pickaxe2']) start(pickaxe);
  await reopen(650);
  // Both `pickaxe1` were made within the 650 seconds, so they took at most 325 each instead of
  // 600.
  expect(workshop().getPickaxeList(WORKSHOP)).toEqual(['pickaxe3', 'pickaxe2']);
  // A precision of -1 accepts a difference below 5 seconds.
  expect(workshop().getMakingLeftTime(WORKSHOP)).toBeCloseTo(1750, -1);
  // One from before the restart and two made while the game was closed.
  expect(workshop().rewardPickaxe(WORKSHOP)).toEqual([{ id: 'pickaxe1', quantity: 3 }]);
  expect([workshop().rewardPickaxe(WORKSHOP), items().getItemQuantity('pickaxe1')]).toEqual([[], 3]);
});

test('a waiting pickaxe can be cancelled for a refund, but not the one in production', async () => {
  learn({ 'key-keyBuilding_science_5': 3, 'key-keyBuilding_science_2': 2 });
  for (const pickaxe of ['pickaxe1', 'pickaxe2', 'pickaxe3', 'pickaxe1']) workshop().startMaking(WORKSHOP, pickaxe);
  const coins = items().getItemQuantity('coin');
  const cancel = (pickaxe: string, place: number) => workshop().cancelPickaxeBuildingList(WORKSHOP, pickaxe, place);
  // Place 0 is in production. Once `pickaxe3` has gone from place 2, `pickaxe1` moves up there, so
  // the repeated call no longer matches id and place and refunds nothing.
  expect([cancel('pickaxe1', 0), cancel('pickaxe3', 2), cancel('pickaxe3', 2)]).toEqual([0, 1, 0]);
  expect(items().getItemQuantity('coin')).toBe(coins + 20_000);

  // Right at this moment, but when the first pickaxe is finished the queue moves up and place 2 is
  // empty.
  const outdated = ['pickaxe1', 2] as const;
  await pass(game, 600);
  expect([cancel(...outdated), workshop().getPickaxeList(WORKSHOP)]).toEqual([0, ['pickaxe2', 'pickaxe1']]);

  // The video is asked for while `pickaxe2` is being made, then gems finish that one first. When
  // the video ends, it must not speed up `pickaxe1`, which has taken the first place.
  workshop().accelerateByVideo(WORKSHOP);
  await pass(game, 1);
  workshop().accelerateByGem(WORKSHOP, {});
  expect([gems(), workshop().getPickaxeList(WORKSHOP)]).toEqual([100 - 30, ['pickaxe1']]);
  videos.pop()!.success();
  expect(workshop().getPickaxeList(WORKSHOP)).toEqual(['pickaxe1']);
});

test('mining takes a pickaxe, continues while the game is closed, and pays its minerals once', async () => {
  // The gloves are listed without ever being added, as the pickaxe that doesn't run out.
  const gloves = { id: 'pickaxe0', quantity: 1, params: 'isInfinite;1' };
  expect([mines().getPickaxeList(), mines().startMining('pickaxe1', MINE)]).toEqual([[gloves], 0]);
  items().addItem('pickaxe1', 2);
  expect([mines().startMining('pickaxe1', MINE), mines().startMining('pickaxe1', MINE)]).toEqual([1, 0]);
  // One of two is left, so the refused second start took no pickaxe.
  expect([items().getItemQuantity('pickaxe1'), mines().rewardMine(MINE)]).toEqual([1, 0]);
  expect(messages.splice(0)).toEqual(['镐子不足！', '挖矿未完成！']);

  await reopen(600);
  // The mix of minerals is random, but counted with `mineral2` as ten of `mineral1` the worth
  // stays within 10 to 14.
  const worth = () => items().getItemQuantity('mineral1') + 10 * items().getItemQuantity('mineral2');
  const over = vi.fn();
  GlobalEvent.on('MINING_OVER', over, messages);
  mines().rewardMine(MINE);
  const found = worth();
  expect([found >= 10, found <= 14]).toEqual([true, true]);
  // The second call finds no dig and pays nothing, and the event came once. The last pickaxe's id
  // outlives the dig.
  expect([mines().rewardMine(MINE), worth(), over.mock.calls, mines().getPreviouPickaxeId(MINE)]).toEqual([
    undefined,
    found,
    [[MINE]],
    'pickaxe1',
  ]);

  mines().startMining('pickaxe1', MINE);
  await pass(game, 59);
  // After 59 of 600 seconds, 541 are left, which cost 10 gems. The second call still returns 1 but
  // takes none, because the dig is over.
  expect([mines().gemMining(MINE), gems(), mines().gemMining(MINE), gems()]).toEqual([1, 90, 1, 90]);
  expect(mines().rewardMine(MINE)).toBeTruthy();
  // A video that ends after its dig doesn't speed up the next one.
  mines().startMining('pickaxe0', MINE);
  mines().videoMining(MINE);
  await pass(game, 60);
  mines().rewardMine(MINE);
  mines().startMining('pickaxe0', MINE);
  videos.pop()!.success();
  // 0 means that the new dig is still going on, so the old video had no effect on it.
  expect(mines().rewardMine(MINE)).toBe(0);
  mines().videoMining(MINE);
  videos.pop()!.success();
  expect(mines().rewardMine(MINE)).toBeTruthy();
});
