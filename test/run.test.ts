// Tests how runs start, are left and end, in the whole game. Enemies fall at the first hit.
import { expect, onTestFinished, test, vi } from 'vitest';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import type { OpenParams } from '../src/core/ui';
import { director } from '../src/engine/director';
import { log } from '../src/engine/log';
import { BattleTcoItem } from '../src/fight/panels/BattleTcoItem';
import { OfferPanel } from '../src/fight/panels/OfferPanel';
import { SkillTcoItem } from '../src/fight/panels/SkillTcoItem';
import { findWaitingTrigger } from '../src/fight/run/goals';
import { UiMgr } from '../src/ui/UiMgr';
import type { Play } from './driver/Play';
import { pickCard } from './help/testBattle';
import { AGREED, fight, leftRun, resumeRun, run, startHome } from './runs';
import { start } from './start';

/**
 * Room number for `START_BATTLE`, so that tests about the end of a stage needn't play the rooms
 * before it.
 */
const LAST_ROOM = 3;
const COINS_OF_ITS_CHEST = 180;

const coins = () => Utils.getRootModel('Economic')!.getResource('coin');
/**
 * 0 if the run has brought no coins, as there's no entry for them then.
 */
const coinsOfRun = () =>
  Utils.getRootModel('ItemDropMgr')!
    .getDropItemList(true)
    .find(({ id }) => id === 'coin')?.quantity ?? 0;

/**
 * Starts stage 1 directly in its last room. Cards are picked while waiting, because the run
 * doesn't get going before the choice is made.
 */
async function startLastRoom() {
  const home = await startHome();
  director.loadScene('battle', () => GlobalEvent.emit('START_BATTLE', 1, 'main', LAST_ROOM));
  await home.play.until(() => {
    pickCard();
    return run()?.state === 'running';
  }, 20);
  return home;
}

/** Closes the settlement without the video for more coins. */
async function leave(play: Play) {
  await play.until(() => play.find('BattleSettlePanel'));
  await play.seconds(0.5);
  await play.tap('结束');
  // The offer of more coins follows only a run that brought some. Waiting for it after any other
  // run would never end well.
  if (coinsOfRun() > 0) {
    await play.until(() => play.find('BattleSettleExtraReward'));
    await play.seconds(0.5);
    await play.tap('放 弃');
  }
  await play.until(() => director.scene === 'main' && !director.root.find('TransformScene'));
}

test('a won run opens the next stage, and pays its chest and its freed prisoner once', async () => {
  const { play, ends, exits } = await startLastRoom();
  // Taken before the fight, so that the difference below includes everything that the run pays.
  const before = coins();
  await fight(play, () => ends.length);
  await leave(play);
  // `toMatchObject` ignores other fields but not the length of the array, so the run must have
  // ended exactly once. Result 1 is a victory, 2 is giving up and 0 is a defeat.
  expect(ends).toMatchObject([{ result: 1, stageRecord: 1, starList: [1, 1, 1], rescueCount: 1 }]);
  expect(exits).toEqual([[1, 'main', 1]]);
  expect(coins() - before).toBe(COINS_OF_ITS_CHEST);
  const adventure = Utils.getRootModel('AdventureMgr')!;
  expect([adventure.curr_stage, adventure.getStageStarCount('main', 1)]).toEqual([2, 3]);
});

test('giving up after the last kill counts as giving up, and ends the run once', async () => {
  const { play, ends, exits } = await startLastRoom();
  // The last enemy is dead and the prisoner is free, but the end hasn't been reported yet. This is
  // the gap in which the player gives up.
  await fight(play, () => run()!.state === 'over' && Utils.getRootModel('BattleRescueMgr')!.isAllRescued());
  await play.seconds(0.5);
  GlobalEvent.emit('PAUSE_BATTLE');
  // The death right after giving up must not lead to a second end or change the result.
  GlobalEvent.emit('PLAYER_SURRENDER');
  GlobalEvent.emit('HERO_DEAD');
  await leave(play);
  // The freed prisoner still counts, but there are no stars. The next stage stays closed, and no
  // run is left to resume.
  expect(ends).toMatchObject([{ result: 2, starList: [0, 0, 0], rescueCount: 1 }]);
  expect(exits).toEqual([[1, 'main', 2]]);
  expect([Utils.getRootModel('AdventureMgr')!.curr_stage, leftRun()]).toEqual([1, null]);
});

