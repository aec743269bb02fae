// How runs begin, are left and end, played with the whole game: whoever stands against the hero falls at once.
import { expect, onTestFinished, test, vi } from 'vitest';
import { BattleTcoItem } from '../src/battle/panels/BattleTcoItem';
import { pickCard } from '../src/battle/testBattle';
import type { StageEndRecord } from '../src/battle/types';
import { SkillTcoTrigger } from '../src/character/triggers/SkillTcoTrigger';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import type { OpenParams } from '../src/core/ui';
import { director } from '../src/engine/director';
import { log } from '../src/engine/log';
import { UiMgr } from '../src/ui/UiMgr';
import type { Play } from './driver/Play';
import { needNoGuide, start } from './start';

const AGREED = { yinsi_agree: 'true' };
const LAST_ROOM = 3;
const COINS_OF_ITS_CHEST = 180;

const field = () => director.root.find('BattleField');
const run = () => field()?.get('RoomMgr');
const coins = () => Utils.getRootModel('Economic')!.getResource('coin');
const coinsOfRun = () =>
  Utils.getRootModel('ItemDropMgr')!
    .getDropItemList(true)
    .find(({ id }) => id === 'coin')?.quantity ?? 0;
const leftRun = () => Utils.getRootModel('StageMgr')!.getStageTempData();

async function startHome(storage: Record<string, string> = AGREED) {
  const play = await start({ storage: { ...storage } });
  const ends: StageEndRecord[] = [];
  const exits: unknown[][] = [];
  GlobalEvent.on('ON_STAGE_END', (record) => ends.push(record), play);
  GlobalEvent.on('EXIT_BATTLE', (...exit) => exits.push(exit), play);
  await play.until(() => {
    needNoGuide();
    return director.scene === 'main' || run()?.state === 'init';
  }, 30);
  await play.until(() => Utils.getRootModel('AssetMgr')!.loadedBundleList.battleScene);
  return { play, ends, exits };
}

async function startLastRoom() {
  const home = await startHome();
  director.loadScene('battle', () => GlobalEvent.emit('START_BATTLE', 1, 'main', LAST_ROOM));
  await home.play.until(() => {
    pickCard();
    return run()?.state === 'running';
  }, 20);
  return home;
}

async function fight(play: Play, until: () => unknown, eachFrame = () => {}) {
  await play.until(
    () => {
      strikeAll();
      eachFrame();
      return until();
    },
    120,
    String(until),
  );
}

/** And the hero stands before the altar where there is one, and picks what he is offered. */
function strikeAll(): void {
  pickCard();
  const hero = run()?.hero;
  if (!hero || run()!.state === 'init') return;
  for (const enemy of [...field()!.get('EnemyMgr')!.enemyList]) {
    if (enemy.state === 'come_out') enemy.idle();
    else if (!enemy.isDead()) enemy.receiveDamage(hero, { damage: 1e6 });
    if (!enemy.isDeadState()) enemy.checkDead();
  }
  const altar = run()!.currRoom!.charaterLayer.getAllBelow(SkillTcoTrigger)[0];
  if (altar) hero.setLogicPosition(altar.node.x, altar.logicPosY);
}

/** Past the settlement, without the video that it offers for coins. */
async function leave(play: Play) {
  await play.until(() => play.find('BattleSettlePanel'));
  await play.seconds(0.5);
  await play.tap('结束');
  if (coinsOfRun() > 0) {
    await play.until(() => play.find('BattleSettleExtraReward'));
    await play.seconds(0.5);
    await play.tap('放 弃');
  }
  await play.until(() => director.scene === 'main' && !director.root.find('TransformScene'));
}

test('a won run opens the next stage and pays what its chest held and who was freed, once', async () => {
  const { play, ends, exits } = await startLastRoom();
  const before = coins();
  await fight(play, () => ends.length);
  await leave(play);
  expect(ends).toMatchObject([{ result: 1, stageRecord: 1, starList: [1, 1, 1], rescueCount: 1 }]);
  expect(exits).toEqual([[1, 'main', 1]]);
  expect(coins() - before).toBe(COINS_OF_ITS_CHEST);
  const adventure = Utils.getRootModel('AdventureMgr')!;
  expect([adventure.curr_stage, adventure.getStageStarCount('main', 1)]).toEqual([2, 3]);
});

