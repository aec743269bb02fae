/*
 * Checks the daily calendar and the daily tasks in a village that runs on a set clock: when a
 * reward pays, how often, and what a restart or a new day changes. `at` gives the time of a start,
 * and a start that is handed the storage of the game before it continues that save. The usual path
 * is to claim, let a frame pass, start again at a later date and compare what `own` finds.
 * Managers belong to one start, so they have to be looked up again after the next.
 */
import { expect, test } from 'vitest';
import type { TestGame } from '../../../test/help/testGame';
import { endRun } from '../../../test/help/testRun';
import { endGuide, pass, startVillage } from '../../../test/help/testVillage';
import { EncryptUtils } from '../../core/EncryptUtils';
import { BattleResult } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { tables } from '../../tables';

/**
 * Local time in January 2026, since months count from 0. Noon is the default, so only a test that
 * asks for it comes near midnight.
 */
const at = (day: number, hour = 12, minute = 0) => new Date(2026, 0, day, hour, minute).getTime();
const A_MINUTE = 60;

/**
 * Coins come first and gems second; gains such as [2000, 0] below follow this order.
 */
const own = (game: TestGame) => {
  const items = game.get('ItemMgr');
  return ['coin', 'gem'].map((id) => items.getItemQuantity(id));
};

test('each day of the calendar pays once, or twice where allowed, and days without play are skipped', async () => {
  let game = await startVillage({}, at(5));
  endGuide(game);
  const calendar = () => game.get('DailySigninMgr');
  // Tries both rewards of a day and reports the effect. Only the first claim names the day. A
  // refused claim returns 0 or undefined, and both count as 0 in `paid`.
  const take = (day: number) => {
    const [before, red] = [own(game), calendar().hasRedPoint()];
    const granted = [calendar().claimDailySignInReward(day), calendar().claimDoubleReward()];
    const gain = own(game).map((amount, i) => amount - before[i]!);
    return { red, gain, paid: granted.map((items) => (items ? items.length : 0)), redAfter: calendar().hasRedPoint() };
  };
  const again = async (day: number) => {
    // Storage can still change in the frames after a claim, so one passes before it is handed to
    // the next start.
    await game.frames(1);
    game = await startVillage(game.storage, at(day));
  };
  // Days count from 0, so this asks for tomorrow's reward. The refusal must leave today's
  // untouched, which the next line proves.
  expect(calendar().claimDailySignInReward(1)).toBe(0);
  expect(take(0)).toEqual({ red: 1, gain: [2000, 0], paid: [1, 1], redAfter: 0 });
  await again(5);
  expect(take(0)).toEqual({ red: 0, gain: [0, 0], paid: [0, 0], redAfter: 0 });
  // Days without play don't advance the calendar. Day 2 pays its armour once, without a second reward.
  await again(9);
  // Four dates later, the index has only moved from 0 to 1, because it advances per day of play.
  expect([calendar().getDailySignInIndex(), calendar().canDailyDoubleRewarded(1)]).toEqual([1, 0]);
  expect(calendar().claimDailySignInReward(1)).toMatchObject([{ id: 'ownedEquipment' }]);
  // A day without a claim is skipped.
  await again(10);
  await again(11);
  // The missed day pays nothing, but the second reward still does, although no first claim
  // succeeded in this start. That leaves only the first reward for the next line: 100 gems, once.
  expect(take(2).paid).toEqual([0, 1]);
  expect(take(3)).toEqual({ red: 1, gain: [0, 100], paid: [1, 0], redAfter: 0 });
  // Three starts on new dates move the index from 3 to 6, the last day of the calendar.
  for (const day of [12, 13, 14]) await again(day);
  expect(calendar().claimDailySignInReward(6)).toMatchObject([{ id: 'ownedEquipment' }]);
  await again(15);
  // This stays true after the seven days, so it doesn't prove that a reward is waiting: the red
  // dot is off and both claims are refused.
  expect(calendar().isCanDailySignIn()).toBe(true);
  expect(take(7)).toEqual({ red: 0, gain: [0, 0], paid: [0, 0], redAfter: 0 });
});