/** Storage at every half second of a run and a while after its end. */
async function savesOf(end: (play: Play) => void) {
  const { play, ends } = await startHome();
  const { entries } = play.machine.host.store;
  // Keyed by content, so that equal storage is kept once. The map keeps the order in which they
  // first appeared, which the test below relies on.
  const saves = new Map<string, Record<string, string>>();
  let frames = 0;
  const keep = () => {
    // Frames 0, 30, 60 and so on, which is every half second at 60 frames per second.
    if (frames++ % 30 === 0) saves.set(JSON.stringify(entries), { ...entries });
  };
  Utils.getRootModel('AdventureMgr')!.startBattle('main', 1);
  await play.frames(1);
  // Storage is kept before `end` acts, so the last state before a death isn't missed when both
  // fall on the same frame.
  const step = () => {
    keep();
    end(play);
  };
  await fight(play, () => ends.length, step);
  // Two more seconds, because the game can also be closed while the settlement is open.
  for (let i = 0; i < 120; i++) {
    await play.frames(1);
    keep();
  }
  return [...saves.values()];
}

/**
 * Entries in this list are taken as the sign that the run has been settled.
 */
const isSettled = () => Object.keys(Utils.getRootModel('TCOMgr')!.getDataByKey('interval_list', {})).length > 0;

test.each([
  ['won', () => {}],
  ['lost', () => run()?.currRoomIndex === 2 && run()!.state === 'running' && GlobalEvent.emit('HERO_DEAD')],
])('whenever the game is closed, the save has either the run or its reward: %s', async (_, end) => {
  // Every save is opened in a new game. A run that is both left and settled could be rewarded
  // twice, and one that is neither would be lost.
  const settled = [];
  for (const save of await savesOf(end)) {
    await startHome(save);
    expect(Boolean(leftRun())).toBe(!isSettled());
    settled.push(isSettled());
  }
  // Makes sure that there were enough different saves, and that some were from after the
  // settlement.
  expect(settled.length).toBeGreaterThan(5);
  expect(settled).toContain(true);
  // Sorting puts false before true, so this holds only if no save goes back: [false, false, true]
  // passes, [false, true, false] doesn't.
  expect(settled).toEqual(settled.toSorted());
});

/** Replaces the revival panel; returns its parameters once it opens. */
function catchRevivePanel() {
  // The real method is fetched before it's replaced, so other panels still open. Reading it inside
  // the replacement would call the replacement again, without end.
  const { openPanel } = UiMgr;
  let asked: OpenParams | undefined;
  const open = vi.spyOn(UiMgr, 'openPanel').mockImplementation((name, params) => {
    if (name === 'BattleRevivePanel') asked = params;
    else openPanel.call(UiMgr, name, params);
  });
  onTestFinished(() => open.mockRestore());
  // Returns a function, because the panel opens only later. It gives undefined until then, and so
  // also serves as a condition for `play.until`.
  return () => asked;
}

