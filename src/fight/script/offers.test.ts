// Offers of the cats. The fight continues whatever the player answers.
import { expect, onTestFinished, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { classesOfAdventure } from '../../adventure/adventure.names';
import { StageType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { provideUi, ui } from '../../core/ui';
import { Component } from '../../engine/component';
import { director } from '../../engine/director';
import { log } from '../../engine/log';
import { named } from '../../engine/names';
import { Node } from '../../engine/node';
import type { Callbacks } from '../../items/types';
import type { SpecialEventsRow } from '../../tables/stage/SpecialEventsConfig';
import { TextButton } from '../../ui/kit';
import { UiPanel } from '../../ui/UiPanel';
import type { Hero } from '../fighters/hero/Hero';
import { OfferPanel } from '../panels/OfferPanel';
import { SpecialEventDialogItem } from '../panels/SpecialEventDialogItem';
import { SpecialEventsClimbTowerPassRoom } from '../panels/SpecialEventsClimbTowerPassRoom';
import { TurntablePanel } from '../panels/TurntablePanel';

/**
 * Starts special events in a test battle, answers their panels through the panels' own handlers,
 * and checks that the fight goes on afterwards. Each test calls start, which builds the battle,
 * attaches a video manager that answers at once, and lets the test replace rows of the event
 * table. Its helper meet plays one event from START_SPECIAL_EVENT to the end and returns two
 * counts: calls of the event's callback, and SPECIAL_EVENTS_END events. Buffs and tower answers
 * are gathered in one list, received.
 */
const LENT = 'sword_EXDragonkiIler_1';

/**
 * Shared by all tests here, so start sets it back to true.
 */
let isWatched = true;
class TestVideos extends Component {
  video_reward_times = 0;

  /**
   * Calls back before it returns, so a test can check the panel directly after pressing the
   * button.
   */
  getExtraReward({ success, fail }: Callbacks): void {
    if (isWatched) success?.();
    else fail?.('视频未播放完成');
  }
}
class Tower extends Component {
  getSkipRoomLevelList(): number[] {
    return [10, 20];
  }
}
named({ ExtraRewardMgr: TestVideos, ClimbingTowerChallengeMgr: Tower });

async function start(rows: Record<string, Partial<SpecialEventsRow>> = {}) {
  const battle = await startTestBattle();
  const { manager, until, frames, get } = battle;
  director.root.attach(new Node('ExtraRewardMgr')).add(TestVideos);
  const config = get('ConfigMgr');
  // Bound, because it is called as a plain function below. Ids without a replaced row still get
  // the row of the real table.
  const ofTable = config.getSpecialEventsConfig.bind(config);
  config.getSpecialEventsConfig = (id) => (rows[id] as SpecialEventsRow) ?? ofTable(id);
  isWatched = true;

  const controls = director.root.find('CtrlPanel')!.get('CtrlPanel')!;
  const state = () => ({ isPause: manager.isPause, canCtrl: controls.canCtrl });
  // A panel counts only once it has finished opening; undefined means that there is none to
  // answer.
  const shown = () => director.root.getAllBelow(UiPanel).find(({ running, isOpening }) => running && !isOpening);
  let over = 0;
  GlobalEvent.on('SPECIAL_EVENTS_END', () => over++, battle);
  /** Answers the panels of an event, and returns how often it has ended. */
  const meet = async (eventId: string, ...answers: ((panel: Node) => void)[]) => {
    // The listener for SPECIAL_EVENTS_END outlives a single call of meet, so its count must start
    // again at 0 here; done is new in each call.
    over = 0;
    let done = 0;
    GlobalEvent.emit('START_SPECIAL_EVENT', eventId, () => done++);
    for (const answer of answers) {
      await until(shown);
      expect(state()).toEqual({ isPause: true, canCtrl: false });
      answer(shown()!.node);
      // Without this wait the next answer could go to the panel that is still closing instead of
      // the one that follows.
      await until(() => !shown());
    }
    // Leaves time for a second end, which would then show in the counts, and for a further panel,
    // which would fail the check of the state below.
    await frames(30);
    expect(state()).toEqual({ isPause: false, canCtrl: true });
    return [done, over];
  };
  const received: unknown[] = [];
  // Buffs are stored as plain ids, tower answers as arrays of their arguments, so the two can be
  // told apart in one list.
  GlobalEvent.on('HERO_ADD_BUFF', (id) => received.push(id), received);
  GlobalEvent.on('CLIMB_TOWER_SKIP_ROOM', (...answer) => received.push(answer), received);
  return { ...battle, events: manager.node.get('SpecialEventMgr')!, hero: battle.hero as Hero, meet, received };
}

const leave = (panel: Node) => panel.need(UiPanel).close();
const accept = (panel: Node) => panel.getAllBelow(OfferPanel)[0]!.onPressedConfirm();
const pick = (place: number) => (panel: Node) => panel.getAllBelow(SpecialEventDialogItem)[place]!.onPressedItem();
const turn = (panel: Node) => panel.need(TurntablePanel).onPressedStart();

test('a lent weapon stays for some rooms, also in a resumed run; then the hero gets her own back', async () => {
  const { hero, events, meet, rooms } = await start();
  await meet('WeaponTrial', leave);
  expect(events.data.experienceData).toBeUndefined();
  await meet('WeaponTrial', accept);
  const finishRoom = () => GlobalEvent.emit('ON_ROOM_FINISHED', StageType.MAIN, 1, rooms.currRoomId);
  finishRoom();
  // The JSON copy has no tie to the live data, so finishing more rooms can't change it, and it
  // proves that the data survives being saved as text.
  const saved = JSON.parse(JSON.stringify(events.data));
  // Takes the lent weapon away, so that only setSpecialEventData can bring it back.
  hero.setSkinAndWeapon(undefined, undefined);
  events.setSpecialEventData(saved);
  const held = [hero.weapon?.id];
  for (let i = 0; i < 2; i++) {
    finishRoom();
    held.push(hero.weapon?.id);
  }
  // The loan covers three finished rooms: one before the save, after which the weapon is still
  // held, and two after it. The second leaves it with her, the third takes it away.
  expect(held).toEqual([LENT, LENT, undefined]);
});

test('whatever the player answers, the fight continues once, and he gets what he chose', async () => {
  const { events, meet, received } = await start();
  expect(await meet('luckyChose', pick(0))).toEqual([1, 1]);
  expect(await meet('catAngelFree', accept)).toEqual([1, 1]);
  expect(received).toEqual(['healByPercent30', 'videoCure']);
  // The event data lists the chosen buffs too, in the order in which they were received.
  expect(events.data.chosenBuffList.map(({ params }) => params)).toEqual(received);
  // Nothing of the previous event is left.
  expect(await meet('luckyChose', leave)).toEqual([1, 1]);
  expect(await meet('catAngel', leave)).toEqual([1, 1]);
  // Still the two buffs from before: leaving a panel adds none.
  expect(received).toHaveLength(2);
  const refuse = (panel: Node) => panel.need(SpecialEventsClimbTowerPassRoom).onPressedCancleBtn();
  expect(await meet('climbTowerPassRoom', refuse)).toEqual([1, 1]);
  // A refusal is reported as well, as false without a floor.
  expect(received.at(-1)).toEqual([false, undefined]);
});

test("a video that isn't watched to its end gives nothing, and can be tried again", async () => {
  const { meet, received } = await start();
  // Both tries are made within one answer. The failed video must leave the panel open, or the
  // second press would have nothing to act on.
  const tryTwice = (panel: Node) => {
    isWatched = false;
    accept(panel);
    expect(panel.need(UiPanel).isClosing).toBe(false);
    isWatched = true;
    accept(panel);
  };
  expect(await meet('catAngel', tryTwice)).toEqual([1, 1]);
  // One cure from two presses: the failed try gave nothing.
  expect(received).toEqual(['videoCure']);
});

test('a ghost takes the hero to any floor where the tower lets her start', async () => {
  const { meet, received } = await start();
  // Attached in this test only; start doesn't provide it.
  director.root.attach(new Node('ClimbingTowerChallengeMgr')).add(Tower);
  const choose = (panel: Node) => {
    const buttons = panel.getAllBelow(TextButton).filter(({ node }) => node.running);
    expect(buttons.map(({ text }) => text)).toEqual(['从10层开始战斗', '从20层开始战斗', '不需要']);
    // The index counts the floors from 0, so 1 means the second of 10 and 20, and 20 is what must
    // be received.
    panel.need(SpecialEventsClimbTowerPassRoom).onPressedConfirmBtn(1);
  };
  expect(await meet('climbTowerPassRoom', choose)).toEqual([1, 1]);
  expect(received).toEqual([[true, 20]]);
});

test("an offer that can't be made doesn't hold up the fight", async () => {
  const { meet } = await start({
    nothing: { type: 'dialog', option1: 'no such pool' },
    noBlessing: { type: 'buff' },
    noWheel: { type: 'wheelSurf', option1: 'no such pool' },
    unknown: { type: 'song' as 'buff' },
  });
  // No answers are passed, because no panel is expected; the callback and the end must still come,
  // once each.
  for (const event of ['nothing', 'noBlessing', 'noWheel', 'unknown']) expect(await meet(event)).toEqual([1, 1]);
  // For an id without a row the callback runs, but SPECIAL_EVENTS_END isn't sent.
  expect(await meet('no such event')).toEqual([1, 0]);
  const { openPanel } = ui;
  // Registered before openPanel is replaced, so the real one comes back even if a check below
  // fails.
  onTestFinished(() => provideUi({ openPanel }));
  // From here on each panel fails to open and reports it at once through failCallback.
  provideUi({ openPanel: (_, params) => params?.failCallback?.() });
  for (const event of ['WeaponTrial', 'luckyChose', 'wheelStage2']) expect(await meet(event)).toEqual([1, 1]);
});

test('the prizes of a wheel are paid at the end of the run, and a better wheel may follow', async () => {
  const { meet, get, host } = await start({
    wheel: { type: 'wheelSurf', option1: 'poolWheelStage2', option2: 'great' },
    great: { type: 'wheelSurf', option1: 'poolWheelSurfGemStage2', option2: 'wheel' },
  });
  const { random } = host;
  // Fixes the random number for both turns and puts the real source back afterwards. The loot it
  // returns belongs to the whole run, so the second call still sees the coins of the first.
  const luck = async (value: number) => {
    host.random = () => value;
    // The two turns are for "wheel" and then "great". The latter names "wheel" again, yet no third
    // panel may follow, or the battle would still be paused at the end of meet.
    expect(await meet('wheel', turn, turn)).toEqual([1, 1]);
    host.random = random;
    return get('ItemDropMgr').getDropItemList();
  };
  // The coins of both wheels are added up in a single entry of 14650.
  expect(await luck(0.999)).toMatchObject([{ id: 'coin', quantity: 2930 + 11720 }]);
  // Healing, then gems.
  const gems = get('Economic').getResource('gem');
  expect(await luck(0)).toMatchObject([{ id: 'coin' }, { id: 'gem', quantity: 40 }]);
  // The 40 gems are in the loot only; the balance hasn't changed yet.
  expect(get('Economic').getResource('gem')).toBe(gems);
  expect(log.lines.filter(({ level }) => level === 'error')).toEqual([]);
});

test('a cat appears only when her conditions are met', async () => {
  const { events, hero } = await start();
  GlobalEvent.emit('START_SPECIAL_EVENT', 'catAngelFree');
  // Five rooms after the event, an interval of 4 holds and one of 5 doesn't. An event that was
  // never met passes even with 99.
  for (let room = 0; room < 5; room++) GlobalEvent.emit('ON_ROOM_FINISHED', StageType.MAIN, 1, '');
  // Exactly 60 percent, to test the limit: hpLower:60 holds, hpLower:59 doesn't.
  hero.hp = 0.6 * hero.getProperty('maxHp');
  // All conditions joined by "|" must hold. An unknown one counts as not met, so it spoils
  // stagePassed:0, which holds alone.
  const holds = (condition: string) => events.checkConditions(condition.split('|'));
  const cases: [string, boolean][] = [
    ['', true],
    ['hpLower:60', true],
    ['hpLower:59', false],
    ['eventInterval:catAngelFree:4|eventInterval:never:99', true],
    ['eventInterval:catAngelFree:5', false],
    ['videoTimesLess:1', true],
    ['videoTimesLess:0', false],
    ['stagePassed:0', true],
    ['stagePassed:1', false],
    ['stagePassed:0|noSuchCondition:1', false],
  ];
  // Compares pairs of condition and result, so a failure shows which condition went wrong.
  expect(cases.map(([condition]) => [condition, holds(condition)])).toEqual(cases);
});

test('the cat stays away while she has no weapon to lend', async () => {
  const { AdventureMgr } = classesOfAdventure;
  const { get, manager } = await startTestBattle({ managers: { AdventureMgr } });
  GlobalEvent.emit('LOAD_ALL_MODULE_DATA');
  const canCome = () => manager.node.get('SpecialEventMgr')!.canStartSpeicalEvent('WeaponTrial_New');
  expect(canCome()).toBe(true);
  // After this call the same check turns from true to false, so it withdraws the offer rather than
  // allowing it.
  get('AdventureMgr').ResetExperienceCd();
  expect(canCome()).toBe(false);
});