test('only days whose reward was claimed are marked, also in older saves without that list', async () => {
  let game = await startVillage({}, at(5));
  endGuide(game);
  const signed = () => [0, 1, 2, 3].filter((day) => game.get('DailySigninMgr').isSigned(day));
  const nextDay = async (day: number) => {
    await game.frames(1);
    game = await startVillage(game.storage, at(day));
  };
  await nextDay(6);
  expect(signed()).toEqual([]);
  game.get('DailySigninMgr').claimDailySignInReward(1);
  expect(signed()).toEqual([1]);
  const calendar = game.get('DailySigninMgr');
  // Imitates an older save. The entry is held under the key that getDataKey returns, not under its
  // plain name.
  delete calendar._data[calendar.getDataKey('signed_days')!];
  calendar.save();
  // Two starts without a claim: one on the save that lacks the list, and one on what that start
  // left behind. Neither may add marks for days 0 or 2, which were played but not claimed.
  for (const day of [7, 8]) {
    await nextDay(day);
    expect(signed()).toEqual([1]);
  }
  game.get('DailySigninMgr').claimDailySignInReward(3);
  expect(signed()).toEqual([1, 3]);
});

test('a video that ends after midnight pays for the day on which it was requested, once', async () => {
  const game = await startVillage({}, at(5, 23, 59));
  endGuide(game);
  const calendar = game.get('DailySigninMgr');
  // Both requests are made at 23:59 for day 0. They are what allows the claims for that day at
  // 00:01.
  calendar.awaitVideo('first', 0);
  calendar.awaitVideo('second', 0);
  await pass(game, 2 * A_MINUTE);
  const [coins = 0] = own(game);
  // Each reward pays for its first claim and refuses the repeat, the first with 0 and the second
  // with undefined.
  expect([calendar.claimDailySignInReward(0), calendar.claimDailySignInReward(0)]).toMatchObject([[{ id: 'coin' }], 0]);
  expect([calendar.claimDoubleReward(0), calendar.claimDoubleReward(0)]).toMatchObject([[{ id: 'coin' }], undefined]);
  expect(own(game)[0]).toBe(coins + 2000);
  // The new day is still unclaimed.
  expect([calendar.isDailySignIn(), calendar.isDailyDoubleRewarded()]).toEqual([false, 0]);
  expect(calendar.claimDailySignInReward(1)).toHaveLength(1);
});

test('the calendar opens by itself once per start, if a reward is waiting and no lesson is running', async () => {
  let game = await startVillage({}, at(5));
  const events: string[] = [];
  let close: (() => void) | undefined;
  const comeHome = () => {
    // Emptied in place, because the listeners push into this very array and are registered with it
    // as their owner.
    events.length = 0;
    GlobalEvent.emit('CHECK_ACTIVITY_AUTO_OPEN');
    return events;
  };
  const listen = () => {
    GlobalEvent.on(
      'OPEN_SIGN_PANEL',
      (options) => {
        events.push('opens');
        close = options?.closeCallback;
      },
      events,
    );
    GlobalEvent.on('CHECK_ACTIVITY_AUTO_OPEN_OVER', () => events.push('over'), events);
  };
  listen();
  expect(comeHome()).toEqual(['over']);
  endGuide(game);
  game.get('GuideMgr').currGuideId = 'new_guide_tech_6';
  expect(comeHome()).toEqual(['over']);
  game.get('GuideMgr').currGuideId = undefined;
  // No 'over' yet: while the calendar is open, the check isn't finished. It follows when the
  // panel's close callback runs.
  expect(comeHome()).toEqual(['opens']);
  close?.();
  expect(events).toEqual(['opens', 'over']);
  expect(comeHome()).toEqual(['over']);

  // Only the first reward is claimed. The second is still open, but doesn't make the calendar open
  // by itself.
  game.get('DailySigninMgr').claimDailySignInReward(0);
  await game.frames(1);
  game = await startVillage(game.storage, at(5));
  listen();
  expect(comeHome()).toEqual(['over']);

  // Opens on the last day, and not after it.
  for (const [day, calls] of [
    [11, 'opens'],
    [12, 'over'],
  ] as const) {
    // The next start falls on a new date and adds one to the index. For the 11th, 5 is stored and
    // becomes 6, the last day; for the 12th, 6 becomes 7, which is past the end.
    game.get('DailySigninMgr').setIntData('daily_signin_index', EncryptUtils.quickEncodeInt(day - 6), true);
    await game.frames(1);
    game = await startVillage(game.storage, at(day));
    listen();
    expect(comeHome()).toEqual([calls]);
  }
});

test("each position of the task list draws one of its own tasks, but never the first, or one that can't be done", async () => {
  const game = await startVillage();
  const tasks = game.get('DailyTaskMgr');
  // Draws are random, so many are needed before a task that never turns up means anything.
  const draw = () => Array.from({ length: 300 }, () => tasks.randomTaskList());
  const drawn = draw();
  for (const list of drawn) expect(list.map((id) => tables.DailyTaskConfig[id]!.position)).toEqual([0, 1, 2, 3, 4, 5]);
  const seen = new Set(drawn.flat());
  expect(Object.keys(tables.DailyTaskConfig).filter((id) => !seen.has(id))).toEqual(['kill200', 'upEquip1']);
  // At the hero's level cap, there is no task to upgrade her.
  const heroes = game.get('HeroMgr');
  heroes.getHeroData(heroes.curr_hero)!.level = 240;
  expect(draw().flat()).not.toContain('upHero1');
});