test('who gives up after the last blow has given up: there is one end, and no other room', async () => {
  const { play, ends, exits } = await startLastRoom();
  await fight(play, () => run()!.state === 'over' && Utils.getRootModel('BattleRescueMgr')!.isAllRescued());
  await play.seconds(0.5);
  GlobalEvent.emit('PAUSE_BATTLE');
  GlobalEvent.emit('PLAYER_SURRENDER');
  GlobalEvent.emit('HERO_DEAD');
  await leave(play);
  expect(ends).toMatchObject([{ result: 2, starList: [0, 0, 0], rescueCount: 1 }]);
  expect(exits).toEqual([[1, 'main', 2]]);
  expect([Utils.getRootModel('AdventureMgr')!.curr_stage, leftRun()]).toEqual([1, null]);
});

/** What was on the device at each half second of a run, and a while after its end. */
async function savesOf(end: (play: Play) => void) {
  const { play, ends } = await startHome();
  const { entries } = play.machine.host.store;
  const saves = new Map<string, Record<string, string>>();
  let frames = 0;
  const keep = () => {
    if (frames++ % 30 === 0) saves.set(JSON.stringify(entries), { ...entries });
  };
  Utils.getRootModel('AdventureMgr')!.startBattle('main', 1);
  await play.frames(1);
  const step = () => {
    keep();
    end(play);
  };
  await fight(play, () => ends.length, step);
  for (let i = 0; i < 120; i++) {
    await play.frames(1);
    keep();
  }
  return [...saves.values()];
}

const isSettled = () => Object.keys(Utils.getRootModel('TCOMgr')!.getDataByKey('interval_list', {})).length > 0;

test.each([
  ['won', () => {}],
  ['lost', () => run()?.currRoomIndex === 2 && run()!.state === 'running' && GlobalEvent.emit('HERO_DEAD')],
])('whenever the game is closed, there is a run to go on with or its settlement, not both: %s', async (_, end) => {
  const settled = [];
  for (const save of await savesOf(end)) {
    await startHome(save);
    expect(Boolean(leftRun())).toBe(!isSettled());
    settled.push(isSettled());
  }
  expect(settled.length).toBeGreaterThan(5);
  expect(settled).toContain(true);
  expect(settled).toEqual(settled.toSorted());
});

/** The loading screen opens, and the notice waits for an answer. */
async function goOn(play: Play) {
  await play.until(() => play.sees('已重新回到战斗') && !director.root.find('TransformScene'));
  await play.seconds(0.5);
  await play.tap('确定');
}

test('a run that is left at every door ends as if it had never been left', async () => {
  let { play, ends } = await startHome();
  const before = coins();
  Utils.getRootModel('AdventureMgr')!.startBattle('main', 1);
  await play.until(() => run()?.hero);
  for (let room = 1; room <= LAST_ROOM; room++) {
    await fight(play, () => JSON.parse(leftRun()!).currRoomIndex === room);
    await play.frames(2);
    const { totalTime } = field()!.get('BattleStatistics')!;
    const { rescueCount } = Utils.getRootModel('BattleRescueMgr')!;
    ({ play, ends } = await startHome(play.machine.host.store.entries));
    await goOn(play);
    expect(run()!.currRoomIndex).toBe(room);
    expect(field()!.get('BattleStatistics')!.totalTime).toBeCloseTo(totalTime, 0);
    expect(Utils.getRootModel('BattleRescueMgr')!.rescueCount).toBe(rescueCount);
  }
  await fight(play, () => ends.length);
  expect(ends).toMatchObject([{ result: 1, stageRecord: 3, starList: [1, 1, 1], rescueCount: 1 }]);
  expect(coins() - before).toBe(COINS_OF_ITS_CHEST);
});

/** In place of the panel: returns what it was opened with, once it was. */
function catchRevivePanel() {
  const { openPanel } = UiMgr;
  let asked: OpenParams | undefined;
  const open = vi.spyOn(UiMgr, 'openPanel').mockImplementation((name, params) => {
    if (name === 'BattleRevivePanel') asked = params;
    else openPanel.call(UiMgr, name, params);
  });
  onTestFinished(() => open.mockRestore());
  return () => asked;
}