test("a paid revival is kept after leaving the run, and a second one isn't offered", async () => {
  const { play } = await startHome();
  const asked = catchRevivePanel();
  Utils.getRootModel('AdventureMgr')!.startBattle('main', 1);
  await play.until(() => run()?.state === 'running');
  // Setting `hp` alone doesn't kill the hero; `checkDead` makes the game act on it.
  run()!.hero!.hp = 0;
  run()!.hero!.checkDead();
  await play.until(asked);
  // While the player is being asked, the save already has the dead hero. Closing the game now
  // doesn't bring him back.
  expect(JSON.parse(leftRun()!).heroHp).toBe(0);
  // Stands for the video having been watched.
  (asked()!.reviveCallback as () => void)();
  await play.frames(2);
  const again = await startHome(play.machine.host.store.entries);
  await resumeRun(again.play);
  expect(run()!.hero!.hp).toBe(run()!.hero!.getProperty('maxHp'));
  await again.play.until(() => run()!.state === 'running');
  run()!.hero!.hp = 0;
  run()!.hero!.checkDead();
  // The replacement of the panel is still active, so a second offer would be swallowed and this
  // wait would time out. The run must end as a defeat by itself.
  await again.play.until(() => again.ends.length);
  expect(again.ends).toMatchObject([{ result: 0 }]);
});

test('a weapon lent for a video is kept after leaving the room', async () => {
  const { play } = await startHome();
  Utils.getRootModel('AdventureMgr')!.curr_stage = 2;
  director.loadScene('battle', () => GlobalEvent.emit('START_BATTLE', 2, 'main', 1));
  const weapon = () => run()?.hero?.node.get('Hero')?.weapon?.id;
  const lent = 'sword_EXDragonkiIler_2';
  // Accepts every offer until the hero holds the lent weapon, then leaves while still in room 1.
  await fight(
    play,
    () => weapon() === lent,
    () =>
      director.root
        .getAllBelow(OfferPanel)
        .find(({ node }) => node.running)
        ?.onPressedConfirm(),
  );
  await play.frames(2);
  const again = await startHome(play.machine.host.store.entries);
  await resumeRun(again.play);
  expect([run()!.currRoomIndex, weapon()]).toEqual([1, lent]);
});

test('a hero who dies after the last kill and is revived still wins, once', async () => {
  const { play, ends } = await startLastRoom();
  await fight(play, () => run()!.state === 'over' && Utils.getRootModel('BattleRescueMgr')!.isAllRescued());
  await play.seconds(0.5);
  const asked = catchRevivePanel();
  run()!.hero!.hp = 0;
  run()!.hero!.checkDead();
  await play.until(asked);
  // The stage is already won, but while the question is open it must not end, either as a victory
  // or as a defeat.
  await play.seconds(3);
  expect(ends).toEqual([]);
  (asked()!.reviveCallback as () => void)();
  await play.seconds(3);
  // The last star is missing, unlike after a victory without a death.
  expect(ends).toMatchObject([{ result: 1, starList: [1, 1, 0] }]);
});

test('a repeated room offers the same cards', async () => {
  const { play } = await startHome();
  Utils.getRootModel('AdventureMgr')!.startBattle('main', 1);
  await play.until(() => run()?.hero);
  await fight(play, () => JSON.parse(leftRun()!).currRoomIndex === 1);
  await play.frames(2);
  // Copied, so that both attempts start from exactly the same save.
  const save = { ...play.machine.host.store.entries };
  const offers: unknown[] = [];
  for (let i = 0; i < 2; i++) {
    const again = await startHome(save);
    await resumeRun(again.play);
    const cards = () => director.root.getAllBelow(BattleTcoItem).map(({ tcoId }) => tcoId);
    await again.play.until(() => cards().length);
    offers.push(cards());
  }
  // Without this, two empty lists would count as the same offer.
  expect(offers[0]).toHaveLength(3);
  expect(offers[1]).toEqual(offers[0]);
});

