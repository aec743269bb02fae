/*
 * Lets a simulated player work through the guide and checks the flags, payments and events that
 * the guide leaves behind. `live` performs one action at a time and returns the saves, and the
 * restart test begins a new game from each different one. The last two tests use no simulated
 * player: they set `main_step` or emit events by hand, then read the guide and the items. The
 * tests share the config tables, so a test that adds rows has to remove them.
 */
import { expect, onTestFinished, test } from 'vitest';
import { FirstHour, type Habits, managers } from '../../../test/help/testFirstHour';
import { startTestGame } from '../../../test/help/testGame';
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { tables } from '../../tables';
import type { GuideRow } from '../../tables/activities/GuideConfig';

/**
 * Rows without a finish flag add nothing, since `flatMap` drops the empty array. The list is read
 * at load, before the side lesson test adds its rows, so no player has to earn those flags.
 */
const FLAGS = Object.values(tables.GuideConfig).flatMap(({ finishFlag }) => finishFlag ?? []);
/**
 * Turns an endless loop into a failure that describes where the player is.
 */
const MAX_ACTIONS = 600;
/** Its number is outside the sequence. */
const SKILL_LESSON = 99;

/**
 * Plays until the guide has set all its flags, or until the player reaches a place that is known to be passable with as
 * many coins. Returns the save after each action.
 */
async function live(hour: FirstHour, knownCoins = new Map<string, number>()): Promise<Record<string, string>[]> {
  const saves: Record<string, string>[] = [];
  const visited: [place: string, coins: number][] = [];
  // An unknown place needs infinitely many coins, so with an empty map only the flags end the
  // loop.
  const isKnown = () =>
    hour.place !== undefined && hour.coins >= (knownCoins.get(hour.place) ?? Number.POSITIVE_INFINITY);
  while (!isKnown() && FLAGS.some((flag) => !hour.getFlags().includes(flag))) {
    if (saves.length > MAX_ACTIONS) throw new Error(`The player is stuck: ${hour.describe()}`);
    // Recorded before the action, so these are the coins with which the player went on from this
    // place.
    if (hour.place) visited.push([hour.place, hour.coins]);
    await hour.act();
    // A copy, so that later actions can't alter a save that was already collected.
    saves.push({ ...hour.game.storage });
  }
  // Reached only if the loop ended without an error, which proves that each visited place can be
  // passed. The lowest amount is kept: after visits with 50 and 30 coins, 30 is enough from then
  // on.
  for (const [place, coins] of visited) knownCoins.set(place, Math.min(coins, knownCoins.get(place) ?? coins));
  return saves;
}

test.each<[string, Habits]>([
  ['follows the guide', {}],
  ['acts before the guide asks', { isAhead: true }],
  ['loses the first fights', { defeats: [0, 2, 3, 1] }],
])('a player who %s gets every lesson, wherever the game is closed', async (_, habits) => {
  // Shared by all runs of one habit: the full run fills it, and a restarted run stops as soon as
  // it reaches a known place with enough coins. Without it, every save would be played to the end.
  const knownCoins = new Map<string, number>();
  const saves = await live(await FirstHour.start({}, habits), knownCoins);
  // Actions that leave the save unchanged give the same text, so each distinct save is restarted
  // once.
  const different = new Map(saves.map((save) => [JSON.stringify(save), save]));
  expect(different.size).toBeGreaterThan(FLAGS.length);
  for (const save of different.values()) await live(await FirstHour.start(save, habits), knownCoins);
});

test('the rewards of earlier lessons pay for each lesson, except crafting', async () => {
  const hour = await FirstHour.start();
  await live(hour);
  expect(new Set(hour.shortages)).toEqual(new Set(['new_guide_craft_1']));
});

test('analytics get every lesson, in order', async () => {
  const hour = await FirstHour.start();
  const events: number[] = [];
  GlobalEvent.on('ON_GUIDE_FINISHED', (step) => events.push(tables.GuideConfig[step]!.analyticsGuideId ?? 0), events);
  await live(hour);
  // Steps without an analytics id were recorded as 0 and are left out here.
  const ids = events.filter((id) => id > 0 && id !== SKILL_LESSON);
  // The ids must rise by one without gaps or repeats: if the first is 4, the next are 5 and 6.
  expect(ids).toEqual(ids.map((_, i) => ids[0]! + i));
});