test('a revival that was paid outlasts leaving, and there is no second one', async () => {
  const { play } = await startHome();
  const asked = catchRevivePanel();
  Utils.getRootModel('AdventureMgr')!.startBattle('main', 1);
  await play.until(() => run()?.state === 'running');
  run()!.hero!.hp = 0;
  run()!.hero!.checkDead();
  await play.until(asked);
  expect(JSON.parse(leftRun()!).heroHp).toBe(0);
  (asked()!.reviveCallback as () => void)();
  await play.frames(2);
  const again = await startHome(play.machine.host.store.entries);
  await goOn(again.play);
  expect(run()!.hero!.hp).toBe(run()!.hero!.getProperty('maxHp'));
  await again.play.until(() => run()!.state === 'running');
  run()!.hero!.hp = 0;
  run()!.hero!.checkDead();
  await again.play.until(() => again.ends.length);
  expect(again.ends).toMatchObject([{ result: 0 }]);
});

test('who falls after the last blow and is revived still wins, once', async () => {
  const { play, ends } = await startLastRoom();
  await fight(play, () => run()!.state === 'over' && Utils.getRootModel('BattleRescueMgr')!.isAllRescued());
  await play.seconds(0.5);
  const asked = catchRevivePanel();
  run()!.hero!.hp = 0;
  run()!.hero!.checkDead();
  await play.until(asked);
  await play.seconds(3);
  expect(ends).toEqual([]);
  (asked()!.reviveCallback as () => void)();
  await play.seconds(3);
  expect(ends).toMatchObject([{ result: 1, starList: [1, 1, 0] }]);
});

test('however often a room is begun again, it offers the same cards', async () => {
  const { play } = await startHome();
  Utils.getRootModel('AdventureMgr')!.startBattle('main', 1);
  await play.until(() => run()?.hero);
  await fight(play, () => JSON.parse(leftRun()!).currRoomIndex === 1);
  await play.frames(2);
  const save = { ...play.machine.host.store.entries };
  const offers: unknown[] = [];
  for (let i = 0; i < 2; i++) {
    const again = await startHome(save);
    await goOn(again.play);
    const cards = () => director.root.getAllBelow(BattleTcoItem).map(({ tcoId }) => tcoId);
    await again.play.until(() => cards().length);
    offers.push(cards());
  }
  expect(offers[0]).toHaveLength(3);
  expect(offers[1]).toEqual(offers[0]);
});

test.each(['{"stageIndex":', '[]', '{"stageIndex":99}', '{"tcoLevelList":{"a":1},"dropItemList":[null]}'])(
  'a saved run that cannot be read leads home, and is forgotten: %s',
  async (text) => {
    const home = await startHome();
    Utils.getRootModel('StageMgr')!.setStageTempData(text);
    await home.play.frames(2);
    const { play } = await startHome(home.play.machine.host.store.entries);
    await play.until(() => director.scene === 'main' && !director.root.find('TransformScene'), 30);
    expect([leftRun(), Utils.getRootModel('TCOMgr')!.tcoLevelList]).toEqual([null, {}]);
    log.clear();
  },
);

test('a fight that cannot be loaded costs nothing, and without stamina there is none', async () => {
  const { play } = await startHome();
  const stamina = Utils.getRootModel('Energy')!;
  const before = stamina.energy;
  const load = vi.spyOn(director, 'loadScene').mockImplementation((_, done) => done?.(new Error('no such scene')));
  onTestFinished(() => load.mockRestore());
  const enterStage = () => Utils.getRootModel('AdventureMgr')!.startBattle('main', 1);
  enterStage();
  expect(stamina.energy).toBe(before - 5);
  await play.until(() => stamina.energy === before);
  expect(leftRun()).toBe(null);
  stamina.energy = 4;
  enterStage();
  await play.until(() => play.sees('体力不足！'));
  expect([stamina.energy, load.mock.calls.length]).toEqual([4, 1]);
});

test('a new player begins in the fight, until he has chosen a skill; then home is there for him', async () => {
  const begin = async (storage: Record<string, string>) => {
    const play = await start({ storage: { ...storage } });
    await play.until(() => director.scene !== 'login' && (director.scene === 'main' || run()?.currRoom), 30);
    return play;
  };
  const play = await begin(AGREED);
  expect(director.scene).toBe('battle');
  const { entries } = play.machine.host.store;
  const early = { ...entries };
  await fight(play, () => Utils.getRootModel('ActiveSkillMgr')!.skillList.length > 0);
  await play.seconds(1);
  GlobalEvent.emit('PLAYER_SURRENDER');
  await leave(play);
  const late = { ...entries };
  await begin(early);
  expect(director.scene).toBe('battle');
  await begin(late);
  expect(director.scene).toBe('main');
});