test('a player who closes the game before choosing a skill gets the same three again', async () => {
  const skills = () => director.root.getAllBelow(SkillTcoItem).map(({ skillId }) => skillId);
  const { play } = await startHome();
  Utils.getRootModel('AdventureMgr')!.startBattle('main', 1);
  // The first trigger that waits for the hero once the run is going. `fight` isn't used, because
  // it would pick what is offered.
  const altar = await play.until(() => (run()?.state === 'running' ? findWaitingTrigger(run()!) : undefined));
  run()!.hero!.setLogicPosition(altar.node.x, altar.logicPosY);
  await play.until(() => skills().length);
  const offer = skills();
  // Twice, because closing the game during a repeated offer must not change it either.
  for (let times = 0; times < 2; times++) {
    const again = await startHome(play.machine.host.store.entries);
    await resumeRun(again.play);
    // The hero isn't moved this time: the offer must open again by itself.
    await again.play.until(() => skills().length, 4);
    expect(skills()).toEqual(offer);
    // Nothing may have been chosen on the player's behalf.
    expect(Utils.getRootModel('ActiveSkillMgr')!.skillList).toEqual([]);
  }
});

/**
 * From text that can't be parsed, to a wrong type, an unknown stage and hero, and finally bad
 * values deep inside.
 */
const BROKEN_RUNS = [
  '{"stageIndex":',
  '[]',
  '{"stageIndex":99}',
  '{"heroId":"nobody"}',
  '{"tcoLevelList":{"a":1},"dropItemList":[null]}',
];

test.each(BROKEN_RUNS)("a saved run that can't be read is deleted, and the village opens: %s", async (text) => {
  const home = await startHome();
  // Writes the text as the saved run and gives it two frames to reach the storage, from which a
  // second game then starts.
  Utils.getRootModel('StageMgr')!.setStageTempData(text);
  await home.play.frames(2);
  const { play } = await startHome(home.play.machine.host.store.entries);
  await play.until(() => director.scene === 'main' && !director.root.find('TransformScene'), 30);
  // The empty list shows that nothing from a partly read run stays behind, such as level 1 of `a`
  // in the last example.
  expect([leftRun(), Utils.getRootModel('TCOMgr')!.tcoLevelList]).toEqual([null, {}]);
  log.clear();
});

test("a fight that can't load costs no stamina, and without stamina no fight starts", async () => {
  const { play } = await startHome();
  const stamina = Utils.getRootModel('Energy')!;
  const before = stamina.energy;
  // Reports a failure to the caller and leaves the scene as it is.
  const load = vi.spyOn(director, 'loadScene').mockImplementation((_, done) => done?.(new Error('no such scene')));
  onTestFinished(() => load.mockRestore());
  const enterStage = () => Utils.getRootModel('AdventureMgr')!.startBattle('main', 1);
  enterStage();
  // The price of 5 is taken at once and given back when loading fails.
  expect(stamina.energy).toBe(before - 5);
  await play.until(() => stamina.energy === before);
  expect(leftRun()).toBe(null);
  // One less than a fight costs. The single call of `loadScene` counted below is from the first
  // attempt, so this one didn't get that far.
  stamina.energy = 4;
  enterStage();
  await play.until(() => play.sees('体力不足！'));
  expect([stamina.energy, load.mock.calls.length]).toEqual([4, 1]);
});

test('a new player starts in the fight until he has chosen a skill, and later in the village', async () => {
  // Waits until the login is over and the player is either in the village or in a room, without
  // skipping the guide as `startHome` does.
  const begin = async (storage: Record<string, string>) => {
    const play = await start({ storage: { ...storage } });
    await play.until(() => director.scene !== 'login' && (director.scene === 'main' || run()?.currRoom), 30);
    return play;
  };
  const play = await begin(AGREED);
  expect(director.scene).toBe('battle');
  const { entries } = play.machine.host.store;
  // A copy from before the skill was chosen. `entries` itself goes on changing, and gives the
  // later state further down.
  const early = { ...entries };
  await fight(play, () => Utils.getRootModel('ActiveSkillMgr')!.skillList.length > 0);
  await play.seconds(1);
  GlobalEvent.emit('PLAYER_SURRENDER');
  await leave(play);
  const late = { ...entries };
  // The same game must now decide differently from its storage alone.
  await begin(early);
  expect(director.scene).toBe('battle');
  await begin(late);
  expect(director.scene).toBe('main');
});