test('a finished lesson reports its end, pays and leads on, in this order; a skipped lesson pays nothing', async () => {
  const game = await startTestGame({}, managers);
  const guide = game.get('GuideMgr');
  const events: string[] = [];
  const hear = (name: string) => GlobalEvent.onText(name, (step = '') => events.push(`${name} ${step}`.trim()), {});
  for (const name of ['GUIDE_STEP_CHANGED', 'ON_GUIDE_FINISHED', 'GET_CAT_TIP_REWARD', 'GUIDE_GOTO_NEXT_STEP'])
    hear(name);
  // While the end is being reported, the step must still be the current one; the guide may move on
  // only afterwards.
  GlobalEvent.on('ON_GUIDE_FINISHED', (step) => expect(guide.isCurrGuide(step)).toBe(1), events);
  guide.main_step = 'new_guide_tech_3';
  GlobalEvent.emit('ON_PRESSED_GUIDE_MASK');
  expect(events).toEqual([
    'GUIDE_STEP_CHANGED new_guide_tech_3',
    'ON_GUIDE_FINISHED new_guide_tech_3',
    'GET_CAT_TIP_REWARD',
    'GUIDE_STEP_CHANGED new_guide_tech_4',
    'GUIDE_GOTO_NEXT_STEP',
  ]);
  // Removes only the check above. The listeners of `hear` have owners of their own and keep
  // recording, which the last line of the test needs.
  GlobalEvent.offOwner(events);

  // With this technology already at level 1, entering the same step skips ahead to
  // `new_guide_tech_6` and still sets the flag.
  const tech = { tech_id: 'main-bless', level: 1, start_time: 0 };
  game.get('NewTechnologyMgr').setDataByKey('tech', [{ room_id: '1', tech_arr: [tech] }]);
  guide.main_step = 'new_guide_tech_3';
  expect([guide.main_step, guide.getFlag('tech_upgrade')]).toEqual(['new_guide_tech_6', 1]);
  expect(game.get('ItemMgr').getItemQuantity('stone_tech')).toBe(1);
  // The single reward event comes from the first half of the test.
  expect(events.filter((line) => line === 'GET_CAT_TIP_REWARD')).toHaveLength(1);
});

test("a side lesson waits until the player is in the village, and doesn't change the main guide", async () => {
  const rows: Record<string, GuideRow> = {
    bag_1: { type: 'branch', triggerEvents: 'BAG', finishEvents: 'OPENED', nextStep: 'bag_2', finishFlag: 'bag_1' },
    bag_2: { type: 'branch', finishEvents: 'CLOSED', finishFlag: 'bag_2', reward1: 'gem|5' },
  };
  Object.assign(tables.GuideConfig, rows);
  // Only the first step is listed; the second is reached through `nextStep`.
  Define.BRANCH_GUIDE_LIST.push('bag_1');
  // Runs after a failure too, so the extra rows can't leak into other tests.
  onTestFinished(() => {
    Define.BRANCH_GUIDE_LIST.length = 0;
    for (const id in rows) delete tables.GuideConfig[id];
  });
  const game = await startTestGame({}, managers);
  const guide = game.get('GuideMgr');
  // The first BAG comes before the main scene is open and is ignored, not remembered: the scene
  // opening alone starts nothing, and only the second BAG does.
  const steps = ['BAG', 'AFTER_MAIN_SCENE_OPEN', 'BAG', 'OPENED', 'CLOSED'].map((event) => {
    GlobalEvent.emitText(event);
    return guide.currGuideId;
  });
  expect(steps).toEqual([undefined, undefined, 'bag_1', 'bag_2', undefined]);
  expect([guide.isGuideOver('bag_1'), guide.isGuideOver('bag_2'), guide.main_step]).toEqual([
    true,
    true,
    Define.MAIN_GUIDE_START_STEP,
  ]);
  expect(game.get('ItemMgr').getItemQuantity('gem')).toBe(Define.DEFAULT_RESCOUCE_GEM + 5);
});