test("daily tasks count the player's actions, pay once, and are replaced the next day", async () => {
  let game = await startVillage({}, at(5));
  const tasks = () => game.get('DailyTaskMgr');
  // Replaces the random list, so the counts below are known. 'task5' has to be last, because it
  // counts the other five claims.
  const list = ['kill400', 'sweep1', 'openBox3', 'synthesis1', 'video3', 'task5'];
  const fresh = list.map((id) => ({ id, progress: 0, rewarded: 0 }));
  tasks().setDataByKey('task_list', fresh, true);
  const progress = () => list.map((id) => tasks().getTaskProgress(id));

  for (let i = 0; i < 3; i++) endRun(1, { result: BattleResult.FAIL, killCount: 390 });
  GlobalEvent.emit('ADVENTURE_STAGE_SWEEPING_OVER', 'main', 1);
  GlobalEvent.emit('TREASURE_BOX_OPENED', 'normal', 10);
  GlobalEvent.emit('ON_ITEM_SYNTHESIS_SUCCESS', [], '');
  for (let i = 0; i < 2; i++) GlobalEvent.emit('ON_WATCH_VIDEO_SUCCESS', '');
  // Two runs of 390 kills make 780, and the third adds nothing, as the task is complete by then.
  // The addition that completes a task is kept whole, so progress can exceed the aim.
  expect(progress()).toEqual([780, 1, 10, 1, 2, 0]);
  expect(tasks().claimTaskReward('video3')).toBeUndefined();
  GlobalEvent.emit('ON_WATCH_VIDEO_SUCCESS', '');

  for (const id of list) {
    const before = own(game);
    const reward = tasks().claimTaskReward(id);
    const { reward1, reward2 } = tables.DailyTaskConfig[id]!;
    expect(reward?.map((item) => `${item.id}|${item.quantity}`)).toEqual([reward1, reward2]);
    // Restarting after each claim shows that both the items and the claimed state were saved.
    await game.frames(1);
    game = await startVillage(game.storage, at(5));
    expect(own(game)).not.toEqual(before);
    expect(tasks().claimTaskReward(id)).toBeUndefined();
    expect(tasks().hasRedPoint()).toBe(id === 'task5' ? 0 : 1);
  }
  expect(progress()).toEqual([780, 1, 10, 1, 3, 5]);

  game = await startVillage(game.storage, at(8));
  expect(tasks().taskIndexList.every((id) => !tasks().getTaskProgress(id) && !tasks().isTaskRewarded(id))).toBe(true);
});

test.each([
  ['a calendar reward', (game: TestGame) => game.get('DailySigninMgr').claimDailySignInReward(0)],
  ['a second calendar reward', (game: TestGame) => game.get('DailySigninMgr').claimDoubleReward()],
  ['a task reward', (game: TestGame) => game.get('DailyTaskMgr').claimTaskReward('sweep1')],
])('if the game is closed while %s is granted, the player either has it or can still claim it', async (_, claim) => {
  let game = await startVillage({}, at(5));
  GlobalEvent.emit('ADVENTURE_STAGE_SWEEPING_OVER', 'main', 1);
  await game.frames(2);
  const before = own(game);
  // Copies, because the storage goes on changing. The first is taken before the claim, the next
  // one right after it with no frame in between, and the others a frame apart.
  const states = [{ ...game.storage }];
  expect(claim(game)).toBeTruthy();
  const after = own(game);
  for (let frame = 0; frame < 3; frame++) {
    states.push({ ...game.storage });
    await game.frames(1);
  }
  states.push({ ...game.storage });
  const found: boolean[] = [];
  for (const storage of states) {
    game = await startVillage(storage, at(5));
    // Read before the claim is tried again, as a successful claim changes the amounts.
    const has = own(game);
    found.push(Boolean(claim(game)));
    // If the claim works again, the items must be missing; if it is refused, they must be there.
    // Anything else would mean a reward lost or paid twice.
    expect(has).toEqual(found.at(-1) ? before : after);
  }
  // Makes sure that the saves cover both sides: the oldest can still claim, the newest can't.
  expect([found[0], found.at(-1)]).toEqual([true, false]);
});
